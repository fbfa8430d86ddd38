/*
 * Draws the large carousel card, whose behaviour turns on whether cardOf finds a lesson in the
 * group. With a lesson, a press on the card, the title or the play button starts the player, and
 * the second button opens the group. Without one, the play button is left out and the card, title
 * and remaining button all open the group through onGoToContentGroup.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { CardTitle } from '@/components/CardTitle';
import { CustomImage } from '@/components/CustomImage';
import { PlayNowButton } from '@/components/PlayNowButton';
import { PressCard } from '@/components/PressCard';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { COLORS } from '@/theme/colors';
import { SCREEN_WIDTH } from '@/theme/layout';
import { font } from '@/theme/text';
import { BottomVerticalGradientContainer } from './BottomVerticalGradientContainer';
import { cardOf } from './cardOf';
import type { CardProps } from './cardProps';
import { ContentInformation } from './ContentInformation';
import { CreatedByTag } from './CreatedByTag';

/**
 * On a screen 390 wide this gives 358, and FULL_CELL_WIDTH gives 342, so the narrower card leaves
 * 16 more for its neighbour.
 */
export const FULL_CELL_WIDTH_ONLY_ONE_VISIBLE = SCREEN_WIDTH - 32;
/** The next card shows at the side. */
export const FULL_CELL_WIDTH = SCREEN_WIDTH - 48;

/**
 * onPress is left out because the card picks its own action from the group's content.
 */
type Props = Omit<CardProps, 'onPress'> & { onlyOneIsVisible?: boolean };

/** The large card of a carousel: plays its one lesson, or leads to all of them. */
export const FullWidthCarouselCard = memo(function FullWidthCarouselCard({
  item,
  onGoToContentGroup,
  onlyOneIsVisible,
}: Props) {
  const { initializePlayer } = usePlayerNavigation();
  const { lesson, title, imageUrl } = cardOf(item);
  // A daily group keeps its description even when a lesson stands for it, and its second button
  // reads 'See all' where another lesson's card reads 'Lessons'.
  const isDaily = item.subType === 'dailyKelo';
  const open = () => onGoToContentGroup?.(item);
  // Does nothing without a lesson. void drops the player's promise, so the press handler returns
  // at once.
  const play = () => lesson && void initializePlayer(lesson, 'home', item);
  const press = lesson ? play : open;
  return (
    <PressCard
      onPress={press}
      style={[styles.card, { width: onlyOneIsVisible ? FULL_CELL_WIDTH_ONLY_ONE_VISIBLE : FULL_CELL_WIDTH }]}
    >
      <CustomImage url={imageUrl} color={COLORS.black} style={styles.picture} />
      <BottomVerticalGradientContainer style={styles.texts}>
        {!!item.specialTitle && <Text style={styles.special}>{item.specialTitle}</Text>}
        <CardTitle title={title} onPress={press} style={styles.title} />
        {item.authorInfo && <CreatedByTag name={item.authorInfo.name} imageUrl={item.authorInfo.imageUrl} />}
        {(!lesson || isDaily) && !!item.description && (
          <Text numberOfLines={2} style={styles.description}>
            {item.description}
          </Text>
        )}
        <ContentInformation item={item} marginTop={16} />
        <View style={styles.buttons}>
          {lesson && <PlayNowButton onPress={play} style={styles.play} />}
          <Pressable
            role="button"
            onPress={open}
            style={({ pressed }) => [styles.all, !lesson && styles.play, pressed && styles.pressed]}
          >
            <Text style={styles.allText}>{lesson && !isDaily ? 'Lessons' : 'See all'}</Text>
          </Pressable>
        </View>
      </BottomVerticalGradientContainer>
    </PressCard>
  );
});

/**
 * The play style serves two buttons: it stretches the play button beside the other one, or the
 * 'See all' button over the full row when there is no lesson to play.
 */
const styles = StyleSheet.create({
  card: {
    height: 484,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: COLORS.greys.veryDark,
  },
  picture: { flex: 1 },
  texts: { paddingTop: 12 },
  special: { ...font.paragraphBold, marginBottom: 8, color: COLORS.white },
  title: { ...font.h2Bold, marginBottom: 8 },
  description: { ...font.small, marginTop: 8, color: COLORS.greys.medium },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 16 },
  play: { flex: 1 },
  all: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderWidth: 2,
    borderRadius: 8,
    borderColor: COLORS.greys.medium,
  },
  allText: { ...font.button.default, color: COLORS.white },
  pressed: { opacity: 0.7 },
});
