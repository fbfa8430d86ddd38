/*
 * Renders the hook with a pending request in the deep links context and checks what the member is
 * told or shown. The tests share one helper, which builds a fresh shell, lets the directory's
 * promise settle, and returns the messages followed by the names of the open places.
 */
import { act, renderHook } from '@testing-library/react-native';

import { DeepLinksContext, deepLinksDefaults, type ExpertMediaRequest } from '@/contexts/DeepLinksContext';
import { trackPlayerDefaults } from '@/contexts/TrackPlayerContext';
import { getMentorDirectory } from '@/v2/catalogue/mentorDirectory';
import { createShell } from './createShell';
import { useExpertLinks } from './useExpertLinks';
import type { Shell } from './useShell';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockDispatch = jest.fn();
let mockIsInFront = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => mockIsInFront, dispatch: mockDispatch }),
}));
jest.mock('@/v2/catalogue/mentorDirectory', () => ({ getMentorDirectory: jest.fn() }));

const ada = { authorId: 'ada', name: 'Ada Fenmoor' };

async function follow(request: ExpertMediaRequest, mentors?: object[]) {
  // An empty list still gives a directory, one without the mentor; `undefined` gives no directory
  // at all, as after a failed load.
  jest.mocked(getMentorDirectory).mockResolvedValue(mentors && ({ mentors } as never));
  const said: string[] = [];
  const shell = createShell(
    (text) => said.push(text),
    trackPlayerDefaults,
    () => {},
  );
  renderHook(() => useExpertLinks(shell as Shell), {
    wrapper: ({ children }) => (
      <DeepLinksContext value={{ ...deepLinksDefaults, pendingExpertMedia: request }}>
        {children}
      </DeepLinksContext>
    ),
  });
  // The directory answers through a promise, so the outcome exists only after this empty `act` has
  // let it settle.
  await act(async () => {});
  return [...said, ...shell.places.store.get().open.map(({ at }) => at)];
}

test.each([
  ['a mentor who is there', [ada], ['course']],
  ['one who is gone', [], ["That video isn't available anymore"]],
  ['one who could not be looked for', undefined, ["Couldn't load that video. Please try again."]],
])('a link to %s', async (_, mentors, outcome) => {
  expect(await follow({ authorId: 'ada', mediaId: 'short' }, mentors)).toEqual(outcome);
  const onNoMatch = jest.fn();
  await follow({ authorId: 'ada', onNoMatch }, mentors);
  expect(onNoMatch).toHaveBeenCalledTimes(mentors?.length ? 0 : 1);
});

test('what a link opens comes to the front', async () => {
  await follow({ authorId: 'ada' }, [ada]);
  expect(mockDispatch).not.toHaveBeenCalled();
  mockIsInFront = false;
  await follow({ authorId: 'ada' }, [ada]);
  // The count isn't cleared in between, so 1 means that only the second link, followed from behind
  // another screen, dispatched.
  expect(mockDispatch).toHaveBeenCalledTimes(1);
});
