/** The house's own lint rules: which way imports run, which one way there is for a thing, how animated values are set. */
const { readFileSync } = require('fs');
const path = require('path');

const root = path.join(__dirname, '..');

// Lowest floor first. A file may import from its own floor and from those below it.
const floors = [
  ...[
    'local',
    'projectConfig',
    'defines',
    'utils',
    'device',
    'theme',
    'v2/theme',
    'constants',
    'services',
    'api',
  ],
  ...['contexts', 'navigation', 'hooks', 'playback', 'providers'],
  ...['components', 'onboarding', 'screens', 'v2', 'root', 'App'],
];

// Plain tables that every floor may read.
const open = [
  'src/v2/lib/levelEvents',
  'src/providers/AnalyticsProvider/defines',
  'src/providers/RemoteConfigProvider/constants',
];

/**
 * The first entry whose `from` fits the importing file decides, and `may` is tested against the
 * resolved path, never against a package name. For onboarding the `$` makes the ban exact:
 * `src/hooks/useLoad` is refused, `src/hooks/useLoader` is not.
 */
const guests = [
  {
    from: /^src\/(device|utils)\//,
    may: /^src\/(device|utils)\//,
    says: 'The ground floor knows nothing of the application: hand it what it needs.',
  },
  {
    from: /^src\/onboarding\//,
    may: /^(?!src\/(hooks\/(useLoad|usePages|useRecords)|api\/answers)$)/,
    says: "This comes with the members' code: in the first minutes a plain effect reads once.",
  },
  {
    from: /^social-client\//,
    may: /^social-client\//,
    says: 'social-client imports nothing of the application.',
  },
  {
    from: /^social-kit\//,
    may: /^(social-(kit|client)|src\/(device|utils))\//,
    says: 'social-kit stands on device and utils: hand it its settings, theme and openings instead.',
  },
  {
    from: /^backend\//,
    may: /^(backend\/|social-client\/|src\/(defines|projectConfig|local|utils\/|.*(types|defines|schema|constants|Plan|Table)$))/,
    says: 'The backend takes types, constants and default tables only.',
  },
];

// The same for the social kit. Only its navigator may import every screen; screens open each other by route name.
const kitFloors = [
  'configuration|configAssets|theme',
  'providers',
  'store',
  'session',
  'RozadUiKitProvider|navigation/routes',
  'data',
  'elements',
  'text',
  'posts',
  'comments',
  'timeline',
  'composer',
  'postPage',
  'explore',
  'home',
  'communities',
  'people',
  'search',
  'navigation',
].map((names) => new RegExp(`^social-kit/(src/)?(${names})\\b`));
/**
 * The first match counts, so `social-kit/navigation/routes` gets floor 4 although `navigation`
 * alone is 18. A path that fits nothing gets -1, which is above no floor.
 */
const kitFloorOf = (file) => kitFloors.findIndex((floor) => floor.test(file));

/**
 * The first folder of the path is skipped and the ending cut off, so `src/App.tsx` is found as
 * `App`. A two-part entry wins over its folder: `src/v2/theme/colors` is on floor 6,
 * `src/v2/lib/dates` on 18. What isn't listed gets -1.
 */
const floorOf = (file) => {
  const [, folder, inner] = file.replace(/(\.web)?\.tsx?$/, '').split('/');
  const own = floors.indexOf(`${folder}/${inner}`);
  return own < 0 ? floors.indexOf(folder) : own;
};
const newerLook = /^src\/v2\/(?!theme\/)/;
const olderLook = /^src\/(screens|components|onboarding)\//;

/**
 * Turns what an import says into a path from the root, written like the paths of the importing
 * files. In `src/theme/a.ts`, `../hooks/b` becomes `src/hooks/b`. Packages give undefined, and
 * only the date rule looks at those.
 */
function target(file, name) {
  if (name.startsWith('@/')) return `src/${name.slice(2)}`;
  if (name.startsWith('social-client/') || name.startsWith('social-kit/')) return name;
  if (name.startsWith('.')) return path.posix.join(path.posix.dirname(file), name);
  return undefined;
}

