/*
 * Shows the whole mentor directory as a scrolling page. The directory hook supplies the mentors
 * and their load state; the mentors are sorted, turned into card models and drawn by
 * MentorDirectoryCard. The load state is handed on to what stands in for an empty list, so loading
 * and failure show up inside the page frame.
 */
import { FlatList, View } from 'react-native';

import type { MentorCardModel } from '@/contexts/ShellContext';
import { byReleaseDateDesc, useRealMentorDirectory } from '@/v2/catalogue/mentorDirectory';
import { realMentorToMock } from '@/v2/catalogue/realMentorAdapters';
import { LoadState } from '@/v2/components/LoadState';
import { PageFrame, TAB_PAGE_END } from '@/v2/components/PageFrame';
import { themed } from '@/v2/theme/themed';
import { MentorDirectoryCard } from './MentorDirectoryCard';

type Props = { onBack: () => void; onSelectMentor?: (mentor: MentorCardModel) => void };

/**
 * One shared function, so the default for onSelectMentor stays the same between renders.
 */
const nothing = () => {};

/** Every mentor, the newest first. */
export function AllMentorsScreen({ onBack, onSelectMentor = nothing }: Props) {
  const styles = useStyles();
  const directory = useRealMentorDirectory();
  // Sorted as a copy, since sort works in place and would reorder the directory's own array.
  const mentors = [...directory.mentors].sort(byReleaseDateDesc).map((mentor) => realMentorToMock(mentor));
  return (
    <PageFrame title="All mentors" bar="over" end={TAB_PAGE_END} onBack={onBack} contentStyle={styles.page}>
      {(scroll) => (
        <FlatList
          {...scroll}
          data={mentors}
          keyExtractor={({ authorId, name }) => authorId ?? name}
          initialNumToRender={7}
          ItemSeparatorComponent={() => <View style={styles.gap} />}
          ListEmptyComponent={
            <LoadState {...directory} what="the mentors" emptyText="No mentors available yet." />
          }
          renderItem={({ item }) => <MentorDirectoryCard mentor={item} onPress={onSelectMentor} />}
        />
      )}
    </PageFrame>
  );
}

const useStyles = themed(({ tokens }) => ({
  page: { paddingHorizontal: tokens.cardMx },
  gap: { height: 13 },
}));
