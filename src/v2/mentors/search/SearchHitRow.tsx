/*
 * Draws a hit as one pressable row: an optional picture, a title over a line of details, and a
 * play sign. The row knows nothing of courses or sessions; the caller composes the texts and
 * decides what a press does. The play sign is only drawn, and the press belongs to the whole row.
 */
import { Pressable, Text, View } from 'react-native';

import { PlayIcon } from '@/theme/icons/LineIcons';
import { MentorPicture } from '@/v2/components/MentorPicture';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

type Props = {
  title: string;
  meta: string;
  /** Left out, the row has no picture; empty, it keeps the place of one. */
  imageUrl?: string;
  /**
   * Spoken by a screen reader in place of the texts inside the row, so it has to name the action
   * and the title by itself.
   */
  label: string;
  onPress: () => void;
};

/** A course or a session that was found. */
export function SearchHitRow({ title, meta, imageUrl, label, onPress }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The picture is tested against undefined, since a plain truth test would also drop the place
  // kept for an empty address.
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {imageUrl !== undefined && <MentorPicture uri={imageUrl} style={styles.picture} />}
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.meta}>
          {meta}
        </Text>
      </View>
      <View style={styles.play}>
        <PlayIcon size={14} color={palette.srSplayColor} />
      </View>
    </Pressable>
  );
}

/**
 * `texts` takes the width that is left, which keeps the play sign at the right edge and cuts long
 * titles to one line.
 */
const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 9 },
  pressed: { opacity: 0.65 },
  picture: { width: 60, height: 60, borderRadius: 14 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15.5, color: palette.srSrowT },
  meta: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13, color: palette.srSrowM },
  play: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 19,
    borderColor: palette.srSplayBorder,
  },
}));
