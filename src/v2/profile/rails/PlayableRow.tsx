import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { SessionCardThumb, THUMB_SIZE } from '@/v2/components/SessionCardThumb';
import { presentUrls } from '@/v2/lib/presentUrls';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { PlayIcon } from '@/v2/theme/icons/LineIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const SIDE = 58;

type Props = {
  title: string;
  meta: string;
  color: string;
  imageUrls: (string | undefined)[];
  /** Over the picture's corner. */
  badge?: ReactNode;
  onPress?: () => void;
};

/** A press anywhere plays it. */
export function PlayableRow({ title, meta, color, imageUrls, badge, onPress }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  return (
    <Pressable
      role="button"
      aria-label={`Play ${title}`}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.picture}>
        <SessionCardThumb color={color} scale={SIDE / THUMB_SIZE} imageUrls={presentUrls(...imageUrls)} />
        {badge}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={1} style={styles.meta}>
          {meta}
        </Text>
      </View>
      <View style={styles.ring}>
        <PlayIcon size={13} color={palette.profileRowPlayIcon} />
      </View>
    </Pressable>
  );
}

const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 8 },
  pressed: { opacity: 0.6 },
  picture: { width: SIDE, height: SIDE },
  texts: { flex: 1, gap: 4 },
  title: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 15,
    lineHeight: 20,
    color: palette.profileRowTitle,
  },
  meta: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13, color: palette.profileRowMeta },
  ring: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 18,
    borderColor: palette.profileRowPlayBorder,
  },
}));
