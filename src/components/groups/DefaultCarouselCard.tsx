/*
 * Draws a fixed-size card with the picture on top and the texts beneath it. cardOf decides whether
 * the group or its one highlighted lesson supplies the title and picture, and the rest follows
 * from that choice: the description appears for a group that stands for itself, the group link for
 * a lesson whose title differs from the group's. A press on the card or its title hands the whole
 * group to onPress, while the link goes through onGoToContentGroup.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { CardTitle } from '@/components/CardTitle';
import { CustomImage } from '@/components/CustomImage';
import { PressCard } from '@/components/PressCard';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { BottomVerticalGradientContainer } from './BottomVerticalGradientContainer';
import { cardOf } from './cardOf';
import type { CardProps } from './cardProps';
import { ContentInformation } from './ContentInformation';
import { CreatedByTag } from './CreatedByTag';
import { GroupLink } from './GroupLink';
import { PicturePlayButton } from './PicturePlayButton';

/** The card of carousels that ask for no other. */
export const DefaultCarouselCard = memo(function DefaultCarouselCard({
  item,
  onPress,
  onGoToContentGroup,
}: CardProps) {
  const { lesson, title, thumbImageUrl, groupTitle } = cardOf(item);
  // Stays undefined without onPress, so that PressCard and CardTitle receive no handler rather
  // than one that does nothing.
  const press = onPress && (() => onPress(item));
  return (
    <PressCard onPress={press} style={styles.card}>
      <View style={styles.picture}>
        <CustomImage url={thumbImageUrl} color={COLORS.black} style={StyleSheet.absoluteFill} />
        <PicturePlayButton group={item} />
      </View>
      <BottomVerticalGradientContainer>
        {item.authorInfo && (
          <View style={styles.author}>
            <CreatedByTag name={item.authorInfo.name} imageUrl={item.authorInfo.imageUrl} />
          </View>
        )}
        <CardTitle title={title} onPress={press} style={[styles.title, !item.authorInfo && styles.alone]} />
        <ContentInformation item={item} marginTop={8} />
        {!lesson && !!item.description && (
          <Text numberOfLines={2} style={styles.description}>
            {item.description}
          </Text>
        )}
        <GroupLink title={groupTitle} marginTop={8} onPress={() => onGoToContentGroup?.(item)} />
      </BottomVerticalGradientContainer>
    </PressCard>
  );
});

/**
 * The card stays 300 high whatever it holds, and the picture with its flex of 1 takes the height
 * that the texts leave.
 */
const styles = StyleSheet.create({
  card: {
    width: 211,
    height: 300,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: COLORS.greys.veryDark,
  },
  picture: { flex: 1 },
  author: { marginTop: 4, marginBottom: 8 },
  title: font.paragraphBold,
  // Without the mentor's name above it, the title needs some distance from the picture.
  alone: { marginTop: 16 },
  description: { ...font.small, marginTop: 8, color: COLORS.greys.medium },
});
