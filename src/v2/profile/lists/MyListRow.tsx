import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import { SessionCardThumb, THUMB_SIZE } from '@/v2/components/SessionCardThumb';
import type { MyListEntry } from '@/v2/models';
import { presentUrls } from '@/v2/lib/presentUrls';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { BookmarkFilledIcon } from '@/v2/theme/icons/LineIcons';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

const SCALE = 0.342;

type Props = {
  item: MyListEntry;
  /** A press opens the course, path or bundle instead of playing. */
  opensGroup: boolean;
  onPress: (item: MyListEntry) => void;
  onRemove: (item: MyListEntry) => void;
};

export const MyListRow = memo(function MyListRow({ item, opensGroup, onPress, onRemove }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { title, meta, color, realLesson } = item;
  const images = presentUrls(item.imageUrl, realLesson?.thumbImageUrl, realLesson?.imageUrl);
  return (
    <View style={styles.item}>
      <Pressable
        role="button"
        aria-label={`${opensGroup ? 'Open' : 'Play'} ${title}`}
        onPress={() => onPress(item)}
        style={({ pressed }) => [styles.main, pressed && styles.pressed]}
      >
        <View style={styles.thumb}>
          <SessionCardThumb color={color} scale={SCALE} imageUrls={images.slice(0, 1)} />
        </View>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={1} style={styles.meta}>
            {meta}
          </Text>
        </View>
      </Pressable>
      {(item.contentGroupId || item.lessonId) && (
        <Pressable
          role="button"
          aria-label="Remove bookmark"
          onPress={() => onRemove(item)}
          style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
        >
          <BookmarkFilledIcon size={20} color={palette.bkIcon} />
        </Pressable>
      )}
    </View>
  );
});

const useStyles = themed(({ palette }) => ({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 10,
    marginHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: palette.bkItemBorder,
    backgroundColor: palette.bkItemBg,
  },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 14, padding: 12 },
  thumb: { width: THUMB_SIZE * SCALE, height: THUMB_SIZE * SCALE, overflow: 'hidden' },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15.5, color: palette.dlName },
  meta: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.dlMeta },
  remove: { width: 52, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
}));
