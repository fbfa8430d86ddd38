/*
 * Builds the main page of the mentors tab from three readings: the mentor directory, read here,
 * and the boards and begun courses, passed in by the caller. The rails, chips and courses to
 * resume are derived from these while rendering, and one card builder feeds both mentor rails.
 * Sections report their own loading and failure where they stand; a failure takes the whole page
 * only when there is nothing to show. Presses go out through the callback props.
 */
import { useEffect, useEffectEvent } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import type { MentorCardModel } from '@/contexts/ShellContext';
import { useStable } from '@/hooks/useStable';
import { byReleaseDateDesc, useRealMentorDirectory } from '@/v2/catalogue/mentorDirectory';
import { realContinueWatchingToMock, realMentorToMock } from '@/v2/catalogue/realMentorAdapters';
import type { BoardGroupModel, ContinueWatchingCardModel } from '@/v2/catalogue/types';
import type { useRealContinueWatching } from '@/v2/catalogue/useRealContinueWatching';
import type { useRealMentorBoards } from '@/v2/catalogue/useRealMentorBoards';
import { useRealMentorCategories } from '@/v2/catalogue/useRealMentorCategories';
import { FilterChips } from '@/v2/components/FilterChips';
import { LoadState } from '@/v2/components/LoadState';
import { aboveTabs, TAB_PAGE_END } from '@/v2/components/PageFrame';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useMentorCardSizeV2 } from '@/v2/theme/useV2Theme';
import { MentorBoardCard } from './board/MentorBoardCard';
import { MentorHeroCard } from './cards/MentorHeroCard';
import { MentorTrendCard } from './cards/MentorTrendCard';
import { SeeAllMentorsCard } from './cards/SeeAllMentorsCard';
import { ContinueWatchingRow } from './ContinueWatchingRow';
import { EmptyRowMessage } from './EmptyRowMessage';
import { categoryChips, coursesToResume, mentorsOfCategory, trendingMentors } from './mentorLists';
import { MentorRail } from './MentorRail';
import { RowHead } from './RowHead';
import { MentorChipsSkeleton } from './skeletons/MentorChipsSkeleton';
import { MentorRailSkeleton } from './skeletons/MentorRailSkeleton';
import { MentorRowHeadSkeleton } from './skeletons/MentorRowHeadSkeleton';

type Props = {
  categoryId: string;
  onSelectCategory: (id: string) => void;
  /**
   * The hook's result with the raw boards and counts taken out and the finished groups put in; its
   * load state and retry are still needed below.
   */
  boards: Omit<ReturnType<typeof useRealMentorBoards>, 'boards' | 'memberCounts'> & {
    groups: readonly BoardGroupModel[];
  };
  watching: ReturnType<typeof useRealContinueWatching>;
  onSelectMentor: (mentor: MentorCardModel) => void;
  onSelectBoard: (group: BoardGroupModel) => void;
  onPlay: (card: ContinueWatchingCardModel) => void;
  onPressAllMentors: () => void;
  onPressAllBoards: () => void;
  /** The player lies over the tab. */
  isCovered?: boolean;
};

/**
 * The name stands in where a mentor has no authorId, so the names of such mentors have to differ
 * within a rail.
 */
const keyOfMentor = ({ authorId, name }: MentorCardModel) => authorId ?? name;

