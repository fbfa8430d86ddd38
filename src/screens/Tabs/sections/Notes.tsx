/*
 * Shows a section's notes and follows changes to them. A change event that names notes raises a
 * counter, the counter becomes the key handed to `useFreshList`, and the list that comes back is
 * drawn as cards, or as the placeholder text when it is empty.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TabSection } from '@/api/appData/types';
import { CHANGED_EVENT } from '@/api/changes';
import type { Note } from '@/api/notes/types';
import { NotesCard } from '@/components/notes/NotesCard';
import { Section } from '@/components/sections/Section';
import { isSectionDrawn, isSeeAllDue } from '@/components/sections/sectionRules';
import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import type { SectionProps } from '@/screens/Tabs/types';
import { useFreshList } from './useFreshList';

type Props = Pick<SectionProps, 'title' | 'onNotePress' | 'onSeeAll'> & { section: TabSection<Note> };

/** The member's latest notes, each above its lesson. */
export function Notes({ section, title, onNotePress, onSeeAll }: Props) {
  const [savings, setSavings] = useState(0);
  // Listens once, from mount on, and gives React the result of `listen` as the cleanup. The
  // updater form is needed because this one listener would otherwise add to the count of the first
  // render for good.
  useEffect(
    () => CHANGED_EVENT.listen((subjects) => subjects.includes('notes') && setSavings((count) => count + 1)),
    [],
  );
  const notes = useFreshList(section, String(savings));
  if (!isSectionDrawn(section, notes)) return null;
  return (
    <Section
      title={title}
      cellType={section.style?.cellType}
      onSeeAll={isSeeAllDue(section) ? onSeeAll : undefined}
    >
      {notes.length ? (
        <View style={styles.notes}>
          {notes.map((note) => (
            <NotesCard key={note.id} note={note} onNotePress={onNotePress} />
          ))}
        </View>
      ) : (
        <EmptyStateCell emptyStateItem={{ normalText: section.placeholderText }} />
      )}
    </Section>
  );
}

const styles = StyleSheet.create({ notes: { gap: 8, marginHorizontal: 16 } });
