/*
 * Lays out a scaled thumbnail, two lines of text and an optional element in one row. The text
 * column takes the width that is left, which pushes the children to the right end.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { SessionCardThumb, THUMB_SIZE } from '@/v2/components/SessionCardThumb';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';

/**
 * Used for both the thumbnail and the box around it; they must change together, or the picture is
 * cut off or leaves a gap.
 */
const SCALE = 0.342;

type Props = {
  title: string;
  meta: string;
  color: PillarColor;
  imageUrls: string[];
  /** At the right end. */
  children?: ReactNode;
};

/** What stands on a list of the profile: its picture, its name, and what it is. */
export function PictureRow({ title, meta, color, imageUrls, children }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <View style={styles.thumb}>
        <SessionCardThumb color={color} scale={SCALE} imageUrls={imageUrls} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.meta}>
          {meta}
        </Text>
      </View>
      {children}
    </View>
  );
}

/**
 * The box clips whatever goes beyond the scaled size. `flex: 1` on the texts lets a long title
 * shorten to one line instead of pushing the children out.
 */
const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 12 },
  thumb: { width: THUMB_SIZE * SCALE, height: THUMB_SIZE * SCALE, overflow: 'hidden' },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15.5, color: palette.dlName },
  meta: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.dlMeta },
}));
