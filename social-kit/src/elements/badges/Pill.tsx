/*
 * Draws a small rounded frame with an icon and one line of text. The colours come in as a prop, so
 * a badge can pass those of its own configured theme.
 */
import type { ReactNode } from 'react';
import { Text, View, type TextProps } from 'react-native';

import type { KitTheme } from '../../theme/createTheme';
import { FONTS } from '../../theme/fonts';
import { themed } from '../../theme/themed';

type Props = TextProps & { colors: KitTheme; icon: ReactNode; label: string };

/** What somebody is, beside their name. */
export function Pill({ colors, icon, label, style, ...text }: Props) {
  const styles = useStyles(colors);
  // The remaining props, a testID among them, go to the text and not to the frame.
  return (
    <View style={styles.pill}>
      {icon}
      <Text numberOfLines={1} style={[styles.label, style]} {...text}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The two digits appended to the primary colour are its alpha, about 15 percent, so that colour
 * must be written as six hex digits: #1054DE becomes #1054DE26.
 */
const useStyles = themed((colors) => ({
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: `${colors.primary}26`,
  },
  label: { flexShrink: 1, marginLeft: 3, fontFamily: FONTS.regular, fontSize: 10, color: colors.primary },
}));
