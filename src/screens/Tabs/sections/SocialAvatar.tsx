/*
 * Draws a circle that holds the picture when there is an address, and otherwise the first letter
 * of the name as a capital. An empty address counts as none.
 */
import { StyleSheet, Text, View } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';

/**
 * `size` is the diameter, and the rest scales with it: 24 gives a radius of 12 and a letter of
 * about 10.6.
 */
type Props = { url?: string; name: string; size: number };

/** A round picture of the members' network, or the first letter of its name. */
export const SocialAvatar = ({ url, name, size }: Props) => (
  <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
    {url ? (
      <CustomImage url={url} style={StyleSheet.absoluteFill} />
    ) : (
      <Text style={[styles.letter, { fontSize: size * 0.44 }]}>{name.charAt(0).toUpperCase()}</Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: COLORS.blues.steel,
  },
  letter: { fontFamily: APP_FONTS.bold, color: COLORS.white },
});
