/*
 * Draws one tab label and marks it when it is the tab shown. The choice itself lives in the
 * parent: a press passes the tab's name up, and the new tabShown comes back as a prop.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

export type CollectionTab = 'lessons' | 'qa' | 'notes';

type Props = {
  label: string;
  tab: CollectionTab;
  tabShown: CollectionTab;
  onTabChange: (tab: CollectionTab) => void;
};

/** One of a collection's tabs. */
export function ContentButton({ label, tab, tabShown, onTabChange }: Props) {
  const isShown = tab === tabShown;
  return (
    <Pressable role="tab" aria-selected={isShown} hitSlop={8} onPress={() => onTabChange(tab)}>
      <Text style={[styles.label, isShown && styles.shown]}>{label}</Text>
      {isShown && <View style={styles.bar} />}
    </Pressable>
  );
}

/**
 * The bar is positioned absolutely, so that it adds no height and the row keeps still when the
 * choice moves.
 */
const styles = StyleSheet.create({
  label: { ...font.h4Bold, color: COLORS.greys.medium },
  shown: { color: COLORS.white },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -10,
    height: 2,
    backgroundColor: COLORS.golds.dark,
  },
});
