/*
 * Lists a lesson's takeaways under a heading with their number, followed by the card for the
 * member's own note. Both the list and the card lead to the `AddNote` screen through one function;
 * the list may hand it a text to begin with, the card hands it none.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { counted } from '@/utils/counted';
import { DragHandle } from './DragHandle';
import { TakeawaysList } from './TakeawaysList';
import { YourNotesCard } from './YourNotesCard';

type Props = { content: Lesson; collection?: ContentGroup };

/** What to take from a lesson, and the way to the member's own note on it. */
export function KeyTakeawaysSection({ content, collection }: Props) {
  const navigation = useNavigation();
  // A missing list counts as 0, like an empty one, and 0 hides the number beside the heading.
  const count = content.keyTakeaways?.length ?? 0;
  // The card calls this through an arrow function, so that no argument of its press handler can
  // end up as `initialText`.
  const openNote = (initialText?: string) =>
    navigation.navigate('AddNote', { content, collection, initialText, isModal: true });
  return (
    <>
      <DragHandle />
      <View style={styles.header}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Key Takeaways
        </Text>
        {count > 0 && <Text style={styles.count}>{counted(count, 'item')}</Text>}
      </View>
      <TakeawaysList takeaways={content.keyTakeaways} onAddToNotes={openNote} />
      <YourNotesCard content={content} onPress={() => openNote()} />
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: 16,
    marginBottom: 12,
  },
  title: { ...font.h3Bold, flex: 1, color: COLORS.white },
  count: { ...font.paragraphMedium, color: COLORS.gold },
});
