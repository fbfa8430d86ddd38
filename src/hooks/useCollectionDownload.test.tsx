/*
 * Drives the collection download hook through made-up providers and checks its state, its progress
 * and what it asks of the download context. Calls, toasts and refusal reasons land in shared
 * lists, which each test compares as a whole. Nothing downloads here: a pressed button only
 * records the request, and a test moves the provider on to the next moment itself. Those lists and
 * the alert mock live at module level, so they have to be emptied before each test.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { AnalyticsContext, analyticsDefaults } from '@/contexts/AnalyticsContext';
import {
  DownloadContentContext,
  downloadContentDefaults,
  type DownloadContentContextValue,
} from '@/contexts/DownloadContentContext';
import { NetworkConnectionContext, type ConnectionType } from '@/contexts/NetworkConnectionContext';
import { showAlert } from '@/device/dialogs';
import { useCollectionDownload } from './useCollectionDownload';

jest.mock('@/device/dialogs', () => ({ showAlert: jest.fn() }));
// The free space of 1024 is the limit against which `sizes` is set in the tests: 1023 fits and
// 1024 does not.
jest.mock('@/device/files', () => ({
  files: { documentsFolder: 'file:///', freeSpace: async () => 1024, totalSpace: async () => 4096 },
}));

/**
 * Both this id and the `path` key in the provider's value below have to match, as the hook looks
 * up running downloads by collection id.
 */
const path = { id: 'path' } as ContentGroup;
const lessons = ['a', 'b', 'c', 'd'].map((id) => ({ id, mediaType: 'audio' }) as Lesson);
const calls: string[] = [];
const toasts: string[] = [];
const reasons: unknown[] = [];
const alerts = () => jest.mocked(showAlert).mock.calls;

beforeEach(() => {
  jest.clearAllMocks();
  // Emptied in place, because the lists are constants that the recording functions go on filling.
  [calls, toasts, reasons].forEach((list) => list.splice(0));
});

type Status = { done?: string[]; now?: string; queue?: string[]; progress?: [number, number] };
type Setting = Status & {
  /**
   * A promise here keeps the connection check open until the test resolves it.
   */
  connection?: ConnectionType | Promise<ConnectionType>;
  wifiOnly?: boolean;
  sizes?: number;
  isDeleted?: boolean;
};

/** The provider's value for a moment; `show` moves on to another. */
function setUp(setting: Setting, list = lessons, collection: ContentGroup | undefined = path) {
  // The wrapper reads `current` and the hook's callback reads `group` on each render, so changing
  // them has no effect until `rerender` is called.
  let current = setting;
  let group = collection;
  // The collection id is dropped and only the lesson is noted: downloading `b` gives "download b",
  // whichever group asked for it.
  const record = (name: string) => async (_: string, id?: string) =>
    void calls.push(id ? `${name} ${id}` : name);
  const valueOf = ({
    done = [],
    now,
    queue = [],
    progress = [0, 0],
  }: Status): DownloadContentContextValue => ({
    ...downloadContentDefaults,
    downloadOnlyOnWifi: setting.wifiOnly ?? true,
    downloadingContent: now ? { path: { [now]: 'aboutToStart' } } : {},
    downloadingQueue: queue.map((lessonId) => ({ collectionId: 'path', lessonId })),
    downloadingProgressInfo: {
      collectionId: 'path',
      lessonId: now ?? '',
      totalBytesWritten: progress[0],
      totalBytesExpectedToWrite: progress[1],
    },
    isLessonDownloaded: (_, id) => done.includes(id),
    // The running lesson and the queue are separate. A test that wants both has to name the
    // running one in `now` and the others in `queue`.
    isLessonDownloading: (_, id) => id === now,
    isLessonInDownloadingQueue: (_, id) => queue.includes(id),
    downloadLesson: record('download'),
    cancelDownloadingLesson: record('cancel'),
    deleteLesson: async (_, id) => {
      calls.push(`delete ${id}`);
      return setting.isDeleted ?? true;
    },
    deleteCollection: async () => {
      calls.push('delete');
      return setting.isDeleted ?? true;
    },
    // Only lesson `a` has a size, so the space needed for all four lessons is exactly `sizes`.
    // When `sizes` is left out, the total is 0 and the space check lets the download pass.
    fetchFileSizes: async () => ({ a: { id: 'a', audioSize: setting.sizes } }),
  });
  const wrapper = ({ children }: PropsWithChildren) => (
    <AnalyticsContext
      value={{ ...analyticsDefaults, sendEvent: async ({ reason }) => void reasons.push(reason) }}
    >
      <NetworkConnectionContext
        value={{ getInternetConnectionType: async () => setting.connection ?? 'wifi' }}
      >
        <DownloadContentContext value={valueOf(current)}>{children}</DownloadContentContext>
      </NetworkConnectionContext>
    </AnalyticsContext>
  );
  const hook = renderHook(
    () => useCollectionDownload({ collection: group, lessons: list, onToast: (text) => toasts.push(text) }),
    { wrapper },
  );
  return {
    hook: hook.result,
    toggle: () => act(() => hook.result.current.toggle()),
    // Replaces the status only. Connection, Wi-Fi rule, sizes and the result of deleting still
    // come from the setting given to `setUp`.
    show: (status: Status, of = group) => {
      current = status;
      group = of;
      hook.rerender(undefined);
    },
  };
}

