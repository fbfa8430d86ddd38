/*
 * Runs the survey hook through its order of statements, its refusal of a seven and its
 * encouragements. A helper sets up a survey with chosen gaps, and the tests read the hook's state
 * after each act.
 */
import { act, renderHook } from '@testing-library/react-native';

import { DIAG_Q } from '@/v2/lib/diagnostic/statements';
import { useSurvey } from './useSurvey';

/** All answered but those at the given places. */
const open = (...places: number[]) => {
  // The eights count as answers already given, so a test reaches a late stage of the survey at
  // once.
  const answers = DIAG_Q.map((_, index) => (places.includes(index) ? null : 8));
  const onChange = jest.fn();
  const { result } = renderHook(() => useSurvey(answers, onChange));
  const answer = (index: number, value = 8) => act(() => result.current.answer(index, value));
  // survey is a function because result.current is replaced on each render; a value read earlier
  // would be stale.
  return { answer, onChange, survey: () => result.current };
};

// After 30 the next gap is 49; after 49 none follows, so the search wraps to 3. Scores appear only
// with the last gap filled.
it('goes on with the next open statement, from the top again after the last', () => {
  const { survey, answer } = open(3, 49);
  expect(survey().active).toBe(3);
  act(() => survey().jumpTo(30));
  answer(30);
  expect(survey().active).toBe(49);
  answer(49);
  expect(survey()).toMatchObject({ active: 3, scores: undefined });
  answer(3);
  expect(survey().scores).toMatchObject({ financial: 0.8 });
});

// The count stays at 49 and onChange isn't called, so the seven leaves no trace.
it('refuses a seven for a while, also on the last open statement', () => {
  jest.useFakeTimers();
  const { survey, answer, onChange } = open(49);
  answer(49, 7);
  expect(survey()).toMatchObject({ refusedAt: 49, answered: 49, scores: undefined });
  act(() => jest.advanceTimersByTime(3400));
  expect(survey().refusedAt).toBeUndefined();
  expect(onChange).not.toHaveBeenCalled();
  jest.useRealTimers();
});

// Places 0 to 8 are filled, so answering 9 makes ten. Changing place 2 keeps the count at ten, and
// only a new at tells the repeated message from the first.
it('encourages at ten answers, anew when one of them is changed, and not at eleven', () => {
  const { survey, answer } = open(...[...DIAG_Q.keys()].slice(9));
  answer(9);
  const first = survey().message;
  expect(first?.text).toMatch('first pillar');
  answer(2, 9);
  expect(survey().message).toMatchObject({ text: first?.text });
  expect(survey().message?.at).not.toBe(first?.at);
  answer(10);
  expect(survey().message).toBeUndefined();
});
