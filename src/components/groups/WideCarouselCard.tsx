/*
 * Shows a group in one of two layouts, chosen by imageFirst: a plain row or a card with a
 * background of its own. The author, link and picture elements are built once and placed by
 * whichever layout is returned. A press on the card or its title goes to onPress, the link goes to
 * onGoToContentGroup, and the play controls use the group's first lesson.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { CardTitle } from '@/components/CardTitle';
import { CustomImage } from '@/components/CustomImage';
import { LessonButton } from '@/components/lessons/LessonButton';
import { PressCard } from '@/components/PressCard';
import { useClock } from '@/device/clock/useClock';
import { COLORS } from '@/theme/colors';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { font } from '@/theme/text';
import { clock } from '@/utils/clock';
import { cardOf } from './cardOf';
import type { CardProps } from './cardProps';
import { ContentInformation } from './ContentInformation';
import { CreatedByTag } from './CreatedByTag';
import { GroupLink } from './GroupLink';
import { PicturePlayButton } from './PicturePlayButton';

type Props = CardProps & {
  /** A plain row that begins with its picture, instead of a card that ends with it. */
  imageFirst?: boolean;
};

/** A group as wide as the screen, for vertical lists. */
export const WideCarouselCard = memo(function WideCarouselCard({
  item,
  onPress,
  onGoToContentGroup,
  imageFirst,
}: Props) {
  // first can be missing when the group carries no lessons. The title may come from the
  // highlighted lesson, so it need not name the lesson that first holds.
  const { title, thumbImageUrl, groupTitle, first } = cardOf(item);
  // Without a release date the comparison is undefined > number, which is false, so nothing is
  // announced. As a hook it has to run before the early return, though only the row shows its
  // result.
  const isToCome = useClock(() => item.releaseAtDate?.getTime() > clock.now());
  const press = onPress && (() => onPress(item));
  const author = item.authorInfo && <CreatedByTag showOnlyOneRow name={item.authorInfo.name} />;
  const link = <GroupLink title={groupTitle} onPress={() => onGoToContentGroup?.(item)} />;
  const picture = <CustomImage url={thumbImageUrl} color={COLORS.black} style={styles.picture} />;

  // The row shows link and author together, and ends in a chevron when there is no first lesson to
  // play.
  if (imageFirst)
    return (
      <PressCard onPress={press} style={styles.row}>
        {picture}
        <View style={styles.rowTexts}>
          {link}
          <CardTitle title={title} onPress={press} />
          {author}
          <ContentInformation item={item} />
          {isToCome && <Text style={styles.soon}>Coming Soon</Text>}
        </View>
        {first ? (
          <LessonButton lesson={first} group={item} />
        ) : (
          <NavChevronIcon dir={1} size={20} color={COLORS.greys.darker} />
        )}
      </PressCard>
    );
  // Here the link takes the author's place when there is a group title, and the play button lies
  // over the picture.
  return (
    <PressCard onPress={press} style={styles.card}>
      <View style={styles.cardTexts}>
        <ContentInformation item={item} />
        <CardTitle title={title} onPress={press} lines={3} />
        {groupTitle ? link : author}
      </View>
      <View>
        {picture}
        <PicturePlayButton group={item} />
      </View>
    </PressCard>
  );
});

/**
 * The card's minHeight of 152 is the picture's 120 plus 16 of padding above and below, so short
 * texts leave the height unchanged and long ones make it grow.
 */
const styles = StyleSheet.create({
  picture: { width: 120, height: 120, borderRadius: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 16,
    paddingHorizontal: 16,
  },
  rowTexts: { flex: 1, gap: 4, marginRight: 8 },
  soon: { ...font.small, marginTop: 4, color: COLORS.golds.dark },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 152,
    marginTop: 8,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 8,
    backgroundColor: COLORS.greys.veryDark,
  },
  cardTexts: { flex: 1, gap: 8 },
});
