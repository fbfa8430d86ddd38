/*
 * Renders the download button with hand-made download and network contexts, mocks navigation and
 * alerts, and presses the button by its label. Each case overrides just the context values that
 * lead to the state it needs and leaves the rest at their defaults. What counts as the result is
 * the alert shown, the context function called or the screen opened.
 */
import type { PropsWithChildren } from 'react';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { DownloadContentContext, downloadContentDefaults } from '@/contexts/DownloadContentContext';
import { NetworkConnectionContext } from '@/contexts/NetworkConnectionContext';
import { showAlert } from '@/device/dialogs';
import { DownloadFace } from './DownloadFace';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use an outer variable only if the
 * name starts with `mock`. The value is read when `useNavigation` is called, after this line has
 * run.
 */
const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ navigate: mockNavigate }) }));
jest.mock('@/device/dialogs', () => ({ showAlert: jest.fn() }));

const lesson = { id: 'l', title: 'Who Is It For' } as Lesson;
const group = { id: 'g' } as ContentGroup;

type Given = Partial<typeof downloadContentDefaults> & { connection?: 'wifi' | 'cellular' };

/**
 * Returns the context value, so that a test can check the functions the button called. `given` is
 * spread last and therefore wins over both the defaults and the two spies.
 */
function show({ connection = 'wifi', ...given }: Given) {
  const downloads = {
    ...downloadContentDefaults,
    downloadLesson: jest.fn(async () => {}),
    cancelDownloadingLesson: jest.fn(async () => {}),
    ...given,
  };
  const wrapper = ({ children }: PropsWithChildren) => (
    <NetworkConnectionContext value={{ getInternetConnectionType: async () => connection }}>
      <DownloadContentContext value={downloads}>{children}</DownloadContentContext>
    </NetworkConnectionContext>
  );
  render(<DownloadFace lesson={lesson} group={group} context="home" />, { wrapper });
  return downloads;
}

/**
 * The awaited `act` lets promises settle: a start first waits for the connection type, and only
 * then alerts or downloads.
 */
const press = (label: string) => act(async () => void fireEvent.press(screen.getByLabelText(label)));
/**
 * The third argument of the latest alert holds its buttons. If there is no such alert or button,
 * nothing happens here, and the expectation after it fails.
 */
const pressInAlert = (text: string) =>
  jest
    .mocked(showAlert)
    .mock.lastCall?.[2]?.find((button) => button.text === text)
    ?.onPress?.();

// Without this, a case that expects no alert would still find the last one of the case before it.
beforeEach(() => jest.clearAllMocks());

// Each row gives a name, the context values and the title of the expected alert. `undefined`
// stands for no alert, and then exactly one download must start.
it.each([
  ['starts', {}, undefined],
  ['waits for Wi-Fi', { connection: 'cellular' }, 'Waiting for Wi-Fi'],
  ['starts on a phone’s own connection', { connection: 'cellular', downloadOnlyOnWifi: false }, undefined],
  ['says that there is no room', { isEnoughSpaceOnDisk: () => false }, 'Not Enough Space'],
] as const)('%s', async (_, given, alert) => {
  const { downloadLesson } = show(given);
  await press('Download Who Is It For');
  expect(jest.mocked(showAlert).mock.lastCall?.[0]).toBe(alert);
  expect(downloadLesson).toHaveBeenCalledTimes(alert ? 0 : 1);
});

it('asks before it stops, and stops', async () => {
  const downloadingProgressInfo = {
    collectionId: 'g',
    lessonId: 'l',
    totalBytesWritten: 30,
    totalBytesExpectedToWrite: 100,
  };
  const { cancelDownloadingLesson } = show({ isLessonDownloading: () => true, downloadingProgressInfo });
  expect(screen.getByLabelText('Downloading').props['aria-valuenow']).toBe(30);
  await press('Stop downloading Who Is It For');
  expect(cancelDownloadingLesson).not.toHaveBeenCalled();
  pressInAlert('Stop');
  expect(cancelDownloadingLesson).toHaveBeenCalledWith('g', 'l');
});

it('opens what is there', async () => {
  show({ isLessonDownloaded: () => true });
  await press('Downloaded: Who Is It For');
  expect(mockNavigate).toHaveBeenCalledWith('DownloadedItemDrawer', {
    lesson,
    contentGroup: group,
    context: 'home',
  });
});
