/*
 * Checks the lookups that give the sample mentors their courses, lessons and boards, and the
 * wording of running times. The expected numbers belong to the sample data, so a change to the
 * seeds can fail these tests with the code untouched.
 */
import { COURSE_LEARN, COURSE_META, MENTOR_GROUPS, MENTORS } from '@/v2/samples/mentorSeeds';
import { formatRuntime } from './formatRuntime';
import * as lookups from './mentorLookups';

const [financial] = MENTORS;
const emotional = MENTORS.find(({ yt }) => COURSE_META[yt]?.pillar === 'Emotional')!;

test('addresses of pictures pass, video ids become the address of a still', () => {
  expect(lookups.youtubeThumbUrl('https://a.test/b.png')).toBe('https://a.test/b.png');
  expect(lookups.youtubeThumbUrl('abc')).toMatch(/\/vi\/abc\/maxresdefault\.jpg$/);
});

// The trailer counts as a lesson and comes first, and the third entry is the current one. An id
// without sample data still gets a list of 15, under the plain title 'Course'.
test.each([
  [financial.yt, 15, '2h 30m', `Trailer · ${COURSE_META[financial.yt]!.title}`],
  [emotional.yt, 11, '1h 51m', `Trailer · ${COURSE_META[emotional.yt]!.title}`],
  ['unknown', 15, '2h 30m', 'Trailer · Course'],
])('the sample course %s has %i lessons in %s', (yt, count, runtime, first) => {
  const lessons = lookups.courseLessons(yt);
  expect(lessons).toHaveLength(count);
  expect(lessons[0].title).toBe(first);
  expect(lessons.findIndex(({ current }) => current)).toBe(2);
  expect(lookups.courseTotalRuntime(yt)).toBe(runtime);
});

test('every sample mentor has a course, and every board its members', () => {
  for (const { yt } of MENTORS)
    expect([COURSE_META[yt], COURSE_LEARN[yt]?.length]).toEqual([expect.anything(), 3]);
  expect(MENTOR_GROUPS.map((group) => lookups.boardMembers(group).length)).toEqual([3, 4, 2, 4]);
  // An empty roster is still a roster: it wins over the indexes. An index beyond the mentors is
  // skipped.
  expect(lookups.boardMembers({ roster: [], expertIndexes: [0] })).toEqual([]);
  expect(lookups.boardMembers({ expertIndexes: [99] })).toEqual([]);
});

// Empty texts and a count of 0 are kept as given; the fallbacks, such as the name for the title
// and 6 lessons, are for absent fields. For the ring it is the other way round: the colour found
// through `yt` beats the member's own '#000'.
test("a member's own fields win, but for the ring of a sample member", () => {
  const real = { name: 'Ada', course: '', out: '', lessonCount: 0 };
  expect(lookups.memberCourseTitle(real)).toBe('');
  expect(lookups.memberOutcome(real)).toBe('');
  expect(lookups.memberLessonCount(real)).toBe(0);
  expect(lookups.memberRing(real)).toBe('#1FA2F0');
  expect(lookups.memberAvatarUri(real)).toBeUndefined();
  expect(lookups.memberLessonCount({ name: 'Ada' })).toBe(6);
  expect(lookups.memberCourseTitle({ name: 'Ada' })).toBe('Ada');
  expect(lookups.memberRing({ name: 'Ada', yt: emotional.yt, ring: '#000' })).toBe('#EF5350');
});

// Rounding comes before the split into units. 59.7 s would read 0:60 and becomes 1m; 3599 s rounds
// to 60 minutes and so reads 1h 0m.
test.each([
  [45, '0:45'],
  [59.7, '1m'],
  [90, '2m'],
  [3599, '1h 0m'],
  [3725, '1h 2m'],
  [7199, '2h 0m'],
])('%d seconds read %s', (seconds, text) => expect(formatRuntime(seconds)).toBe(text));
