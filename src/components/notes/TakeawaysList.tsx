/*
 * Lists a lesson's takeaways, each with a button that hands its text to onAddToNotes. It saves
 * nothing and keeps no state, so what becomes of the text is up to the parent.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import { keyTakeawaysEmptyStateData } from '@/components/states/emptyStates';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = { takeaways?: string[] | null; onAddToNotes: (text: string) => void };

export function TakeawaysList({ takeaways, onAddToNotes }: Props) {
  // Null, undefined and an empty list all end here, with the empty state in place of the list.
  if (!takeaways?.length) return <EmptyStateCell emptyStateItem={keyTakeawaysEmptyStateData} />;
  // Plain strings carry no id and two may be equal, so the index is the key. The line between
  // takeaways is a top border from the second one on.
  return takeaways.map((text, index) => (
    <View key={index} style={[styles.takeaway, index > 0 && styles.separated]}>
      <Text style={styles.text}>{text}</Text>
      <Pressable
        role="button"
        hitSlop={8}
        onPress={() => onAddToNotes(text)}
        style={({ pressed }) => [styles.add, pressed && styles.pressed]}
      >
        <Text style={styles.addText}>Add to your notes</Text>
      </Pressable>
    </View>
  ));
}

const styles = StyleSheet.create({
  takeaway: { marginHorizontal: 16, paddingVertical: 16 },
  separated: { borderTopWidth: 1, borderTopColor: 'rgba(255, 255, 255, 0.12)' },
  text: { ...font.paragraph, color: COLORS.white },
  add: { alignSelf: 'flex-start', marginTop: 12 },
  addText: { ...font.paragraphBold, color: COLORS.blue },
  pressed: { opacity: 0.6 },
});