/** The shop window: mentors by what they teach, what was begun, boards of advisers. */
export function MentorsHome({
  categoryId,
  onSelectCategory,
  boards,
  watching,
  onSelectMentor,
  onPlay,
  ...props
}: Props) {
  const styles = useStyles();
  const { width } = useMentorCardSizeV2();
  const categories = useRealMentorCategories();
  const directory = useRealMentorDirectory();

  // A lesson that was heard in the player has moved its course on.
  const readAnew = useEffectEvent(watching.retry);
  // Runs on mount and again when the player goes away; while covered it does nothing. `retry` is
  // called through an effect event, so a new retry function does not start another read.
  useEffect(() => {
    if (!props.isCovered) readAnew();
  }, [props.isCovered]);

  const { mentors } = directory;
  const chips = categoryChips(categories, mentors).map(({ id, name }) => ({ key: id, label: name }));
  const shown = mentorsOfCategory(categoryId, mentors);
  const trending = trendingMentors(mentors);
  // The copy keeps the directory's array in its own order, since sort works in place and the other
  // lists are made from the same array.
  const byRelease = [...mentors].sort(byReleaseDateDesc).map((mentor) => realMentorToMock(mentor));
  const cards = watching.entries.map(realContinueWatchingToMock);
  // Made from all the cards, not from the six that the row shows, so a course further down can
  // still be resumed from its mentor's card.
  const resume = coursesToResume(cards);

  const play = useStable((mentor: MentorCardModel) => {
    // The play button goes straight on with a begun course; otherwise it opens the mentor, as a
    // press on the card does. A mentor without an authorId cannot be matched to a begun course.
    const begun = mentor.authorId && resume.get(mentor.authorId);
    if (begun) onPlay(begun);
    else onSelectMentor(mentor);
  });
  // Spread into the cards of both mentor rails, so that a mentor acts alike in each. If the begun
  // course's realLessonNumber is 4, `resume` is true and `resumeLesson` is 4; with nothing begun
  // they are false and undefined.
  const cardOf = (mentor: MentorCardModel) => {
    const begun = mentor.authorId ? resume.get(mentor.authorId) : undefined;
    return {
      mentor,
      onPress: onSelectMentor,
      onPressPlay: play,
      resume: !!begun,
      resumeLesson: begun?.realLessonNumber,
    };
  };

  const readings = [directory, watching, boards];
  const isBare = !mentors.length && !cards.length && !boards.groups.length;
  // The whole page says that it failed only if nothing came at all. As long as something is still being read, it waits.
  const isWaiting = isBare && directory.hasFailed && readings.some((reading) => reading.isLoading);
  // The begun courses need not have failed too. If the boards came back empty without a failure,
  // the page goes on and reports the directory's failure in the place of the mentors. The retry
  // here starts all three readings again.
  if (isBare && directory.hasFailed && boards.hasFailed && !isWaiting)
    return (
      <LoadState
        isLoading={false}
        hasFailed
        retry={() => readings.forEach((reading) => reading.retry())}
        what="the mentors"
      />
    );

  // A reload with mentors already there keeps them on screen. If the directory has failed while
  // the boards are still loading, the skeletons stay up until it is clear whether the page has
  // anything to show.
  const isLoading = (directory.isLoading && !mentors.length) || isWaiting;
  // The category as key mounts a new rail for each choice, so a place scrolled to in one category
  // is not carried into the next. The trending heading comes early, over a skeleton, while the
  // counting runs; ranks are place + 1 because places start at 0.
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={aboveTabs} contentContainerStyle={styles.page}>
      {isLoading ? (
        <>
          <MentorChipsSkeleton />
          <MentorRailSkeleton paddingBottom={12} />
          <MentorRowHeadSkeleton titleWidth={170} />
          <MentorRailSkeleton />
        </>
      ) : (
        <>
          <View style={styles.chips}>
            <FilterChips
              chips={chips}
              selected={categoryId}
              onSelect={onSelectCategory}
              inset={20}
              gap={10}
              radius={12}
            />
          </View>
          {directory.hasFailed ? (
            <LoadState {...directory} what="the mentors" />
          ) : shown.length ? (
            <MentorRail
              key={categoryId}
              label="Mentors"
              data={shown}
              keyOf={keyOfMentor}
              render={(mentor) => <MentorHeroCard {...cardOf(mentor)} />}
            />
          ) : (
            <EmptyRowMessage
              width={width}
              message={mentors.length ? 'No mentors in this category yet.' : 'No mentors available yet.'}
            />
          )}
        </>
      )}
      {(trending.length > 0 || directory.isCounting) && (
        <>
          <RowHead title="Trending right now" />
          {trending.length > 0 ? (
            <MentorRail
              label="Trending right now"
              data={trending}
              keyOf={keyOfMentor}
              render={(mentor, place) => <MentorTrendCard {...cardOf(mentor)} rank={place + 1} />}
            />
          ) : (
            <MentorRailSkeleton paddingVertical={0} />
          )}
        </>
      )}
      {mentors.length > 0 && (
        <View style={styles.seeAll}>
          <SeeAllMentorsCard mentors={byRelease} onPress={props.onPressAllMentors} />
        </View>
      )}
      <ContinueWatchingRow {...watching} cards={cards} onPress={onPlay} />
      <RowHead title="Your board of advisers">
        {boards.groups.length > 0 && (
          <Pressable role="button" aria-label="All boards" hitSlop={8} onPress={props.onPressAllBoards}>
            <Text style={styles.all}>All ›</Text>
          </Pressable>
        )}
      </RowHead>
      {boards.groups.length > 0 ? (
        <MentorRail
          label="Your board of advisers"
          data={boards.groups}
          keyOf={({ id }) => id}
          render={(group) => <MentorBoardCard group={group} onPress={props.onSelectBoard} />}
        />
      ) : (
        <LoadState
          {...boards}
          what="your board of advisers"
          emptyText="No boards of advisers available yet."
          skeleton={<MentorRailSkeleton paddingVertical={0} />}
        />
      )}
    </ScrollView>
  );
}

/**
 * The bottom padding lets the last row scroll clear of the end of the page.
 */
const useStyles = themed(({ palette }) => ({
  page: { paddingBottom: TAB_PAGE_END },
  chips: { paddingTop: 6, paddingBottom: 20 },
  seeAll: { paddingTop: 22 },
  all: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: palette.profileAllText },
}));
