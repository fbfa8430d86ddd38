/*
 * Puts the application's configuration into a React context and answers lookups in it by id path,
 * "page/component/element". `ConfigProvider` builds the context's value with `createConfigValue`,
 * and components read it through `useConfig`. Entries come from the application's
 * `customizations`; the kit's own are reached only through `getDefaultConfig`, whereas its
 * terminology fills gaps without being asked.
 */
import { createContext, use, type PropsWithChildren } from 'react';

import { defaultUiKitConfig } from './defaultUiKitConfig';
import type { Customization, IConfigRaw } from './types';

type Ids = { page?: string; component?: string; element?: string };
type Configuration = Pick<IConfigRaw, 'excludes' | 'customizations'> & Partial<IConfigRaw>;

export type ConfigContextValue = Pick<IConfigRaw, 'preferred_theme' | 'terminology' | 'excludes'> & {
  globalTheme: Partial<IConfigRaw['theme']>;
  /** The entry of exactly this id path. */
  getConfig: (idPath: string) => Customization | undefined;
  /** The closest entry: what is said of one element holds over what is said of all like it. */
  getUiKitConfig: (ids: Ids) => Customization | undefined;
  getDefaultConfig: (idPath: string) => Customization | undefined;
};

const { terminology } = defaultUiKitConfig;

/**
 * Without a provider above, each lookup gives an empty entry rather than undefined.
 */
export const ConfigContext = createContext<ConfigContextValue>({
  preferred_theme: 'default',
  terminology,
  globalTheme: {},
  excludes: [],
  getConfig: () => ({}),
  getUiKitConfig: () => ({}),
  getDefaultConfig: () => ({}),
});

/**
 * Ordered from the closest id path to the most general: an element on its page comes before the
 * same element in its component on any page.
 */
function candidates({ page, component, element }: Ids): (string | undefined)[][] {
  if (element)
    return [
      [page, component, element],
      [page, '*', element],
      ['*', component, element],
      ['*', '*', element],
    ];
  if (component)
    return [
      [page, component, '*'],
      ['*', component, '*'],
    ];
  return [[page, '*', '*']];
}

export function createConfigValue(configs: Configuration): ConfigContextValue {
  const { customizations } = configs;
  const find = (idPath: string) =>
    Object.hasOwn(customizations, idPath) ? customizations[idPath] : undefined;
  // An empty word counts as missing here and gets the kit's.
  return {
    preferred_theme: configs.preferred_theme ?? 'default',
    terminology: {
      community: configs.terminology?.community || terminology.community,
      communities: configs.terminology?.communities || terminology.communities,
      member: configs.terminology?.member || terminology.member,
    },
    globalTheme: configs.theme ?? {},
    excludes: configs.excludes,
    getConfig: find,
    getUiKitConfig: (ids) => {
      const idPath = candidates(ids)
        .filter((parts) => parts.every(Boolean))
        .map((parts) => parts.join('/'))
        .find(find);
      return idPath === undefined ? undefined : find(idPath);
    },
    getDefaultConfig: (idPath) => defaultUiKitConfig.customizations[idPath],
  };
}

type Props = PropsWithChildren<{ configs: Configuration }>;

export const ConfigProvider = ({ configs, children }: Props) => (
  <ConfigContext value={createConfigValue(configs)}>{children}</ConfigContext>
);

export const useConfig = () => use(ConfigContext);
