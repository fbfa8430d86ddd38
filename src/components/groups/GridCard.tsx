/*
 * Lays out a picture with a play button over it, then whatever the caller passes as children, then
 * the texts. The caller sets the width and the picture's shape, and cardOf supplies the contents.
 * A bundle shows its title and nothing else beneath the picture; other groups add the author, the
 * information line and the group link.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { CardTitle } from '@/components/CardTitle';
import { CustomImage } from '@/components/CustomImage';
import { PressCard } from '@/components/PressCard';
import { COLORS } from '@/theme/colors';
import { cardOf } from './cardOf';
import type { CardProps } from './cardProps';
import { ContentInformation } from './ContentInformation';
import { CreatedByTag } from './CreatedByTag';
import { GroupLink } from './GroupLink';
import { PicturePlayButton } from './PicturePlayButton';

type Props = CardProps & {
  width: number;
  /**
   * No height is set on the card, so aspectRatio has to derive the picture's height from its
   * width: 120 wide at a ratio of 1 is 120 high.
   */
  picture: Pick<ViewStyle, 'aspectRatio' | 'borderRadius'>;
  /** Between the picture and the title. */
  children?: ReactNode;
  /** How far the texts stand in from the picture's sides. */
  inset?: number;
};

/** The small cards: a picture with a few words beneath it. */
export function GridCard({ item, onPress, onGoToContentGroup, width, picture, children, inset = 0 }: Props) {
  // The author is named only when there is no lesson, that is when the group stands for itself.
  // The group link needs both a groupTitle and an onGoToContentGroup from the caller.
  const { lesson, title, thumbImageUrl, groupTitle } = cardOf(item);
  const press = onPress && (() => onPress(item));
  return (
    <PressCard onPress={press} style={{ width }}>
      <View>
        <CustomImage url={thumbImageUrl} color={COLORS.black} style={picture} />
        <PicturePlayButton group={item} />
      </View>
      {children}
      <View style={[styles.texts, { paddingHorizontal: inset }]}>
        <CardTitle title={title} onPress={press} />
        {item.type !== 'bundle' && (
          <>
            {!lesson && item.authorInfo && <CreatedByTag showOnlyOneRow name={item.authorInfo.name} />}
            <ContentInformation item={item} isTextDimmed />
            {onGoToContentGroup && (
              <GroupLink title={groupTitle} marginTop={4} onPress={() => onGoToContentGroup(item)} />
            )}
          </>
        )}
      </View>
    </PressCard>
  );
}

const styles = StyleSheet.create({ texts: { gap: 4, marginTop: 8 } });
