import { StyleSheet, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { CustomImage } from '@/components/CustomImage';
import { ContentInformation } from '@/components/groups/ContentInformation';
import { CreatedByTag } from '@/components/groups/CreatedByTag';
import { Gradient } from '@/device/gradient/Gradient';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { SCREEN_HEIGHT, STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { font } from '@/theme/text';
import { GroupDescription } from './GroupDescription';

type Props = {
  group: ContentGroup;
  /** The cover's width divided by its height. */
  coverRatio: number;
};

/** What a group's screen begins with: its cover, and what it is about. */
export const GroupHead = ({ group, coverRatio }: Props) => (
  <>
    <View style={[styles.cover, { aspectRatio: coverRatio }]}>
      <CustomImage url={group.imageUrl} color={COLORS.black} style={StyleSheet.absoluteFill} />
      <Gradient colors={['#010E1699', '#010E1600']} angle={180} style={styles.shade} />
    </View>
    <View style={styles.texts}>
      <BalancedText role="heading" aria-level={1} style={styles.title}>
        {group.title}
      </BalancedText>
      {group.type === 'collection' && group.authorInfo && (
        <CreatedByTag name={group.authorInfo.name} imageUrl={group.authorInfo.imageUrl} />
      )}
      {/* Of the whole group, also where it was opened from the card of one lesson. */}
      <ContentInformation item={{ ...group, highlightItemId: undefined }} />
      {!!group.description && <GroupDescription text={group.description} />}
    </View>
  </>
);

const styles = StyleSheet.create({
  // On a tablet a cover of full height would push the texts below it out of sight.
  cover: { width: '100%', maxHeight: SCREEN_HEIGHT / 2 },
  // A light cover would swallow the header's buttons.
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: STATUS_BAR_HEIGHT + 2 * TOP_NAV_BAR_SIZE,
  },
  texts: { gap: 12, padding: 16 },
  title: { ...font.h2Bold, color: COLORS.white },
});
