/*
 * Renders the real provider around a hook that reads its context, to check what only the joined
 * parts can show: the start-up profile, a refused write that arrives as an event, and playback
 * that goes on across a change of the profile. Profile reads and playback writes are mocked, while
 * the rest of the playback module stays real. The signed-in account is 'nora' throughout, so a
 * profile with another id counts as somebody else's.
 */
import { use, type PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { parseLesson } from '@/api/lessons/parser';
import type { Lesson } from '@/api/lessons/types';
import { getProfileByUserId } from '@/api/profile';
import { parseProfile } from '@/api/profile/parser';
import { updateLessonsPlaybackState } from '@/api/profile/playbackStates';
import type { Profile } from '@/api/profile/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { Failure } from '@/services/failure';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import { captureLog } from '@/utils/log';
import { ProfileProvider } from './ProfileProvider';

jest.mock('@/api/profile');
jest.mock('@/api/lessonScoring');
// Only the write is replaced. The other functions stay real, so the progress checked below is
// truly worked out.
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
/**
 * The list is given, though empty, because a profile without one makes createProfile write one.
 */
const nora = parseProfile({ finishedLessons: [] }, 'nora') as Profile;

const open = (initialUser?: Profile) =>
  renderHook(() => use(ProfileContext), {
    wrapper: ({ children }: PropsWithChildren) => (
      <ProfileProvider initialUser={initialUser}>{children}</ProfileProvider>
    ),
  });

beforeAll(() => captureLog(() => {}));

it('shows the profile that start-up has read, unless somebody else is signed in', () => {
  // `toBe` holds because the start-up profile goes into the store as the very same object.
  expect(open(nora).result.current.currentProfile).toBe(nora);
  expect(open({ ...nora, id: 'iris' }).result.current.currentProfile).toBeUndefined();
});

it('shows what is stored once a change is refused that had waited for a connection', async () => {
  const { result } = open({ ...nora, savedItems: ['waited'] });
  jest.mocked(getProfileByUserId).mockResolvedValue({ ...nora, savedItems: ['stored'] });
  const write = { kind: 'update', path: 'profiles/nora', fields: {} } as const;
  // The event carries no `isAwaited`, and its path is that of the shown profile. Both are needed
  // for the provider to read again.
  await act(async () => WRITE_REFUSED_EVENT.emit({ write, failure: new Failure('refused', 'no') }));
  expect(result.current.currentProfile?.savedItems).toEqual(['stored']);
});

it('goes on recording a lesson that was saved while it plays', async () => {
  const { result } = open();
  act(() => result.current.setCurrentProfile(nora));
  await act(async () => void (await result.current.initializePlaybackState(lesson)));
  // Saving replaces the profile object and sets the playback states from it anew, in the middle of
  // the lesson. The progress that follows must still find its state.
  await act(async () => void (await result.current.updateFavoritesList([])));
  await act(() => result.current.updatePlaybackState(lesson, 85, 100));

  expect(result.current.playbackStates.calm.progress).toBe(85);
  expect(result.current.weeklyReps?.count).toBe(1);
  expect(jest.mocked(updateLessonsPlaybackState).mock.lastCall?.[2]).toMatchObject({ progress: 85 });

  // Signing out has to empty all three, or the next member would see the former one's progress.
  act(() => result.current.setCurrentProfile(undefined));
  expect(result.current).toMatchObject({ currentProfile: undefined, playbackStates: {}, weeklyReps: null });
});
