/*
 * Draws a coloured circle with letters in it and lays the picture, if there is one, over them. The
 * letters are drawn in either case.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Picture } from '@/device/pictures/Picture';
import { initialsOf } from '@/v2/lib/rozadComments';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';

type Props = {
  name: string;
  color: string;
  avatarUrl?: string;
  size?: number;
  /** In place of the initials. */
  letters?: string;
};

/** A member's picture, or the initials where there is none. */
export function Avatar({ name, color, avatarUrl, size = 34, letters = initialsOf(name) }: Props) {
  // The letters scale with the circle, and three or more get a smaller share: at size 34, two
  // letters are 12 high (12.24 rounded) and three are 11 (11.22 rounded).
  return (
    <View
      style={[styles.circle, { width: size, height: size, borderRadius: size / 2, backgroundColor: color }]}
    >
      <Text style={[styles.initials, { fontSize: Math.round(size * (letters.length > 2 ? 0.33 : 0.36)) }]}>
        {letters}
      </Text>
      {avatarUrl && <Picture source={avatarUrl} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  initials: { fontFamily: FONT_FAMILY_V2.bold, color: '#FFFFFF' },
});
