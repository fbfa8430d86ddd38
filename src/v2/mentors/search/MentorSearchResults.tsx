/*
 * Passes the typed text to the search hook and lays its answer out in sections. The first mentor
 * becomes the best match and the others a sideways row, followed by courses and sessions. The best
 * match section stays even without a mentor, since it then shows the state of the directory or the
 * empty text; the other sections go when they have no hits. Mentors and courses both lead to
 * `onSelectMentor`, sessions to `onPlayLesson` where there is one.
 */
import { useRef, type ReactNode } from 'react';
import { FlatList, Keyboard, ScrollView, Text, View } from 'react-native';

import type { MentorCardModel } from '@/contexts/ShellContext';
import { useMouseDrag } from '@/device/scrolling/useMouseDrag';
import { useStable } from '@/hooks/useStable';
import { LoadState } from '@/v2/components/LoadState';
import { aboveTabs, TAB_PAGE_END } from '@/v2/components/PageFrame';
import { MentorHeroCard } from '@/v2/mentors/cards/MentorHeroCard';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { MentorHit } from './MentorHit';
import { SearchHitRow } from './SearchHitRow';
import { useMentorSearch } from './useMentorSearch';

/**
 * Counted without the best match, so up to seven mentors can show.
 */
const MOST_MENTORS = 6;

type Props = {
  /** As it was typed. */
  query: string;
  onSelectMentor: (mentor: MentorCardModel) => void;
  /**
   * Left out, pressing a session opens its mentor instead.
   */
  onPlayLesson?: (contentGroupId: string, lessonId: string) => void;
};

/** Mentors, courses and sessions for what is typed, in the place of the tab's page. */
export function MentorSearchResults({ query, onSelectMentor, onPlayLesson }: Props) {
  const styles = useStyles();
  const { directory, mentors, courses, sessions } = useMentorSearch(query);
  // With no mentors `best` is undefined and `others` is empty, which the sections below rely on.
  const [best, ...others] = mentors;
  const row = useRef<FlatList>(null);
  // Hooks can't be called conditionally, so the flag tells this one whether the row, and thus the
  // ref, is there.
  useMouseDrag(row, 1, others.length > 0);
  // A tap that a row handles leaves the keyboard open, because of `keyboardShouldPersistTaps`, so
  // it is closed here before the mentor is opened.
  const select = useStable((mentor: MentorCardModel) => {
    Keyboard.dismiss();
    onSelectMentor(mentor);
  });

  const section = (title: string, children: ReactNode) => (
    <>
      <Text role="heading" aria-level={2} style={styles.heading}>
        {title}
      </Text>
      {children}
    </>
  );

  // With "handled", the first tap on a hit counts even while the keyboard is up; otherwise it
  // would only close the keyboard. The nested row needs the same setting for its own tiles.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      style={aboveTabs}
      contentContainerStyle={styles.page}
    >
      {section(
        'Best Match',
        best ? (
          <View style={styles.best}>
            <MentorHeroCard mentor={best} onPress={select} />
          </View>
        ) : (
          <LoadState
            {...directory}
            what="the mentors"
            emptyText={`No mentors match “${query.trim()}”. Try another word.`}
          />
        ),
      )}
      {others.length > 0 &&
        section(
          'Matching mentors',
          <FlatList
            ref={row}
            horizontal
            data={others.slice(0, MOST_MENTORS)}
            keyExtractor={({ authorId, name }) => authorId ?? name}
            keyboardShouldPersistTaps="handled"
            showsHorizontalScrollIndicator={false}
            style={styles.row}
            contentContainerStyle={styles.mentors}
            renderItem={({ item }) => <MentorHit mentor={item} onPress={select} />}
          />,
        )}
      {courses.length > 0 &&
        section(
          'Courses',
          courses.map(({ id, title, imageUrl, mentor }) => (
            <SearchHitRow
              key={id}
              title={title}
              meta={`Course · ${mentor.name}`}
              imageUrl={imageUrl ?? ''}
              label={`Open ${title}`}
              onPress={() => select(mentor)}
            />
          )),
        )}
      {sessions.length > 0 &&
        section(
          'Sessions',
          sessions.map(({ id, title, courseId, courseTitle, mentor }) => (
            <SearchHitRow
              key={id}
              title={title}
              meta={`${mentor.name} · ${courseTitle}`}
              label={`Play ${title}`}
              onPress={() => {
                // `select` closes the keyboard itself, so only the path below has to do so.
                if (!onPlayLesson) return select(mentor);
                Keyboard.dismiss();
                onPlayLesson(courseId, id);
              }}
            />
          )),
        )}
    </ScrollView>
  );
}

/**
 * The row's margin of -20 cancels the padding of the page, so mentors scroll to the screen's
 * edges, while the inner padding of 20 lines the first one up with the headings. Change these
 * three values together.
 */
const useStyles = themed(({ palette }) => ({
  page: { paddingTop: 4, paddingHorizontal: 20, paddingBottom: TAB_PAGE_END },
  heading: {
    marginTop: 20,
    marginBottom: 14,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12.5,
    letterSpacing: 1.3,
    textTransform: 'uppercase',
    color: palette.srHead,
  },
  best: { alignItems: 'center' },
  row: { marginHorizontal: -20 },
  mentors: { gap: 14, paddingHorizontal: 20 },
}));
