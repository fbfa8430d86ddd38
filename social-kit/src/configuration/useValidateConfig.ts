/*
 * Decides whether a configuration is complete enough to use, and warns of the first fault found.
 * It calls no React hook, so it also works outside a component.
 */
import { warn } from '@/utils/log';
import { DefaultConfigID, PREFERRED_THEME, THEME_COLORS } from './ids';
import type { IConfigRaw } from './types';

/**
 * A missing record counts as empty, so it fails the check instead of throwing.
 */
const hasAll = (record: object | undefined, keys: readonly string[]) =>
  keys.every((key) => key in (record ?? {}));

/**
 * The order matters: the colours can be compared only once both appearances are known to exist.
 * Terminology isn't checked, because `createConfigValue` fills it in.
 */
function faultOf({ preferred_theme, theme, excludes, customizations }: Partial<IConfigRaw>) {
  if (!preferred_theme || !(preferred_theme in PREFERRED_THEME))
    return "`preferred_theme` should be one of 'dark', 'light' or 'default'. please check `IConfigRaw` Interface";
  if (!theme?.dark || !theme.light)
    return '`theme` should have both dark and light color scheme. please check `IConfigRaw` Interface';
  if (![theme.dark, theme.light].every((colors) => hasAll(colors, Object.keys(THEME_COLORS))))
    return '`theme` should have both dark and light color scheme. please check `ITheme` Interface';
  if (!Array.isArray(excludes))
    return '`excluded` should be string array. please check `IConfigRaw` Interface';
  if (!hasAll(customizations, Object.values(DefaultConfigID)))
    return '`customizations` should be Object data type. please check `IConfigRaw` Interface';
  return undefined;
}

/** Whether the kit can work with this configuration. */
export function useValidateConfig(config?: Partial<IConfigRaw>): config is IConfigRaw {
  // No configuration at all is refused without a warning.
  if (!config) return false;
  const fault = faultOf(config);
  if (fault) warn(`Config Json Error: ${fault}`);
  return !fault;
}
