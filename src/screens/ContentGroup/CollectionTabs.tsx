/*
 * Reads a collection's lessons and the member's notes side by side and shows one of them under a
 * row of tabs. The lessons and Q&A tabs split a single read between them, while the notes have
 * their own. The tab shown therefore decides whose loading state, failure and retry apply. The
 * buttons hold no state: they report a press here, and the content follows.
 */
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { getLessonsByIds } from '@/api/lessons';
import { getAllNotesForProfileIdAndCollection } from '@/api/notes';
import { FailedCell } from '@/components/states/FailedCell';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useLoad } from '@/hooks/useLoad';
import { COLORS } from '@/theme/colors';
import { ContentButton, type CollectionTab } from './ContentButton';
import { LessonsTab } from './LessonsTab';
import { ListActivityIndicator } from './ListActivityIndicator';
import { NotesTab } from './NotesTab';

type Props = { collection: ContentGroup; fromOnboardingChecklist?: boolean };

/** What there is to hear in a collection, and what the member wrote about it. */
export function CollectionTabs({ collection, fromOnboardingChecklist }: Props) {
  const { id, itemIds = [] } = collection;
  const { currentProfile } = use(ProfileContext);
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const [tabShown, setTabShown] = useState<CollectionTab>('lessons');
  // The height of the highest tab so far. A lower tab would make the page shorter and move it under the member's
  // finger.
  const [height, setHeight] = useState(0);
  const lessons = useLoad(id, getLessonsByIds, itemIds, fetchAndUpdateSignedUrls);
  // Runs whichever tab is shown. The key is the profile's id, so another profile means another
  // read.
  const notes = useLoad(
    currentProfile?.id,
    getAllNotesForProfileIdAndCollection,
    currentProfile?.id ?? '',
    itemIds,
  );

  // Empty until the lessons are read, which also keeps the Q&A button away until an answer is
  // found.
  const all = lessons.data ?? [];
  const answers = all.filter(({ isQuestionAndAnswer }) => isQuestionAndAnswer);
  const within = { collection, fromOnboardingChecklist };
  const button = { tabShown, onTabChange: setTabShown };
  // Q&A falls on the side of the lessons. A retry on the notes tab leaves the lessons' read alone,
  // and the other way round.
  const { state, retry } = tabShown === 'notes' ? notes : lessons;

  function content() {
    if (state === 'loading') return <ListActivityIndicator />;
    if (state === 'failed')
      return <FailedCell what={tabShown === 'notes' ? 'your notes' : 'the lessons'} onRetry={retry} />;
    // The lessons may still be loading or have failed here. The notes show all the same, and a
    // note without its lesson reads it on a tap.
    if (tabShown === 'notes') return <NotesTab notes={notes.data ?? []} lessons={all} />;
    if (tabShown === 'qa')
      return <LessonsTab lessons={answers} emptyText="There are no Q&A available" {...within} />;
    // The rest after the answers are taken out: of five lessons with two answers, three stand
    // here. Comparing by identity works because filter keeps the same objects.
    return <LessonsTab lessons={all.filter((lesson) => !answers.includes(lesson))} {...within} />;
  }

  return (
    <View
      style={[styles.part, { minHeight: height }]}
      onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
    >
      <View role="tablist" style={styles.tabs}>
        <ContentButton label="Lessons" tab="lessons" {...button} />
        {answers.length > 0 && <ContentButton label="Q&A" tab="qa" {...button} />}
        <ContentButton label="Notes" tab="notes" {...button} />
      </View>
      {content()}
    </View>
  );
}

const styles = StyleSheet.create({
  part: {
    marginHorizontal: 16,
    paddingTop: 24,
    borderTopWidth: 1,
    borderTopColor: COLORS.greys.darkerTransparent,
  },
  tabs: { flexDirection: 'row', gap: 16, marginBottom: 24 },
});
