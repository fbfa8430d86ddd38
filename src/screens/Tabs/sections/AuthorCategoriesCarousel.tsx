/*
 * Draws a row of category chips, led by one for the usual order. The selection belongs to the
 * caller: a press reports the chip's id and scrolls the chip towards the middle, and the choice
 * comes back as selectedId. Without categories nothing is drawn.
 */
import { useRef } from 'react';
import { FlatList, Pressable, StyleSheet, Text } from 'react-native';

import type { TabSection } from '@/api/appData/types';
import { useMouseDrag } from '@/device/scrolling/useMouseDrag';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { asChosen } from '@/utils/asChosen';

type Props = {
  categories: TabSection['authorCategories'];
  /**
   * While undefined, the first chip is shown as chosen, since it has no id either.
   */
  selectedId?: string;
  /** Called without an id for the usual order. */
  onCategorySelect: (categoryId?: string) => void;
};

/** Chips for the mentors' categories. */
export function AuthorCategoriesCarousel({ categories = [], selectedId, onCategorySelect }: Props) {
  const row = useRef<FlatList>(null);
  const hasChips = categories.length > 0;
  // Has to stand above the early return, because hooks must run in the same order on each render.
  // The last argument tells it whether there is a row.
  useMouseDrag(row, 1, hasChips);
  if (!hasChips) return null;

  // The first chip has no id, so pressing it reports undefined and clears the category. Its list
  // key is "default" instead.
  const chips: { id?: string; name: string }[] = [{ name: 'New & For you' }, ...categories];
  function select(id: string | undefined, index: number) {
    onCategorySelect(id);
    // A viewPosition of 0.5 asks for the middle of the row; chips near an end come only as close
    // as the content can scroll.
    row.current?.scrollToIndex({ index, viewPosition: 0.5 });
  }

  return (
    <FlatList
      ref={row}
      horizontal
      data={chips}
      keyExtractor={({ id = 'default' }) => id}
      renderItem={({ item: { id, name }, index }) => (
        <Pressable
          role="button"
          {...asChosen(id === selectedId)}
          onPress={() => select(id, index)}
          style={({ pressed }) => [
            styles.chip,
            id === selectedId && styles.selected,
            pressed && styles.pressed,
          ]}
        >
          <Text style={styles.label}>{name}</Text>
        </Pressable>
      )}
      // React Native can only scroll to chips that are drawn already.
      initialNumToRender={chips.length}
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * Without flexGrow 0 the list would grow into free height instead of staying as high as its chips.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, marginBottom: 16 },
  content: { paddingHorizontal: 16 },
  chip: { paddingHorizontal: 10, paddingVertical: 12, borderRadius: RADIUS.default },
  selected: { backgroundColor: COLORS.blueGrey1 },
  label: { ...font.button.default, fontSize: 14, color: COLORS.white },
  pressed: { opacity: 0.6 },
});