/**
 * Gives the first message that applies, or undefined if the import may stay. The order matters:
 * how an import is spelled comes first, then the guests, then the floors.
 */
function complaint(file, name) {
  const to = target(file, name);
  if (!to) {
    if (/^date-fns/.test(name) && file.startsWith('src/') && !/utils\/dateFormat/.test(file))
      return 'Dates go through @/utils/dateFormat.';
    return undefined;
  }
  if (file.startsWith('src/')) {
    // Only steps that end inside `src/` are caught here. `../../backend/x` from `src/hooks/a.ts`
    // resolves to `backend/x` and goes on to the rules below.
    if (name.startsWith('../') && to.startsWith('src/')) return 'Other folders are imported by "@/".';
    if (name.startsWith('@/') && path.posix.dirname(to) === path.posix.dirname(file))
      return 'The own folder is imported by "./".';
  }
  // Tests have to spell their imports like other files, but may import from any floor, so this
  // stands after the spelling and before the rest.
  if (/\.test\.tsx?$/.test(file)) return undefined;
  const guest = guests.find(({ from }) => from.test(file));
  if (guest && !guest.may.test(to)) return guest.says;
  if (file.startsWith('social-kit/') && kitFloorOf(to) > kitFloorOf(file))
    return 'The kit imports downwards only: move the shared piece down, or open the screen by its route name.';
  if (!file.startsWith('src/')) return undefined;
  // This has to come before the floors are compared: `floorOf` skips the first folder, so it would
  // take `backend/utils/x` for the floor `utils`.
  if (to.startsWith('backend/')) return 'Nothing in the application imports the local backend.';
  const from = floorOf(file);
  const at = floorOf(to);
  // Equal floors pass. `src/theme/a.ts` (5) importing `src/hooks/b` (12) is refused. The tables in
  // `open` are compared as whole paths without an ending.
  if (at > from && !open.includes(to))
    return `"${floors[from]}" lies under "${floors[at]}": move the shared piece down, or hand it in.`;
  // The floors alone would allow this, since `v2` lies above `screens`, `components` and
  // `onboarding`. The other direction needs no rule here, because there the import runs upwards.
  if (newerLook.test(file) && olderLook.test(to))
    return 'The two interfaces share what lies under them, never each other: open the screen by its route.';
  return undefined;
}

const importsRunDown = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const file = path.relative(root, context.filename).split(path.sep).join('/');
    const check = (node) => {
      // An export such as `export const a = 1` has no source and is passed over. Only those that
      // pass something on from another file are checked.
      const message = node.source && complaint(file, node.source.value);
      if (message) context.report({ node, message });
    };
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    };
  },
};

// What React Native offers, and the one place through which the application uses it.
const homes = {
  Alert: 'showAlert of @/device/dialogs',
  Image: 'Picture of @/device/pictures',
  BackHandler: 'useSystemBack of @/device/back',
  Linking: '@/device/links',
  Modal: 'Modal of @/device/modal',
  Share: '@/device/links',
};

// `react-native-svg` is replaced in the browser by this file, which knows only these shapes.
const drawings = 'src/device/drawing/svg.web.ts';
/**
 * Read once, when the rules are loaded. Only lines that begin with `export const` count, so a
 * shape exported in another way would be reported as not there.
 */
const shapes = [...readFileSync(path.join(root, drawings), 'utf8').matchAll(/^export const (\w+)/gm)];
const isDrawn = (name) => shapes.some(([, shape]) => shape === name);

// Views that a screen reader has to read out as one thing, by their label.
const labelledSign =
  'JSXOpeningElement:matches([name.name="View"], [name.property.name="View"])' +
  ':has(> JSXAttribute[name.name="aria-label"])' +
  ':has(> JSXAttribute[name.name="role"][value.value=/^(img|progressbar|slider|status|alert|timer)$/])';

/**
 * Here React Native and `fetch` may be used directly. The dot lets the single file `src/local.ts`
 * match as well as a folder of that name.
 */
const ground = /^src\/(device|services|local)(\/|\.)|\.test\.tsx?$/;

