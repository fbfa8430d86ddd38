/*
 * Works out where a person stands on a board and what a press there should open. boardProgress
 * gets the members, finds the first whose course is still open, and derives the steps, the next
 * lesson and the course from that one place. mentorOfMember and seedMentor lead from a member back
 * to a mentor, either among the samples or through an adapter.
 */
import type { MentorCardModel } from '@/contexts/ShellContext';
import {
  boardMembers,
  courseTotalRuntime,
  memberLessonCount,
  type BoardMember,
} from '@/v2/catalogue/mentorLookups';
import { MENTORS } from '@/v2/samples/mentorSeeds';
import { realBoardMemberToMock } from '@/v2/catalogue/realMentorAdapters';
import type { BoardGroupModel } from '@/v2/catalogue/types';

export type StepState = 'done' | 'current' | 'upcoming' | 'gold';

type Board = Pick<BoardGroupModel, 'done'> & Parameters<typeof boardMembers>[0];

const seedMentor = ({ yt }: BoardMember) => (yt ? MENTORS.find((mentor) => mentor.yt === yt) : undefined);

/** The mentor whose course a press on the member opens. */
export function mentorOfMember(member: BoardMember): MentorCardModel | undefined {
  return member.yt ? seedMentor(member) : realBoardMemberToMock(member);
}

/**
 * An empty why is kept as it is; the sample's caption steps in for null or undefined.
 */
export const memberPitch = (member: BoardMember) => member.why ?? seedMentor(member)?.caption ?? '';

export function memberRuntime({ yt, realAuthorId }: BoardMember) {
  if (yt) return courseTotalRuntime(yt);
  // Undefined means that a real author's runtime isn't known here, while the dash stands for a
  // member with no course at all.
  return realAuthorId ? undefined : '—';
}

/** How far the member has come on a board's path, and where it goes on. */
export function boardProgress(board: Board) {
  const { done = 0 } = board;
  const members = boardMembers(board);
  const lessonCounts = members.map(memberLessonCount);
  const total = lessonCounts.reduce((sum, count) => sum + count, 0);
  const last = Math.max(0, members.length - 1);

  // One numeric finishedCount is enough to go by the members' counts, and then a missing one is 0.
  // Otherwise done is spent along the path: with courses of 3, 3 and 3 lessons and done 4, passed
  // is 3, then 6, so the second member is open. That sum relies on findIndex going in order and
  // stopping at the first match.
  const isCounted = members.some(({ finishedCount }) => typeof finishedCount === 'number');
  let passed = 0;
  const open = members.findIndex(({ finishedCount = 0 }, place) => {
    if (isCounted) return finishedCount < lessonCounts[place];
    passed += lessonCounts[place];
    return passed > done;
  });
  // With nothing open the last member stays current, so a finished board still has a place to go
  // on from.
  const current = open < 0 ? last : open;

  // This asks for numeric counts, so a board that has just a total is not complete here, however
  // large done is.
  const isComplete =
    members.length > 0 &&
    members.every(
      ({ finishedCount }, place) =>
        typeof finishedCount === 'number' && lessonCounts[place] > 0 && finishedCount >= lessonCounts[place],
    );

  // Undefined on an empty board; the lines below allow for that.
  const next: BoardMember | undefined = members[current];
  const lessonTarget =
    next?.nextLessonId && next.courseContentGroupId
      ? { lessonId: next.nextLessonId, contentGroupId: next.courseContentGroupId }
      : undefined;
  const hasCourse = ({ realAuthorId, yt }: BoardMember) => !!realAuthorId || !!yt;
  // If the current member has no course, the first one that has a course takes its place.
  const courseMember = next && hasCourse(next) ? next : members.find(hasCourse);

  return {
    members,
    lessonCounts,
    total,
    isComplete,
    fraction: total > 0 ? Math.min(1, done / total) : 0,
    lessonTarget,
    courseTarget: courseMember && mentorOfMember(courseMember),
    // Gold marks the last place while it is still ahead. Once reached, it is current like any
    // other.
    stateOf(place: number): StepState {
      if (place < current) return 'done';
      if (place === current) return 'current';
      return place === last ? 'gold' : 'upcoming';
    },
  };
}

const SHOWN_NAMES = 3;

/** "A, B, C", and the rest apart from them. */
export function memberNames(members: readonly BoardMember[]) {
  const names = members.map(({ name }) => name);
  return {
    first: names.slice(0, SHOWN_NAMES).join(', '),
    others: names.length > SHOWN_NAMES ? ` + ${names.slice(SHOWN_NAMES).join(', ')}` : '',
  };
}
