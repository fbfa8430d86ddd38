/*
 * Draws one kept entry as a row with two separate press areas: the picture and text open or play
 * it, the bookmark removes it. They lie side by side and not one inside the other, so removing
 * doesn't also open the entry. The row holds no state; both presses hand the item back to the
 * list.
 */
import { memo } from 'react';
import { Pressable, View } from 'react-native';

import { described } from '@/device/text/described';
import { BookmarkFilledIcon } from '@/theme/icons/LineIcons';
import { presentUrls } from '@/v2/lib/presentUrls';
import type { MyListEntry } from '@/v2/profile/myList';
import { PictureRow } from '@/v2/profile/PictureRow';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

type Props = {
  item: MyListEntry;
  /** A press opens the course, path or bundle instead of playing. */
  opensGroup: boolean;
  /**
   * Both handlers receive the item, so the list can give the same two functions to every row. With
   * a closure per row the memo would never hold.
   */
  onPress: (item: MyListEntry) => void;
  onRemove: (item: MyListEntry) => void;
};

export const MyListRow = memo(function MyListRow({ item, opensGroup, onPress, onRemove }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { title, meta, color, realLesson } = item;
  // Offers the entry's own picture first, then the lesson's thumbnail, then its full image. Only
  // the first URL that comes back is passed on.
  const images = presentUrls(item.imageUrl, realLesson?.thumbImageUrl, realLesson?.imageUrl);
  // Removal works by group or lesson id, so an entry with neither gets no bookmark button. That
  // button's label is the same on each row, which is why the title goes along with it.
  return (
    <View style={styles.item}>
      <Pressable
        role="button"
        aria-label={`${opensGroup ? 'Open' : 'Play'} ${title}`}
        onPress={() => onPress(item)}
        style={({ pressed }) => [styles.main, pressed && styles.pressed]}
      >
        <PictureRow title={title} meta={meta} color={color} imageUrls={images.slice(0, 1)} />
      </Pressable>
      {(item.contentGroupId || item.lessonId) && (
        <Pressable
          role="button"
          aria-label="Remove bookmark"
          {...described(title)}
          onPress={() => onRemove(item)}
          style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
        >
          <BookmarkFilledIcon size={20} color={palette.bkIcon} />
        </Pressable>
      )}
    </View>
  );
});

/**
 * The bookmark's area stretches over the full height of the row at a width of 52, and `main` takes
 * the rest.
 */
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
  main: { flex: 1 },
  remove: { width: 52, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
}));