const oneWay = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const file = path.relative(root, context.filename).split(path.sep).join('/');
    if (!/^(src|social-kit)\//.test(file)) return {};
    const report = (node, message) => context.report({ node, message });
    const rules = {
      'ImportDeclaration[source.value="react"] > ImportSpecifier[imported.name="useContext"]'(node) {
        report(node, 'Contexts are read by use(Context).');
      },
      'ImportDeclaration[importKind!="type"][source.value="react-native-svg"] > ImportSpecifier[importKind!="type"]'(
        node,
      ) {
        const isText = file.endsWith('/Markup.tsx');
        // `imported` is the name the package gives, so `Path as Line` is looked up as `Path`.
        if (!isText && !isDrawn(node.imported.name)) report(node, `Add it to ${drawings} too.`);
      },
      [labelledSign](node) {
        // Either value will do, as the author has then decided. An attribute that spreads an
        // object has no name, hence the `?.`.
        if (node.attributes.some(({ name }) => name?.name === 'accessible')) return;
        report(
          node,
          'iPhones pass over it: make it `accessible`, or say `accessible={false}` inside a button.',
        );
      },
    };
    if (ground.test(file)) return rules;
    return {
      ...rules,
      'ImportDeclaration[source.value="react-native"] > ImportSpecifier'(node) {
        const home = homes[node.imported.name];
        if (home) report(node, `Use ${home} instead.`);
      },
      'CallExpression[callee.name="fetch"]'(node) {
        const { references } = context.sourceCode.getScope(node);
        const found = references.find(({ identifier }) => identifier === node.callee);
        // A `fetch` that the file declares or imports itself has a definition and is left alone.
        // The global one is either unresolved or has none.
        if (!found?.resolved?.defs.length) report(node, 'Requests go through @/services.');
      },
    };
  },
};

const animatedValues = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    // Many things have a `value`, so files that never mention shared values are left out. In the
    // others each assignment to a `.value` is reported, whatever it belongs to.
    if (!/useSharedValue/.test(context.sourceCode.text)) return {};
    return {
      'AssignmentExpression[left.property.name="value"]'(node) {
        context.report({ node, message: 'Animated values are read by get() and written by set().' });
      },
    };
  },
};

// On phones the animations of a style run even if the member has asked for less motion: `moving` sees to that.
const stillOnRequest = {
  meta: { type: 'problem', schema: [] },
  create: (context) => ({
    'Property[key.name=/^(animationName|transitionProperty)$/]'(node) {
      // The source text is searched, so `'opacity'` passes, while `'opacity, transform'` and
      // `maxHeight` do not.
      if (!/transform|width|height|margin/i.test(context.sourceCode.getText(node.value))) return;
      const around = context.sourceCode.getAncestors(node);
      if (!around.some(({ callee }) => callee?.name === 'moving'))
        context.report({ node, message: 'What moves stands in moving(…) of @/device/animation/moving.' });
    },
  }),
};

// Words for private data. A name that only ends in "name", such as "screenName", is none.
const privateWord = /(token|password|secret|e-?mail|url|uri|href|credential|(first|last|full|display)name)$/i;

/** The words that say what a value is: `profile.email` is an e-mail, `url.length` and `!!token` are none. */
function wordsOf(node) {
  // Follows only the parts whose own content would be printed. A comparison gives just true or
  // false, and the condition of `a ? b : c` isn't printed, so both are left out. In `{ id:
  // user.email }` the value counts and not the key. Calls, negations and literals end in the
  // default, as do the holes of an array, which are null.
  switch (node?.type) {
    case 'Identifier':
      return [node];
    case 'MemberExpression':
      return node.computed ? [] : [node.property];
    case 'ChainExpression':
    case 'TSAsExpression':
    case 'TSNonNullExpression':
    case 'SpreadElement':
      return wordsOf(node.expression ?? node.argument);
    case 'TemplateLiteral':
      return node.expressions.flatMap(wordsOf);
    case 'LogicalExpression':
    case 'BinaryExpression':
      return /^([=!]==?|[<>]=?)$/.test(node.operator) ? [] : [node.left, node.right].flatMap(wordsOf);
    case 'ConditionalExpression':
      return [node.consequent, node.alternate].flatMap(wordsOf);
    case 'ObjectExpression':
      return node.properties.flatMap((property) => wordsOf(property.value ?? property));
    case 'ArrayExpression':
      return node.elements.flatMap(wordsOf);
    default:
      return [];
  }
}

