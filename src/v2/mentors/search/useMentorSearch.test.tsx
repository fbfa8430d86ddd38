/*
 * Runs the search hook against a directory of two mentors and a mocked backend, on fake timers.
 * The tests follow a term from the immediate local matches, through the typing delay, to the
 * answer that replaces them. They also check that an answer never shows for another term and that
 * hits without a known mentor are dropped.
 */
import { act, renderHook } from '@testing-library/react-native';

import { searchMentorContent, type MentorSearchResult } from '@/api/search/mentorContent';
import type { Mentor } from '@/v2/catalogue/mentorDirectory';
import { useMentorSearch } from './useMentorSearch';

jest.mock('@/api/search/mentorContent', () => ({ searchMentorContent: jest.fn() }));
// Jest lifts this call above the constants. `mockMentors` is read only when the hook runs, by
// which time it has its value.
jest.mock('@/v2/catalogue/mentorDirectory', () => ({
  useRealMentorDirectory: () => ({ mentors: mockMentors, isLoading: false, hasFailed: false }),
}));

const mentor = (name: string, courseTitle: string, point: string): Mentor => ({
  authorId: name,
  name,
  bio: '',
  imageUrl: '',
  courseTitle,
  courseBulletPoints: [point],
});
const mockMentors = [mentor('Ada', 'Clear Offers', 'Name a price'), mentor('Maya', 'Calm', 'Breathe')];
const search = jest.mocked(searchMentorContent);
const found = (result: Partial<MentorSearchResult>) => ({
  mentorAuthorIds: [],
  courses: [],
  lessons: [],
  ...result,
});
const lesson = (id: string, authorId: string, isQuestionAndAnswer = false) => ({
  id,
  title: id,
  authorId,
  courseId: 'c',
  courseTitle: 'C',
  isQuestionAndAnswer,
});

beforeEach(() => {
  jest.useFakeTimers();
  // The reset also drops one-time answers that a test left unused. The default of undefined stands
  // for a backend without an answer, so local matches remain.
  search.mockReset().mockResolvedValue(undefined);
});
afterEach(() => jest.useRealTimers());

const type = (query: string) =>
  renderHook((typed: string) => useMentorSearch(typed), { initialProps: query });
/**
 * Matches the hook's delay of 300 ms. The async variant also lets the promise of the request
 * resolve before the test goes on.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(300));

// Ada's text is "ada clear offers name a price". Both words of 'ada price' occur in it, though
// apart, while 'adaclear' fails on the blank between the fields. The 'e' is in Ada's "clear" and
// Maya's "breathe".
test.each([
  ['ada price', ['Ada']],
  ['OFFERS', ['Ada']],
  ['adaclear', []],
  ['e', ['Ada', 'Maya']],
])('without the backend, "%s" finds %j', async (query, names) => {
  const { result } = type(query);
  expect(result.current.mentors.map(({ name }) => name)).toEqual(names);
  await settle();
  expect(result.current.mentors.map(({ name }) => name)).toEqual(names);
});

test('the backend is asked once for what is typed, and its answer shows only for that', async () => {
  let answer = (_: MentorSearchResult) => {};
  search.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const { result, rerender } = type('of');
  // Comes before the 300 ms are over, so the timer for 'of' is cleared and that term is never
  // asked.
  rerender('off');
  await settle();
  // Trimmed and lowercased this is still 'off', so the effect doesn't run again.
  rerender(' OFF ');
  await settle();
  expect(search.mock.calls).toEqual([['off']]);

  // The request for 'off' is still open. Its late answer names Maya but is discarded, and 'offer'
  // matches Ada locally.
  rerender('offer');
  await act(async () => answer(found({ mentorAuthorIds: ['Maya'] })));
  expect(result.current.mentors.map(({ name }) => name)).toEqual(['Ada']);

  search.mockResolvedValueOnce(found({ mentorAuthorIds: ['Maya'] }));
  await settle();
  expect(result.current.mentors.map(({ name }) => name)).toEqual(['Maya']);
  // The held answer belongs to 'offer', so one more letter brings the local matches back at once.
  rerender('offers');
  expect(result.current.mentors.map(({ name }) => name)).toEqual(['Ada']);
});

test('hits of unknown mentors, and questions, stay away', async () => {
  search.mockResolvedValue(
    found({
      mentorAuthorIds: ['Nobody', 'Maya'],
      courses: [{ id: 'x', authorId: 'Nobody', title: 'X' }],
      lessons: [lesson('a', 'Ada'), lesson('b', 'Ada', true), lesson('c', 'Nobody')],
    }),
  );
  // Locally 'offers' would find Ada; that only Maya is left shows that the answer replaces the
  // local matches instead of adding to them.
  const { result } = type('offers');
  await settle();
  expect(result.current.mentors.map(({ name }) => name)).toEqual(['Maya']);
  expect(result.current.courses).toEqual([]);
  expect(result.current.sessions.map(({ id }) => id)).toEqual(['a']);
});
