import { getContentGroupStats, getMentorBoards } from '@/api/catalogueStats';
import type { MentorBoard } from '@/api/catalogueStats/types';
import { createShared } from '@/hooks/createShared';
import { isProjectError } from '@/utils/errors';

/** `memberCounts` is by board id, and comes later than the boards. */
type Boards = { boards: MentorBoard[]; memberCounts: Record<string, number> };

const ALL = 'all';

/** The lessons of all courses of a board, each once. */
export const boardLessonIds = (board: Pick<MentorBoard, 'members'>) => [
  ...new Set(board.members.flatMap(({ courseItemIds }) => courseItemIds)),
];

async function countMembers(board: MentorBoard) {
  const lessonIds = boardLessonIds(board);
  const { memberCount } = lessonIds.length ? await getContentGroupStats(lessonIds) : {};
  if (memberCount === undefined) return undefined;
  return (held: Boards): Boards => ({
    ...held,
    memberCounts: { ...held.memberCounts, [board.id]: memberCount },
  });
}

const mentorBoards = createShared<Boards>({
  async read() {
    const boards = await getMentorBoards.orError();
    if (isProjectError(boards)) return boards;
    return { data: { boards, memberCounts: {} }, later: boards.map(countMembers) };
  },
  isEmpty: ({ boards }) => !boards.length,
  carry: ({ boards }, { memberCounts }) => ({ boards, memberCounts }),
});

export function useRealMentorBoards() {
  const { data, isLoading, hasFailed, retry } = mentorBoards.useShared(ALL);
  const { boards, memberCounts } = data ?? { boards: [], memberCounts: {} };
  return { boards, memberCounts, isLoading, hasRealData: boards.length > 0, hasFailed, retry };
}
