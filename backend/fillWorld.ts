/** Puts a scenario's world into the store, and tells when the one that is there has grown too old. */
import { createHash, randomBytes } from 'crypto';
import * as fs from 'fs';
import * as path from 'path';

import type { Account } from './auth';
import { keepPassword, type KeptPassword } from './passwords';
import { buildWorld } from './seed/buildWorld';
import type { Fields, Store } from './store';
import type { Person, Scenario } from './types';

const scenarioNames = {
  established: true,
  'new-member': true,
  'growth-paths': true,
  checklist: true,
  halfway: true,
  'sign-up': true,
  'no-session-today': true,
  empty: true,
} satisfies Record<Scenario, true>;

export const isScenario = (name: unknown): name is Scenario =>
  typeof name === 'string' && Object.hasOwn(scenarioNames, name);

/** The demo world has daily sessions for so many days ahead. After that it is made anew. */
const freshFor = 6 * 24 * 3600_000;

type Settings = { scenario: Scenario; startedAt: number; seeds: string };

/** Changes whenever the seeds do, so that an updated checkout starts with the updated world. */
function seedVersion() {
  const folder = path.join(__dirname, 'seed');
  const hash = createHash('sha1');
  for (const name of fs.readdirSync(folder, { recursive: true, encoding: 'utf8' }).sort())
    if (name.endsWith('.ts') && !name.endsWith('.test.ts'))
      hash.update(fs.readFileSync(path.join(folder, name)));
  return hash.digest('hex');
}

export function isFresh(store: Store, now: number) {
  const settings = store.get<Settings>('settings/world');
  const isInTime = settings && now >= settings.startedAt && now < settings.startedAt + freshFor;
  return Boolean(isInTime && settings.seeds === seedVersion());
}

/** The secret that tokens are signed with. It stays when the world is made anew, so that nobody is signed out. */
export function secretOf(store: Store) {
  const kept = store.get<{ value: string }>('settings/secret')?.value;
  if (kept) return kept;
  const value = randomBytes(32).toString('hex');
  store.set('settings/secret', { value });
  return value;
}

const hashed = new Map<string, KeptPassword>();

/** Hashing a password takes long on purpose, and every new world has the same one: so it is hashed once. */
function keepOnce(password: string) {
  const kept = hashed.get(password) ?? keepPassword(password);
  hashed.set(password, kept);
  return kept;
}

function accountOf({ key, email, name, provider }: Person, password: string): Account {
  return {
    email,
    emailVerified: true,
    displayName: name,
    logins: provider === 'password' ? {} : { [provider]: { rawId: key, email, displayName: name } },
    password: provider === 'password' ? keepOnce(password) : undefined,
    createdAt: Date.now(),
    lastLoginAt: Date.now(),
    validSince: 0,
  };
}

export function fillWorld(
  store: Store,
  { now, scenario, password }: { now: number; scenario: Scenario; password: string },
) {
  const { people, documents, records, social } = buildWorld({ now, scenario });
  const accounts = people.filter(({ hasAccount }) => hasAccount);
  store.replaceAll({
    ...documents,
    ...records,
    ...social,
    ...Object.fromEntries(
      accounts.map((each) => [`accounts/${each.key}`, accountOf(each, password) as unknown as Fields]),
    ),
    ...Object.fromEntries(people.map((each, place) => [`people/${each.key}`, { ...each, place }])),
    'settings/secret': { value: secretOf(store) },
    'settings/world': { scenario, startedAt: now, seeds: seedVersion() } satisfies Settings,
  });
}

/** Passwords of the demo world are set anew at each start. */
export function setPasswords(store: Store, password: string) {
  for (const { id, data } of store.list<Person>('people'))
    if (data.provider === 'password' && store.get(`accounts/${id}`))
      store.patch<Account>(`accounts/${id}`, { password: keepOnce(password) });
}

/** The account chooser's people, the scenario's own first. */
export const chooserPeople = (store: Store) =>
  store
    .list<Person & { place: number }>('people')
    .map(({ data }) => data)
    .sort((a, b) => a.place - b.place)
    .map(({ key, name, email, provider, hasAccount }) => ({ key, name, email, provider, hasAccount }));
