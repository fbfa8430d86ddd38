/*
 * Draws one outcome goal as a pressable tile, with its name beside an emoji on a colored square.
 * The tile is memoized, so it skips its parent's renders as long as it gets the same goal object
 * and the same function. A press passes the goal along, which lets many tiles share one handler.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { OutcomeColor, OutcomeGoal } from '@/api/goals/types';
import { emojiFamily } from '@/device/fonts/emojiFamily';
import { BalancedText } from '@/device/text/BalancedText';
import type { OutcomeCategory } from '@/v2/catalogue/outcomeGoals';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/**
 * These fills don't come from the palette, so they are the same in every theme.
 */
const FILLS: Record<OutcomeColor, string> = {
  blue: '#2F7BD6',
  red: '#D8443B',
  yellow: '#EAB01F',
  pink: '#EDA6B1',
  green: '#2F7F52',
};

type Props = { goal: OutcomeCategory; onPress: (goal: OutcomeGoal) => void };

/**
 * The label makes screen readers announce the name alone, without the emoji.
 */
export const OutcomeTile = memo(function OutcomeTile({ goal, onPress }: Props) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      aria-label={goal.name}
      onPress={() => onPress(goal)}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <BalancedText numberOfLines={2} style={styles.name}>
        {goal.name}
      </BalancedText>
      <View style={[styles.square, { backgroundColor: FILLS[goal.color] }]}>
        <Text allowFontScaling={false} style={styles.emoji}>
          {goal.emoji}
        </Text>
      </View>
    </Pressable>
  );
});

const useStyles = themed(({ palette, bucket }) => {
  const isCompact = bucket === 'compact';
  // The corner radius is derived from the side: 40 gives 12 and 33 gives 9.9. The square doesn't
  // grow with the system's font size, which is why the emoji has font scaling turned off.
  const side = isCompact ? 33 : 40;
  return {
    tile: {
      flex: 1,
      minHeight: isCompact ? 76 : 88,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 10,
      paddingVertical: 10,
      paddingHorizontal: isCompact ? 12 : 14,
      borderWidth: 1,
      borderRadius: 20,
      borderColor: palette.pathsCatBorder,
      backgroundColor: palette.pathsCatBg,
    },
    pressed: { opacity: 0.7, transform: [{ scale: 0.98 }] },
    name: {
      flex: 1,
      fontFamily: FONT_FAMILY_V2.bold,
      fontSize: isCompact ? 13 : 14,
      lineHeight: isCompact ? 16 : 17,
      color: palette.pathsCatName,
    },
    square: {
      width: side,
      height: side,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: side * 0.3,
    },
    emoji: { fontFamily: emojiFamily, fontSize: isCompact ? 15 : 18 },
  };
});
