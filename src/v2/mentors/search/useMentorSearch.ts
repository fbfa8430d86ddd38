import { useEffect, useState } from 'react';

import { searchMentorContent, type MentorSearchResult } from '@/api/search/mentorContent';
import { useRealMentorDirectory, type Mentor } from '@/v2/catalogue/mentorDirectory';
import { realMentorToMock } from '@/v2/catalogue/realMentorAdapters';

/** The typing has to settle before the backend is asked. */
const ASK_AFTER_MS = 300;
const MOST_COURSES = 8;
const MOST_SESSIONS = 10;

export const mentorSearchText = (mentor: Mentor) =>
  [mentor.name, mentor.bio, mentor.courseTitle, mentor.courseDescription, ...mentor.courseBulletPoints]
    .filter(Boolean)
    .join(' ')
    .toLowerCase();

/** Every word has to occur, wherever. */
function matchingMentors(term: string, mentors: readonly Mentor[]) {
  const words = term.split(/\s+/).filter(Boolean);
  return mentors.filter((mentor) => {
    const text = mentorSearchText(mentor);
    return words.every((word) => text.includes(word));
  });
}

/** What the backend knows of a term; nothing until it has answered, and when it failed. */
function useBackendAnswer(term: string) {
  const [answer, setAnswer] = useState<{ term: string; result?: MentorSearchResult }>();
  useEffect(() => {
    let isWanted = true;
    const timer = setTimeout(async () => {
      const result = await searchMentorContent(term);
      if (isWanted) setAnswer({ term, result });
    }, ASK_AFTER_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [term]);
  return answer?.term === term ? answer.result : undefined;
}

/**
 * Matches of the directory at once, and those of the backend as soon as it has answered. `query` is what was typed;
 * case and outer blanks make no difference.
 */
export function useMentorSearch(query: string) {
  const term = query.trim().toLowerCase();
  const directory = useRealMentorDirectory();
  const answer = useBackendAnswer(term);

  const byAuthor = new Map(directory.mentors.map((mentor) => [mentor.authorId, mentor]));
  const found = answer
    ? answer.mentorAuthorIds.flatMap((authorId) => byAuthor.get(authorId) ?? [])
    : matchingMentors(term, directory.mentors);
  const withMentor = <Hit extends { authorId: string }>(hits: readonly Hit[] = []) =>
    hits.flatMap((hit) => {
      const mentor = byAuthor.get(hit.authorId);
      return mentor ? [{ ...hit, mentor: realMentorToMock(mentor) }] : [];
    });

  return {
    directory,
    mentors: found.map((mentor) => realMentorToMock(mentor)),
    courses: withMentor(answer?.courses).slice(0, MOST_COURSES),
    sessions: withMentor(answer?.lessons.filter((lesson) => !lesson.isQuestionAndAnswer)).slice(
      0,
      MOST_SESSIONS,
    ),
  };
}
