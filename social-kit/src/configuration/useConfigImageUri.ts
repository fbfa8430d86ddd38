/*
 * Turns one setting of the closest entry into an image source, whose `uri` is either an address or
 * the number of a packaged picture. A missing, empty or unknown name gives the default avatar.
 */
import { configImages, defaultAvatarUri, emptyFeedImages } from '../configAssets/images';
import { useIsDark } from '../theme/ThemeProvider';
import { useConfig } from './ConfigProvider';
import type { ConfigAddress } from './useUiKitConfig';

/** The picture that an entry names: an address, or one of the kit's own. */
export function useConfigImageUri({
  configPath,
  configKey,
}: {
  configPath?: ConfigAddress;
  configKey?: string;
}) {
  const { getUiKitConfig } = useConfig();
  const isDark = useIsDark();
  const name = configPath && configKey ? getUiKitConfig(configPath)?.[configKey] : undefined;
  if (typeof name !== 'string' || !name) return { uri: defaultAvatarUri };
  if (name.includes('http')) return { uri: name };
  if (name === 'emptyFeedIcon') return { uri: emptyFeedImages[isDark ? 'dark' : 'light'] };
  // Only own keys count, so a name like `toString` gets the avatar too.
  return { uri: Object.hasOwn(configImages, name) ? configImages[name] : defaultAvatarUri };
}
