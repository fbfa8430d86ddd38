import type { KitTheme } from '../theme/createTheme';
import { useKitTheme, useIsDark } from '../theme/ThemeProvider';
import { useConfig } from './ConfigProvider';
import { ComponentID, ElementID, PageID } from './ids';
import type { Customization } from './types';

type Colors = { colors: KitTheme };

/** Replaces colours by those of the same name. Names that `target` doesn't have are ignored. */
export function mergeTheme<Target extends object>(target: Target, overlay: Record<string, unknown>): Target {
  const known = Object.entries(overlay).filter(([name]) => name in target);
  return Object.assign(target, Object.fromEntries(known));
}

export const useDarkMode = () => ({ isDarkTheme: useIsDark() });

/** The theme with the entry's own colours, where it has them for both appearances. */
export function useGenerateThemeStyles(entry?: Customization): Colors {
  const colors = useKitTheme();
  const isDark = useIsDark();
  const { dark, light } = entry?.theme ?? {};
  if (!dark || !light) return { colors };
  return { colors: mergeTheme({ ...colors }, isDark ? dark : light) };
}

type Ids = { pageId?: string; componentId?: string; elementId?: string };

/** What the configuration says of one piece of a screen: its entry, its colours, its id, and whether it shows. */
export function useRozadElement({
  pageId = PageID.WildCardPage,
  componentId = ComponentID.WildCardComponent,
  elementId = ElementID.WildCardElement,
}: Ids) {
  const { excludes, getUiKitConfig, getDefaultConfig } = useConfig();
  const idPath = `${pageId}/${componentId}/${elementId}`;
  const config = getUiKitConfig({ page: pageId, component: componentId, element: elementId });
  return {
    config,
    defaultConfig: getDefaultConfig(idPath),
    uiReference: idPath,
    /** For `testID` only. Screen readers read the visible text. */
    accessibilityId: idPath,
    themeStyles: useGenerateThemeStyles(config),
    isExcluded: excludes.includes(idPath),
  };
}

export const useRozadComponent = ({ pageId, componentId }: Omit<Ids, 'elementId'>) =>
  useRozadElement({ pageId, componentId });

export const useRozadPage = ({ pageId }: Pick<Ids, 'pageId'>) => useRozadElement({ pageId });
