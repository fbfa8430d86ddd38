/** Faults and settings that development and checks turn on and off by name. */
export type Switches = {
  on: (name: string) => boolean;
  /** What follows `name:` in the switches that are on; `values('remote')` gives `KEY=VALUE` texts. */
  values: (name: string) => string[];
  set: (name: string, on: boolean) => void;
  list: () => string[];
  clear: () => void;
  /** Hears of every change; returns a function that ends it. */
  onChange: (listener: () => void) => () => void;
};

const plain = [
  'offline',
  'force-update',
  'update-offered',
  'auth-off',
  'emails-hidden',
  'chooser-cancels',
  'chooser-fails',
  'social-token-off',
  'social-login-fails',
  'social-next-write-fails',
  'social-private',
  'media-dead',
  'media-slow',
];
const withValue = /^(fail|hang|slow|refuse-reads|refuse-writes|remote):.+/s;

export const isSwitch = (name: unknown): name is string =>
  typeof name === 'string' &&
  (plain.includes(name) || (withValue.test(name) && !/^slow:(?!\d+$)/.test(name)));

/** Functions are named without the generation that ends their names. */
export const bareName = (name: string) => name.replace(/(First|Second|Third)Gen$/, '');

export function createSwitches(initial: readonly string[] = []): Switches {
  const names = new Set<string>();
  const listeners = new Set<() => void>();
  const tell = () => [...listeners].forEach((listener) => listener());

  const switches: Switches = {
    on: (name) => names.has(name),
    values: (name) =>
      [...names].filter((each) => each.startsWith(`${name}:`)).map((each) => each.slice(name.length + 1)),
    set: (name, on) => {
      if (!isSwitch(name)) throw new Error(`There is no switch "${name}"`);
      // Such a switch has one value: the newest replaces the older ones.
      const key = /^(remote:[^=]+=|slow:)/.exec(name)?.[0];
      if (key) for (const other of names) if (other.startsWith(key)) names.delete(other);
      if (on) names.add(name);
      else names.delete(name);
      tell();
    },
    list: () => [...names],
    clear: () => {
      names.clear();
      tell();
    },
    onChange: (listener) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
  initial.forEach((name) => switches.set(name, true));
  return switches;
}
