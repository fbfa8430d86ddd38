import { use } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { parseLesson } from '@/api/lessons/parser';
import type { Lesson } from '@/api/lessons/types';
import { parseProfile } from '@/api/profile/parser';
import { updateLessonsPlaybackState } from '@/api/profile/playbackStates';
import type { Profile } from '@/api/profile/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { captureLog } from '@/utils/log';
import { ProfileProvider } from './ProfileProvider';

jest.mock('@/api/profile');
jest.mock('@/api/lessonScoring');
jest.mock('@/api/profile/playbackStates', () => ({
  ...jest.requireActual('@/api/profile/playbackStates'),
  updateLessonsPlaybackState: jest.fn(async () => undefined),
}));
jest.mock('@/services/firebase', () => ({ auth: () => ({ currentUser: { uid: 'nora', email: null } }) }));

const lesson = parseLesson({
  id: 'calm',
  title: 'Calm',
  createdAt: 1,
  updatedAt: 1,
  totalLength: 100,
  audioStreamPath: 'calm.mp3',
}) as Lesson;
const nora = parseProfile({ finishedLessons: [] }, 'nora') as Profile;

it('goes on recording a lesson that was saved while it plays', async () => {
  captureLog(() => {});
  const { result } = renderHook(() => use(ProfileContext), { wrapper: ProfileProvider });
  act(() => result.current.setCurrentProfile(nora));
  await act(async () => void (await result.current.initializePlaybackState(lesson)));
  await act(async () => void (await result.current.updateFavoritesList([])));
  await act(() => result.current.updatePlaybackState(lesson, 85, 100));

  expect(result.current.playbackStates.calm.progress).toBe(85);
  expect(result.current.weeklyReps?.count).toBe(1);
  expect(jest.mocked(updateLessonsPlaybackState).mock.lastCall?.[2]).toMatchObject({ progress: 85 });

  act(() => result.current.setCurrentProfile(undefined));
  expect(result.current).toMatchObject({ currentProfile: undefined, playbackStates: {}, weeklyReps: null });
});
