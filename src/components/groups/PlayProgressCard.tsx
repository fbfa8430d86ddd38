/*
 * Puts a progress bar between the picture and the title of a GridCard. The lesson comes from
 * cardOf and its state from playbackStates in the profile context. Because it reads that context,
 * the card renders again when the context changes, in spite of memo.
 */
import { memo, use } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProgressBar } from '@/components/ProgressBar';
import { ProfileContext } from '@/contexts/ProfileContext';
import { COLORS } from '@/theme/colors';
import { ASPECT_RATIO, CAROUSEL_CARD_WIDTH, RADIUS } from '@/theme/layout';
import { cardOf } from './cardOf';
import type { CardProps } from './cardProps';
import { GridCard } from './GridCard';

const picture = { aspectRatio: ASPECT_RATIO.veryTall, borderRadius: RADIUS.regular };

/** A card that says how far the member got in its lesson. */
export const PlayProgressCard = memo(function PlayProgressCard({
  item,
  onPress,
}: Omit<CardProps, 'onGoToContentGroup'>) {
  const { playbackStates } = use(ProfileContext);
  const { lesson } = cardOf(item);
  // No lesson, or a lesson without a stored state, falls through to the empty object and so to 0
  // for both.
  const { progress = 0, totalLength = 0 } = (lesson && playbackStates[lesson.id]) ?? {};
  // 150 of 600 gives 25, and 610 of 600 is held at 100. A length of 0 skips the division, which
  // would give NaN or Infinity.
  const percent = totalLength > 0 ? Math.min(100, Math.round((progress / totalLength) * 100)) : 0;
  return (
    <GridCard item={item} onPress={onPress} width={CAROUSEL_CARD_WIDTH.twoOrThreeColumns} picture={picture}>
      <View style={styles.bar}>
        <ProgressBar progress={percent} color={COLORS.red} />
      </View>
    </GridCard>
  );
});

const styles = StyleSheet.create({ bar: { marginTop: 8, marginBottom: 8, paddingHorizontal: 8 } });
