/*
 * Draws a fixed panel of icon, title and hint, with no props and no data of its own; `UserProfile`
 * decides when it is shown, namely when `profileContent` gives 'private'.
 */
import { Text, View } from 'react-native';

import { KitIcon } from '../elements/KitIcon';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/** In the place of posts that only followers see. */
export function PrivateProfile() {
  const styles = useStyles();
  return (
    <View style={styles.panel}>
      <KitIcon name="privateUserProfile" width={40} height={40} />
      <Text style={styles.title}>This account is private</Text>
      <Text style={styles.text}>Follow this user to see all posts</Text>
    </View>
  );
}

/**
 * `alignItems` centres the three parts across the panel, and `gap` spaces them; the title's margin
 * adds 4 to that, 12 in all below the icon.
 */
const useStyles = themed((colors) => ({
  panel: { alignItems: 'center', gap: 8, paddingVertical: 56, paddingHorizontal: 32 },
  title: { marginTop: 4, fontFamily: FONTS.semibold, fontSize: 17, color: colors.base },
  text: { fontFamily: FONTS.regular, fontSize: 14, color: colors.quiet },
}));
