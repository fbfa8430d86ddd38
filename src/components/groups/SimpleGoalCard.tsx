/*
 * Draws a goal as a low row, its title at the left and a small square picture at the right, both
 * chosen by cardOf. A press hands the group itself to onPress, even when the title is a lesson's.
 */
import { memo } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { CAROUSEL_CARD_WIDTH, RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { cardOf } from './cardOf';
import type { CardProps } from './cardProps';

/** One of a list of goals. */
export const SimpleGoalCard = memo(function SimpleGoalCard({
  item,
  onPress,
}: Omit<CardProps, 'onGoToContentGroup'>) {
  const { title, thumbImageUrl } = cardOf(item);
  return (
    <Pressable
      role="button"
      onPress={() => onPress?.(item)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <BalancedText numberOfLines={2} style={styles.title}>
        {title}
      </BalancedText>
      <CustomImage url={thumbImageUrl} color={COLORS.black} style={styles.picture} />
    </Pressable>
  );
});

/**
 * Padding is on the left only, so the picture reaches the right edge, where overflow cuts its
 * corners to the card's radius. The title's flex takes the width that the 50 wide picture leaves.
 */
const styles = StyleSheet.create({
  card: {
    width: CAROUSEL_CARD_WIDTH.twoOrThreeColumns,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 8,
    paddingLeft: 12,
    borderRadius: RADIUS.small,
    overflow: 'hidden',
    backgroundColor: COLORS.greys.veryDark,
  },
  title: { ...font.smallBold, letterSpacing: 0.2, flex: 1, color: COLORS.white },
  picture: { width: 50, height: 50 },
  pressed: { opacity: 0.7 },
});