// Progress is the finished lessons plus the part of the running one, divided by all four. With `a`
// done and 5 of 10 bytes of `b` it is (1 + 0.5) / 4 = 0.375. Lessons that are neither done,
// running nor queued keep the state at "download", so that the button can still ask for them.
test.each<[string, Status, string, number, boolean]>([
  ['nothing yet', {}, 'download', 0, false],
  ['some only', { done: ['a'] }, 'download', 0.25, false],
  ['some waiting, others not', { now: 'a', queue: ['b'] }, 'download', 0, false],
  ['just begun', { now: 'a', queue: ['b', 'c', 'd'] }, 'downloading', 0, true],
  [
    'half of the second',
    { done: ['a'], now: 'b', queue: ['c', 'd'], progress: [5, 10] },
    'downloading',
    0.375,
    false,
  ],
  ['all', { done: ['a', 'b', 'c', 'd'] }, 'downloaded', 1, false],
])('%s: one state for the whole list', (_, status, state, progress, isWaiting) => {
  expect(setUp(status).hook.current).toMatchObject({ state, progress, isWaiting });
});

test('a start asks for what is missing, and says when everything is there', async () => {
  const { toggle, show } = setUp({ done: ['a'] });
  await toggle();
  expect(calls).toEqual(['download b', 'download c', 'download d']);
  // This step is needed: the closing toast comes only when the state goes from "downloading" to
  // "downloaded", and asking alone does not change the provider's status.
  show({ done: ['a'], now: 'b', queue: ['c', 'd'] });
  show({ done: ['a', 'b', 'c', 'd'] });
  expect(toasts).toEqual(['Downloading…', 'Downloaded for offline']);
});

test('a path that is being checked leaves the next one its own button', async () => {
  let connect = (_: ConnectionType) => {};
  const connection = new Promise<ConnectionType>((resolve) => {
    connect = resolve;
  });
  const { hook, show } = setUp({ connection });
  // The promise of `toggle` is not returned to `act`, because it can't settle before the
  // connection is known.
  const press = () => act(() => void hook.current.toggle());
  press();
  // Nothing is queued yet. The state comes from the hook's own note that this collection is being
  // checked.
  expect(hook.current.state).toBe('downloading');
  show({}, { id: 'other' } as ContentGroup);
  expect(hook.current.state).toBe('download');
  press();
  await act(async () => connect('wifi'));
  // Both checks waited for the same promise. Once it resolves, each group asks for its four
  // lessons, which makes eight calls.
  expect(calls).toHaveLength(8);
});

// Being offline is told by a toast and reports no reason; the other two refusals open an alert and
// report one. In the last row needed and free space are both 1024, and equal is not enough.
test.each<[string, Setting, string | undefined, string | undefined]>([
  ['offline', { connection: 'none' }, undefined, undefined],
  ['away from Wi-Fi', { connection: 'cellular' }, 'noWifi', 'Waiting for Wi-Fi'],
  ['as large as the free space', { sizes: 1024 }, 'noSpace', 'Not Enough Space'],
])('%s: nothing starts, and the member learns why', async (_, setting, reason, title) => {
  const { toggle, hook } = setUp(setting);
  await toggle();
  expect(calls).toEqual([]);
  expect(reasons).toEqual(reason ? [reason] : []);
  expect(alerts().map(([shown]) => shown)).toEqual(title ? [title] : []);
  expect(toasts).toEqual(title ? [] : ["You're offline. Connect to the internet to download."]);
  expect(hook.current.state).toBe('download');
});

// One byte below the free space is enough, and without the Wi-Fi rule a connection other than
// Wi-Fi passes.
test('a cellular connection serves when the member allows it', async () => {
  await setUp({ connection: 'cellular', wifiOnly: false, sizes: 1023 }).toggle();
  expect(calls).toHaveLength(4);
});

test('stopping goes by what is queued when "Stop" is pressed, the running one last', async () => {
  const { toggle, show } = setUp({ now: 'a', queue: ['b', 'c', 'd'] });
  await toggle();
  // Time passes while the dialog is open: `a` finishes and `b` starts. The "Stop" button belongs
  // to the earlier moment, yet it must cancel `c`, `d` and `b` and leave `a` alone.
  show({ done: ['a'], now: 'b', queue: ['c', 'd'] });
  // The third argument of the alert is its list of buttons.
  alerts()[0][2]
    ?.find(({ text }) => text === 'Stop')
    ?.onPress?.();
  expect(calls).toEqual(['cancel c', 'cancel d', 'cancel b']);
});

test.each([
  [true, 'Download removed'],
  [false, 'Something went wrong. Please try again.'],
])('removing everything tells whether it worked: %p', async (isDeleted, message) => {
  await setUp({ done: ['a', 'b', 'c', 'd'], isDeleted }).toggle();
  expect([calls, toasts]).toEqual([['delete'], [message]]);
});

// The button of a single lesson cancels without a dialog, and its progress counts that lesson
// alone: 5 of 10 bytes is 0.5 here, not an eighth.
test.each<[string, Status, object, string]>([
  ['missing', { done: ['b'] }, { state: 'download', progress: 0 }, 'download a'],
  ['on its way', { now: 'a', progress: [5, 10] }, { state: 'downloading', progress: 0.5 }, 'cancel a'],
  ['waiting', { queue: ['a'] }, { state: 'downloading', progress: 0 }, 'cancel a'],
  ['there', { done: ['a'] }, { state: 'downloaded', progress: 1 }, 'delete a'],
])('a single lesson that is %s has a button of its own', async (_, status, shown, call) => {
  const { hook } = setUp(status);
  expect(hook.current.ofLesson(lessons[0])).toEqual(shown);
  await act(() => hook.current.toggleLesson(lessons[0]));
  expect(calls).toEqual([call]);
});

test('a group without an id has no folder of its own', async () => {
  await setUp({}, lessons, { id: '' } as ContentGroup).toggle();
  expect(calls).toEqual([]);
});
