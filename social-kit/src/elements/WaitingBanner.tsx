/*
 * Draws a framed button with a dot and a title in its first line and quieter words below. It keeps
 * no state: the parent decides when it appears and where a press leads.
 */
import { Pressable, Text, View } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { PrimaryDot } from './icons';

type Props = { title: string; text?: string; onPress: () => void };

/** Leads to what waits for an answer: posts, or people who ask to follow. */
export function WaitingBanner({ title, text, onPress }: Props) {
  const styles = useStyles();
  const { primary } = useKitTheme();
  // The second text is rendered even when it is unset, so the gap under the title stays.
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.box, pressed && styles.pressed]}
    >
      <View style={styles.line}>
        <PrimaryDot color={primary} />
        <Text style={styles.title}>{title}</Text>
      </View>
      <Text style={styles.text}>{text}</Text>
    </Pressable>
  );
}

/**
 * The height is a minimum: longer words make the box grow, and shorter content is centred in it
 * from top to bottom.
 */
const useStyles = themed((colors) => ({
  box: {
    minHeight: 62,
    justifyContent: 'center',
    gap: 4,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.line,
    backgroundColor: colors.baseShade4,
  },
  pressed: { opacity: 0.6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontFamily: FONTS.semibold, fontSize: 15, color: colors.base },
  text: { marginLeft: 14, fontFamily: FONTS.regular, fontSize: 13, color: colors.quiet },
}));
