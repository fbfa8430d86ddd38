/*
 * Checks what the hook makes of the playback state and the answer by rendering it inside a
 * `ProfileContext` that holds just the values in question. The table covers sessions judged by
 * their progress and the answer; the test after it covers one that counts as heard because the
 * profile lists it as finished.
 */
import { renderHook } from '@testing-library/react-native';

import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults, type PlaybackStates } from '@/contexts/ProfileContext';
import { useDailySessionState } from './useDailySessionState';

// Each row gives the name, progress and length in seconds, whether the poll is answered, and the
// expected result. 541 of 600 is a little over 90 percent and already counts as heard, with 59
// seconds left. 603 of 600 must stop at 100 percent and 0 seconds, not at -3. A length of 0 must
// give 0 percent and must not count as heard.
test.each([
  ['untouched', undefined, false, ['notStarted', 0, 0]],
  ['half heard', [300, 600], false, ['inProgress', 50, 300]],
  ['as good as heard', [541, 600], false, ['completedUnvoted', 90, 59]],
  ['voted on before its end', [300, 600], true, ['completedVoted', 50, 300]],
  ['played a little beyond its length', [603, 600], false, ['completedUnvoted', 100, 0]],
  ['of unknown length', [12, 0], false, ['inProgress', 0, 0]],
])('a session that is %s', (_, heard, isAnswered, [state, progressPercentage, secondsLeft]) => {
  const [progress, totalLength] = heard ?? [];
  // An untouched session has no entry at all, so this row also tests the hook's defaults of 0.
  const playbackStates = (heard ? { today: { progress, totalLength } } : {}) as PlaybackStates;
  const { result } = renderHook(() => useDailySessionState('today', isAnswered), {
    wrapper: ({ children }) => (
      <ProfileContext value={{ ...profileDefaults, playbackStates }}>{children}</ProfileContext>
    ),
  });
  expect(result.current).toEqual({ state, progressPercentage, secondsLeft });
});

test('a session that was heard stays heard while it is played again', () => {
  // 30 of 600 seconds would be `inProgress` by itself, so only `finishedLessons` can lead to the
  // expected state.
  const value = {
    ...profileDefaults,
    currentProfile: { finishedLessons: ['today'] } as Profile,
    playbackStates: { today: { progress: 30, totalLength: 600 } } as unknown as PlaybackStates,
  };
  const { result } = renderHook(() => useDailySessionState('today', false), {
    wrapper: ({ children }) => <ProfileContext value={value}>{children}</ProfileContext>,
  });
  expect(result.current.state).toBe('completedUnvoted');
});
