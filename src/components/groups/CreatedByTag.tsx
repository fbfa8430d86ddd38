/*
 * Credits a work to its maker, either as a single line of text or as a round picture beside a
 * label and the name.
 */
import { StyleSheet, Text, View } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

/**
 * With `showOnlyOneRow` the picture is not used. In the larger form picture and name are each left
 * out when missing, and the label goes with the name.
 */
type Props = { imageUrl?: string; name?: string; showOnlyOneRow?: boolean };

/** Whose work it is. */
export const CreatedByTag = ({ imageUrl, name, showOnlyOneRow }: Props) =>
  showOnlyOneRow ? (
    <Text style={styles.oneRow}>{`created by ${name ?? ''}`}</Text>
  ) : (
    <View style={styles.tag}>
      {imageUrl && <CustomImage url={imageUrl} color={COLORS.black} style={styles.picture} />}
      {!!name && (
        <View>
          <Text style={styles.label}>created by</Text>
          <Text style={styles.name}>{name}</Text>
        </View>
      )}
    </View>
  );

/**
 * The label's margin of -4 offsets its padding of 4, so its letters start level with the name
 * below, while its dark ground reaches 4 further left. The picture's radius of 14 is half its
 * size, which makes it a circle.
 */
const styles = StyleSheet.create({
  oneRow: { ...font.small, letterSpacing: 0.8, color: COLORS.greys.medium },
  tag: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  picture: { width: 28, height: 28, borderRadius: 14, overflow: 'hidden' },
  // The label may lie on a bright picture, so it has a dark ground of its own.
  label: {
    ...font.extraSmallBold,
    alignSelf: 'flex-start',
    marginLeft: -4,
    paddingHorizontal: 4,
    borderRadius: 4,
    letterSpacing: 0.8,
    color: COLORS.greys.medium,
    backgroundColor: 'rgba(22, 31, 42, 0.85)',
  },
  name: { ...font.smallBold, lineHeight: 24, color: COLORS.white },
});
