/*
 * Draws a mentor's card as either announced or released, decided by comparing the release date
 * with the time the card was mounted. That one result, `announcedFor`, steers the badge, the press
 * and the buttons at the foot, so the three always agree. A press on an announced card plays the
 * introduction, while a released one hands its collection to the caller. The card is memoised, so
 * a parent's render reaches it only when a prop has changed identity.
 */
import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { CardTitle } from '@/components/CardTitle';
import { CustomImage } from '@/components/CustomImage';
import { PressCard } from '@/components/PressCard';
import { Gradient } from '@/device/gradient/Gradient';
import { usePlayById } from '@/playback/usePlayById';
import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';
import { font } from '@/theme/text';
import { clock } from '@/utils/clock';
import { format, parseDateToStringWithFormat } from '@/utils/dateFormat';
import { AnnouncedActions } from './AnnouncedActions';
import { ReleasedActions } from './ReleasedActions';

export const AUTHOR_CARD_WIDTH = 263;

/**
 * `index` counts from 0 and is seen only with `showTrendingRank`, where index 0 is shown and
 * spoken as number 1.
 */
type Props = {
  collection: ContentGroup;
  onPress?: (collection: ContentGroup) => void;
  showTrendingRank?: boolean;
  index?: number;
};

/** A mentor with the collection that introduces them, perhaps before it is out. */
export const AuthorCarouselCard = memo(function AuthorCarouselCard({
  collection,
  onPress,
  showTrendingRank,
  index = 0,
}: Props) {
  const playById = usePlayById('expert-intro');
  // Without `authorInfo` each of these is undefined, and the card is drawn as released, without a
  // badge.
  const { name, description, customThumbnailImageUrl, imageUrl, isNew, releaseDate } =
    collection.authorInfo ?? {};
  // A card that announces a mentor goes on doing so while it is in sight, also when the release comes meanwhile.
  const [openedAt] = useState(clock.now);
  // With a release at 1500, a card mounted at 1000 stays announced even after 1500, while one
  // mounted at 1600 is released from the start. A release at the very moment of mounting still
  // counts as announced, and a missing date as released.
  const announcedFor = releaseDate && releaseDate >= openedAt ? releaseDate : undefined;
  // The date comes before `isNew`, so an announced mentor is not also called new. With neither,
  // the value is falsy and no badge is drawn.
  const badge = announcedFor
    ? parseDateToStringWithFormat(announcedFor, format.monthDayOrdinal)
    : isNew && 'New Mentor';

  // Only the first free item is played, and the collection goes along with it. Without a free item
  // the press does nothing.
  function playIntro() {
    const introId = collection.freeItemIds?.[0];
    if (introId) playById(introId, collection);
  }
  // The card and its title share this handler, so a press on either does the same. On a released
  // card without `onPress` nothing happens.
  const press = () => (announcedFor ? playIntro() : onPress?.(collection));

  // Later children lie over earlier ones: the shade has to follow the picture to darken it, and
  // come before the foot so as not to cover the texts and buttons.
  return (
    <PressCard onPress={press} style={styles.card}>
      <CustomImage
        url={customThumbnailImageUrl || imageUrl}
        color={COLORS.greys.veryDark}
        style={StyleSheet.absoluteFill}
      />
      <Gradient colors={['#010E1600', '#010E16E6']} angle={180} style={styles.shade} />
      {showTrendingRank && (
        <View accessible role="img" aria-label={`Number ${index + 1}`} style={styles.rank}>
          <Text style={styles.rankNumber}>{index + 1}</Text>
          <View style={styles.rankDot} />
        </View>
      )}
      {badge && <Text style={styles.badge}>{badge}</Text>}
      <View style={styles.foot}>
        <CardTitle title={description || name || ''} onPress={press} style={styles.description} />
        <View style={styles.actions}>
          {announcedFor ? (
            <AnnouncedActions collection={collection} releaseDate={announcedFor} />
          ) : (
            <ReleasedActions collection={collection} />
          )}
        </View>
      </View>
    </PressCard>
  );
});

/**
 * The shade covers the lower 180 of the card's 373, and the card's hidden overflow cuts the
 * picture to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { width: AUTHOR_CARD_WIDTH, height: 373, borderRadius: 24, overflow: 'hidden' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 180 },
  rank: { position: 'absolute', top: 10, left: 10, flexDirection: 'row', alignItems: 'flex-end', gap: 2 },
  rankNumber: {
    fontFamily: APP_FONTS.extraBoldItalic,
    fontSize: 48,
    lineHeight: 48,
    color: COLORS.white,
  },
  rankDot: { width: 10, height: 10, marginBottom: 10, borderRadius: 5, backgroundColor: COLORS.blue },
  badge: {
    ...font.smallBold,
    position: 'absolute',
    top: 10,
    right: 10,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: 'hidden',
    color: COLORS.white,
    backgroundColor: '#D92D20',
  },
  foot: { position: 'absolute', left: 16, right: 16, bottom: 16 },
  description: { ...font.smallBold, letterSpacing: 0.2, marginVertical: 12, textAlign: 'center' },
  actions: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
});
