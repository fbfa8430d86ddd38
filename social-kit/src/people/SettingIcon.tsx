/*
 * Centres a themed icon in a tinted square of fixed size; `size` changes the icon alone, so rows
 * stay aligned.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../elements/KitIcon';
import type { IconName } from '../elements/svgIcons';
import { useKitTheme } from '../theme/ThemeProvider';

/** An icon on the same small square that some drawings bring along. */
export function SettingIcon({ name, size = 18 }: { name: IconName; size?: number }) {
  const { base } = useKitTheme();
  return (
    <View style={styles.box}>
      <KitIcon name={name} color={base} width={size} height={size} />
    </View>
  );
}

/**
 * `UserProfileSetting` draws its block icon at 28 without this box, so the two sizes have to
 * change together.
 */
const styles = StyleSheet.create({
  box: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: 'rgba(137, 142, 158, 0.22)',
  },
});