const discreetLog = {
  meta: { type: 'problem', schema: [] },
  create: (context) => ({
    'CallExpression[callee.name=/^(log|warn)$/]'({ arguments: given }) {
      for (const word of given.flatMap(wordsOf))
        if (privateWord.test(word.name))
          context.report({ node: word, message: 'Names, addresses and tokens have no place in the log.' });
      // Only calls that are arguments themselves are looked at, but with their whole text, so
      // `short(JSON.stringify(user))` is found too.
      for (const part of given)
        if (part.type === 'CallExpression' && /stringify/.test(context.sourceCode.getText(part)))
          context.report({
            node: part,
            message: 'A whole record may hold anything: log what matters of it.',
          });
    },
  }),
};

// Calls whose answer changes with the time. React's compiler keeps what was drawn with them, so a component has to use
// a hook that draws it again.
const clockCalls = /^(clock|Date)\.(now|date)$/;
/**
 * Found by the bare name at the call. If one of these functions is renamed, its entry here has to
 * follow.
 */
const askTheClock = [
  ...[
    'getStartOfToday',
    'daysSinceRegister',
    'hoursLeftInDayLabel',
    'kickerOf',
    'backlogKickerFor',
    'timeAgo',
  ],
  ...['formatRelativeDate', 'isAhead', 'getLearningPathProgressCardDateTexts'],
];
const passedThrough = /^(map|flatMap|filter|find|findIndex|some|every|reduce|sort|forEach)$/;

const nameOf = (fn) =>
  fn.id?.name ?? (fn.parent.type === 'VariableDeclarator' ? fn.parent.id.name : undefined);
/**
 * Such a function runs as part of the code around it: one called on the spot, or one handed to a
 * method like `map`.
 */
const isCalledAtOnce = (fn) =>
  fn.parent.type === 'CallExpression' &&
  (fn.parent.callee === fn || passedThrough.test(fn.parent.callee.property?.name ?? ''));

/** Whether this code runs each time a component or hook is drawn. */
function runsWhileDrawing(node) {
  // The nearest function that isn't called at once decides. In `Card`, `items.map(() =>
  // clock.now())` leads on to `Card` and counts. In `const onPress = () => clock.now()` the search
  // ends at `onPress`, which is neither component nor hook. A function without a name, such as the
  // one given to `useEffect`, doesn't count either.
  for (let at = node.parent; at; at = at.parent) {
    if (!/Function/.test(at.type) || isCalledAtOnce(at)) continue;
    return /^([A-Z]|use[A-Z])/.test(nameOf(at) ?? '');
  }
  // Outside any function the code runs once, when the module is loaded.
  return false;
}

const noClockWhileDrawing = {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const check = (node) => {
      const { callee, arguments: given } = node;
      // `new Date()` reads the clock, `new Date(saved)` only converts, so arguments make the
      // difference.
      const asks =
        node.type === 'NewExpression'
          ? callee.name === 'Date' && !given.length
          : clockCalls.test(context.sourceCode.getText(callee)) || askTheClock.includes(callee.name);
      if (asks && runsWhileDrawing(node))
        context.report({ node, message: 'What is drawn asks no clock: use useToday() or useClock().' });
    };
    return { CallExpression: check, NewExpression: check };
  },
};

// ESLint knows the rules by these keys, not by the names of the constants.
module.exports = {
  rules: {
    floors: importsRunDown,
    'one-way': oneWay,
    'animated-values': animatedValues,
    'still-on-request': stillOnRequest,
    'discreet-log': discreetLog,
    'no-clock-while-drawing': noClockWhileDrawing,
  },
};
