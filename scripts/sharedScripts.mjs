// Expo's export puts every module that two screens share into one file, and loads that with the page, with animations
// and social network in it. This script takes the file apart, so that each piece is loaded with the first screen that
// needs it.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Smaller pieces are put together into one file, because each request costs time. */
const SMALLEST_PIECE = 40_000;

/**
 * The first screens of visitors, and then of members. What they need isn't put together with what only later screens
 * need.
 */
const FIRST_SCREENS = [/^OnboardingNavigator-/, /^(V2AppShell|ForYouScreen|MemberProviders|database)-/];
const stageOf = (users) => {
  const stage = FIRST_SCREENS.findIndex((name) => users.some((user) => name.test(user)));
  return stage < 0 ? FIRST_SCREENS.length : stage;
};

/** The modules of an exported script, with those that each one needs at once. */
export function modulesOf(script) {
  return script
    .split(/^(?=__d\()/m)
    .filter((text) => text.startsWith('__d('))
    .map((text) => {
      const [, id, list] = /\},(\d+),(\[(?:\d+|null|,)*\]|\{"0":.*\})\);?\s*(?:__r\(.*)?$/s.exec(text) ?? [];
      if (!id) throw new Error(`The exporter writes modules in another form now: ${text.slice(-80)}`);
      const { paths = {}, ...needs } = JSON.parse(list);
      // Null: a package that a library would use if it were installed.
      const isNeeded = (other) => other !== null && !(other in paths);
      return { id: Number(id), text, needs: Object.values(needs).filter(isNeeded) };
    });
}

/**
 * This code runs in the page before everything else. It loads the pieces that a screen needs, and the screen's own file
 * last: that one starts the screen, and fails if a piece is missing.
 */
const loader = (pieces, firstScreens) => `
{
  const pieces = ${JSON.stringify(pieces)};
  const announce = (href) =>
    document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href }));
  // The first screen's code comes while the application itself is still being read.
  const [forVisitors, forMembers] = ${JSON.stringify(firstScreens)};
  let isMember;
  try {
    isMember = localStorage.getItem('member:id');
  } catch {}
  for (const path of isMember ? forMembers : forVisitors) [path, ...pieces[path]].forEach(announce);
  let load;
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    get: () => load && (async (path) => {
      if (pieces[path]?.length) {
        announce(path);
        await Promise.all(pieces[path].map((piece) => load(piece)));
      }
      return load(path);
    }),
    set: (given) => { load = given; },
  });
}
`;

export function spreadSharedScripts(folder) {
  const place = '/_expo/static/js/web/';
  const scripts = join(folder, place);
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const loaded = [...page.matchAll(/<script src="[^"]*\/([^/"]+\.js)"[^>]*><\/script>/g)];
  const common = loaded.find(([, name]) => name.startsWith('__common'));
  const runtime = loaded.find(([, name]) => name.startsWith('__expo-metro-runtime'));
  if (!common || !runtime) return;

  const read = (name) => readFileSync(join(scripts, name), 'utf8');
  const write = (name, text) => {
    const hash = createHash('md5').update(text).digest('hex');
    writeFileSync(join(scripts, `${name}-${hash}.js`), text);
    return `${name}-${hash}.js`;
  };

  const shared = new Map(modulesOf(read(common[1])).map((module) => [module.id, module]));
  const usedBy = new Map([...shared.keys()].map((id) => [id, []]));
  const users = readdirSync(scripts).filter((name) => name !== common[1] && name !== runtime[1]);
  for (const user of users) {
    const seen = new Set();
    const waiting = modulesOf(read(user)).flatMap(({ needs }) => needs);
    while (waiting.length) {
      const id = waiting.pop();
      if (!shared.has(id) || seen.has(id)) continue;
      seen.add(id);
      usedBy.get(id).push(user);
      waiting.push(...shared.get(id).needs);
    }
  }

  const groups = new Map();
  for (const [id, names] of usedBy) {
    // If the page itself needs the module, it is loaded with the page.
    const key = names.find((name) => loaded.some(([, first]) => first === name)) ?? names.join();
    groups.set(key, [...(groups.get(key) ?? []), id]);
  }
  const pieces = Object.fromEntries(users.map((name) => [place + name, []]));
  let withPage = '';
  const small = [...FIRST_SCREENS, 'later'].map(() => ({ text: '', users: [] }));
  const give = (text, givenTo) => {
    const name = write('shared', text);
    for (const user of new Set(givenTo)) pieces[place + user]?.push(place + name);
  };
  for (const [key, ids] of groups) {
    const text = ids.map((id) => shared.get(id).text).join('');
    const names = key.split(',');
    if (loaded.some(([, first]) => first === key)) withPage += text;
    else if (text.length < SMALLEST_PIECE) {
      const together = small[stageOf(names)];
      together.text += text;
      together.users.push(...names);
    } else give(text, names);
  }
  for (const { text, users: needing } of small) if (text) give(text, needing);

  const firstScreens = FIRST_SCREENS.map((screen) =>
    users.filter((name) => screen.test(name)).map((name) => place + name),
  );
  const changed = write('__expo-metro-runtime', read(runtime[1]) + loader(pieces, firstScreens) + withPage);
  writeFileSync(join(folder, 'index.html'), page.replace(common[0], '').replace(runtime[1], changed));
  rmSync(join(scripts, common[1]));
  rmSync(join(scripts, runtime[1]));
}
