/*
 * Draws a dashed card with an arrow in a disc and a short text, all of it one button that calls
 * onPress.
 */
import { Pressable, Text, View } from 'react-native';

import { ArrowRightIcon } from '@/theme/icons/LineIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { RING_INSIDE } from '@/v2/theme/focusRing';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** Ends the row and leads to all reflections. */
export function MoreReflectionsCard({ height, onPress }: { height: number; onPress: () => void }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The label is written out because the visible text has a line break in it. The height is set
  // after the card's style, and the pressed style comes last, so it can dim the whole card.
  return (
    <Pressable
      role="button"
      aria-label="See more reflections"
      onPress={onPress}
      style={({ pressed }) => [styles.card, { height }, pressed && styles.pressed]}
    >
      <View style={styles.disc}>
        <ArrowRightIcon size={24} color={palette.journalMoreIconColor} />
      </View>
      <Text style={styles.text}>{'See more\nreflections'}</Text>
    </Pressable>
  );
}

/**
 * RING_INSIDE is spread first, so the card's own values win where both set the same one. The
 * disc's radius is half its size, which makes it a circle.
 */
const useStyles = themed(({ palette, tokens }) => ({
  card: {
    ...RING_INSIDE,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderRadius: tokens.cardRadius,
    borderColor: palette.journalTodoCheckBorder,
  },
  pressed: { opacity: 0.7 },
  disc: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: palette.journalMoreIconBg,
  },
  text: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    color: palette.journalTitle,
  },
}));
