import { StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';

/**
 * Marks names that belong to Kelo itself. It isn't `accessible` by itself, because it stands in cards that are buttons.
 */
export const VerifiedBadge = ({ size }: { size: number }) => (
  <View
    accessible={false}
    role="img"
    aria-label="Official"
    style={[styles.badge, { width: size, height: size, borderRadius: size / 2 }]}
  >
    <Text aria-hidden style={[styles.mark, { fontSize: size * 0.6, lineHeight: size }]}>
      ✓
    </Text>
  </View>
);

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.blue },
  mark: { fontFamily: APP_FONTS.bold, color: COLORS.white },
});
