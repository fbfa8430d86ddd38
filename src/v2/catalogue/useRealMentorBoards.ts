/*
 * Reads the mentor boards through one shared reader and gives them to the screen with their member
 * counts. The boards are returned first; `countMembers` then writes each count into the reader's
 * value through `change`.
 */
import { change, held } from '@/api/answers';
import { getContentGroupStats, getMentorBoards } from '@/api/catalogueStats';
import type { MentorBoard } from '@/api/catalogueStats/types';
import { reader } from '@/api/reader';
import { useLoad } from '@/hooks/useLoad';
import { isProjectError, type ProjectError } from '@/utils/errors';

/** `memberCounts` is by board id, and comes later than the boards. */
type Boards = { boards: MentorBoard[]; memberCounts: Record<string, number> };

/** The lessons of all courses of a board, each once. */
export const boardLessonIds = (board: Pick<MentorBoard, 'members'>) => [
  ...new Set(board.members.flatMap(({ courseItemIds }) => courseItemIds)),
];

async function countMembers(board: MentorBoard) {
  const lessonIds = boardLessonIds(board);
  const { memberCount } = lessonIds.length ? await getContentGroupStats(lessonIds) : {};
  // A count of 0 is still written; only a missing one leaves the board without an entry.
  if (memberCount === undefined) return;
  // Starts from the value at that moment, because the counts arrive in any order and must not
  // overwrite each other.
  change(getBoards, [], ({ boards, memberCounts }) => ({
    boards,
    memberCounts: { ...memberCounts, [board.id]: memberCount },
  }));
}

const getBoards = reader(
  '[MENTORS] The boards failed',
  undefined,
  async (): Promise<Boards | ProjectError> => {
    const boards = await getMentorBoards.orError();
    if (isProjectError(boards)) return boards;
    // Not awaited, so the boards don't wait for their counts.
    void Promise.all(boards.map(countMembers));
    // Counts from an earlier read stay until new ones replace them.
    return { boards, memberCounts: held(getBoards)?.memberCounts ?? {} };
  },
  { isWhole: ({ boards }) => boards.length > 0 },
);

export function useRealMentorBoards() {
  const { data, state, retry } = useLoad('all', getBoards);
  const { boards, memberCounts } = data ?? { boards: [], memberCounts: {} };
  return {
    boards,
    memberCounts,
    isLoading: state === 'loading',
    hasRealData: boards.length > 0,
    hasFailed: state === 'failed',
    retry,
  };
}
