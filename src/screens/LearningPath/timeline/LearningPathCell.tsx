/*
 * Shows one collection as a card with picture, information, title and author, or a placeholder
 * while there is no item. On the timeline a Bullet stands beside it, whose state comes from the
 * items of the collection and the finished lessons in the profile. With noDots the same card is
 * used without the line and with a larger picture.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { CardTitle } from '@/components/CardTitle';
import { CustomImage } from '@/components/CustomImage';
import { ContentInformation } from '@/components/groups/ContentInformation';
import { CreatedByTag } from '@/components/groups/CreatedByTag';
import { PressCard } from '@/components/PressCard';
import { ProfileContext } from '@/contexts/ProfileContext';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { Bullet } from './Bullet';
import { LearningPathCellPlaceholder } from './LearningPathCellPlaceholder';
import { collectionState, type TimelineRow } from './timelineRows';

type Props = {
  /**
   * May be empty: the placeholder then takes the place of the card, while the bullet stays so that
   * the timeline isn't interrupted.
   */
  item: TimelineRow;
  onPress?: (collection: ContentGroup) => void;
  /**
   * Passed on to Bullet, so this and isLastCell have no effect together with noDots.
   */
  isFirstCell?: boolean;
  isLastCell?: boolean;
  /**
   * For use outside the timeline: no bullet, no indent, and less padding above and below.
   */
  noDots?: boolean;
};

/** A collection of the path, and how far the member is in it. */
export function LearningPathCell({ item, onPress, isFirstCell, isLastCell, noDots = false }: Props) {
  const { currentProfile } = use(ProfileContext);
  // Also worked out without an item or a profile; collectionState then gets undefined for what is
  // missing.
  const state = collectionState(item?.itemIds, currentProfile?.finishedLessons);
  // The card and its title share this handler. Without onPress it is undefined, so neither of them
  // gets an action.
  const press = item && onPress && (() => onPress(item));
  // Beside the line the picture is smaller, as the bullet takes some of the width.
  const size = noDots ? 120 : 84;
  return (
    <View style={!noDots && styles.besideLine}>
      {item ? (
        <PressCard onPress={press} style={[styles.card, !noDots && styles.tall]}>
          <CustomImage
            url={item.thumbImageUrl}
            color={COLORS.black}
            style={[styles.picture, { width: size, height: size }]}
          />
          <View style={styles.words}>
            <ContentInformation item={item} />
            <CardTitle title={item.title ?? ''} onPress={press} />
            {item.authorInfo?.name && <CreatedByTag name={item.authorInfo.name} showOnlyOneRow />}
          </View>
        </PressCard>
      ) : (
        <LearningPathCellPlaceholder />
      )}
      {!noDots && <Bullet state={state} isFirst={isFirstCell} isLast={isLastCell} />}
    </View>
  );
}

/**
 * The indent of 22 holds the bullet, 14 wide at the left edge, and a gap of 8. In tall the
 * vertical padding of 24 overrides the 16 of card, and the sides keep their 16.
 */
const styles = StyleSheet.create({
  besideLine: { paddingLeft: 22 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: RADIUS.big,
    backgroundColor: COLORS.greys.veryDark,
  },
  tall: { paddingVertical: 24 },
  picture: { borderRadius: RADIUS.default, overflow: 'hidden' },
  words: { flex: 1, gap: 8 },
});
