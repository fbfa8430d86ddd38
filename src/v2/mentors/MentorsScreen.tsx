/*
 * Decides which page of the mentors tab is in front, and holds the state that outlives the pages.
 * Four pieces of state open a page, in this order of precedence: mentor, board, list, search text;
 * with none set, the home page shows. The returns and `back` follow the same order, so closing one
 * page reveals what lay beneath. The pages report through one set of handlers, which either change
 * that state or pass a lesson to the player callbacks.
 */
import { use, useState } from 'react';
import { View } from 'react-native';

import { getLessonById } from '@/api/lessons';
import { ProfileContext } from '@/contexts/ProfileContext';
import type { MentorCardModel } from '@/contexts/ShellContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useSystemBack } from '@/device/back';
import { HeardTitle } from '@/device/text/HeardTitle';
import { useStableHandlers } from '@/hooks/useStableHandlers';
import { useWhileHere } from '@/hooks/useWhileHere';
import { realBoardToMockGroup } from '@/v2/catalogue/realMentorAdapters';
import type { BoardGroupModel, ContinueWatchingCardModel } from '@/v2/catalogue/types';
import { useRealContinueWatching } from '@/v2/catalogue/useRealContinueWatching';
import { useRealMentorBoards } from '@/v2/catalogue/useRealMentorBoards';
import CourseDetailScreen from '@/v2/course/CourseDetailScreen';
import { useTabGround } from '@/v2/theme/tabGround';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { AllMentorsScreen } from './AllMentorsScreen';
import { AllBoardsScreen } from './board/AllBoardsScreen';
import { BoardDetailScreen } from './board/BoardDetailScreen';
import { NEW_FOR_YOU } from './mentorLists';
import { MentorsHome } from './MentorsHome';
import { MentorsTopBar } from './MentorsTopBar';
import { MentorSearchResults } from './search/MentorSearchResults';
import type { MentorsScreenProps } from './types';

type List = 'boards' | 'mentors';

/** Mentors, their courses and the boards that they form, each on a page of its own over the tab's. */
export default function MentorsScreen({
  onToast,
  onPlayExpertVideo,
  onPlayRealLesson,
  onPressAvatar,
  isCovered,
}: MentorsScreenProps) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { currentProfile } = use(ProfileContext);
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { boards, memberCounts, ...boardsLoad } = useRealMentorBoards();
  // Read here, because `MentorsHome` is removed while another page is open: on the way back its cards say "Resume" at
  // once.
  const watching = useRealContinueWatching({ kind: 'mentor', limit: 0, includeCompleted: true });
  // Held here because a search or another page unmounts MentorsHome; the chosen category is still
  // there on the return.
  const [categoryId, setCategoryId] = useState(NEW_FOR_YOU.id);
  const [query, setQuery] = useState('');
  const [mentor, setMentor] = useState<MentorCardModel>();
  const [boardId, setBoardId] = useState<string>();
  const [list, setList] = useState<List>();

  const groups = boards.map((board) =>
    realBoardToMockGroup(board, currentProfile?.finishedLessons ?? [], memberCounts[board.id]),
  );
  // Only the id is state. The group is looked up again on each render, so an open board shows the
  // current progress and member counts.
  const board = groups.find(({ id }) => id === boardId);
  // A query of spaces alone is no search and leaves the home page in place.
  const isSearching = !!query.trim();

  useTabGround(mentor && palette.courseSheetBg);
  // The argument stands for the page in front and changes with it. During a search it stays true
  // whatever the letters, so typing on does not count as a change of page.
  const whileHere = useWhileHere(mentor ?? board?.id ?? list ?? isSearching);

  /** What lies on top closes first. */
  function back() {
    if (mentor) setMentor(undefined);
    else if (board) setBoardId(undefined);
    else if (list) setList(undefined);
    else setQuery('');
  }
  // The condition is true just when `back` has something to close.
  useSystemBack(back, !!mentor || !!board || !!list || isSearching);

  const handlers = useStableHandlers({
    selectMentor(selected: MentorCardModel) {
      // The list closes, but the board and the query stay. So back from a course leads to the
      // board or the search that it was opened from, while a course opened from the list leads to
      // the page beneath the list.
      setList(undefined);
      setMentor(selected);
    },
    selectBoard({ id }: BoardGroupModel) {
      setList(undefined);
      setBoardId(id);
    },
    playBoardLesson: (contentGroupId: string, lessonId: string) =>
      whileHere(getLessonById(lessonId, fetchAndUpdateSignedUrls), (lesson) => {
        if (lesson) onPlayRealLesson(contentGroupId, lessonId, lesson);
        else onToast("Couldn't load this lesson. Please try again.");
      }),
    playContinued({ realContentGroupId, realLessonId, realLesson }: ContinueWatchingCardModel) {
      // A card that already carries its lesson plays without another read. `handlers` can be named
      // inside its own definition because this runs only on a press, after the assignment.
      if (realLesson) onPlayRealLesson(realContentGroupId, realLessonId, realLesson);
      else void handlers.playBoardLesson(realContentGroupId, realLessonId);
    },
  });

  // The key gives each mentor a fresh course screen, with no state left from the one before. A
  // lesson goes out under the content group of its context, or under the mentor's authorId if it
  // came without one.
  if (mentor)
    return (
      <CourseDetailScreen
        key={mentor.authorId ?? mentor.yt}
        mentor={mentor}
        onBack={back}
        onToast={onToast}
        onPlayLesson={() => onPlayExpertVideo(mentor.yt)}
        onPlayRealLesson={(lesson, context) =>
          onPlayRealLesson(context?.contentGroup.id ?? mentor.authorId ?? '', lesson.id, lesson, context)
        }
      />
    );
  if (board)
    return (
      <BoardDetailScreen
        group={board}
        onBack={back}
        onPlayMentor={handlers.selectMentor}
        onOpenCourse={handlers.selectMentor}
        onPlayRealLesson={handlers.playBoardLesson}
        onToast={onToast}
        isCovered={isCovered}
      />
    );
  if (list === 'boards')
    return <AllBoardsScreen extraGroups={groups} onBack={back} onSelectGroup={handlers.selectBoard} />;
  if (list === 'mentors') return <AllMentorsScreen onBack={back} onSelectMentor={handlers.selectMentor} />;

  // The top bar stays mounted while the results replace the home page, so the search field is not
  // rebuilt when the first letter is typed.
  return (
    <View style={styles.page}>
      <HeardTitle>Mentors</HeardTitle>
      <MentorsTopBar query={query} onChangeQuery={setQuery} onPressAvatar={onPressAvatar} />
      {isSearching ? (
        <MentorSearchResults
          query={query}
          onSelectMentor={handlers.selectMentor}
          onPlayLesson={handlers.playBoardLesson}
        />
      ) : (
        <MentorsHome
          categoryId={categoryId}
          onSelectCategory={setCategoryId}
          boards={{ ...boardsLoad, groups }}
          watching={watching}
          onSelectMentor={handlers.selectMentor}
          onSelectBoard={handlers.selectBoard}
          onPlay={handlers.playContinued}
          onPressAllMentors={() => setList('mentors')}
          onPressAllBoards={() => setList('boards')}
          isCovered={isCovered}
        />
      )}
    </View>
  );
}

const useStyles = themed(({ palette }) => ({ page: { flex: 1, backgroundColor: palette.mentorsBg } }));
