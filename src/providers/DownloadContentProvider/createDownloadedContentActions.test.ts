/*
 * Drives `createDownloadedContentActions` through its operations, with files, transfers, storage,
 * lists and network replaced by doubles in memory. `setUp` builds one instance; handing it the
 * `files`, `stored` or `lists` of an earlier one imitates a restart or a second page. A test
 * presses with `ask`, ends transfers by hand through `transfers[n].end()` and reads the outcome
 * from `state()`. The module-wide `lines` and `readable` are reset before each test.
 */
import { getLessonsByIds } from '@/api/lessons';
import type { Lesson } from '@/api/lessons/types';
import type { ConnectionType } from '@/contexts/NetworkConnectionContext';
import { STORAGE_KEYS } from '@/defines';
import { files as deviceFiles } from '@/device/files';
import type { FileStore } from '@/device/files/types';
import type { CreateTransfer, TransferAnswer, TransferProgress } from '@/device/transfers/types';
import { getPermAudioFilePath, permMainDirectoryPath } from '@/playback/permFiles';
import { captureLog } from '@/utils/log';
import { createDownloadedContentActions } from './createDownloadedContentActions';
import { createDownloadLists } from './createDownloadLists';

// Jest lifts these mocks above the imports, so the code under test gets them from the start. What
// this one answers is set in `beforeEach`.
jest.mock('@/api/lessons', () => ({ getLessonsByIds: jest.fn() }));
// Only the sizes are made up; the rest stays real, because the reports format sizes with
// `formatBytes`. Against the 1000 bytes free in `memoryFiles`, `a` with 500 fits and `b` with 5000
// doesn't.
jest.mock('@/api/signedUrls', () => ({
  ...jest.requireActual('@/api/signedUrls'),
  getFileSizes: async () => ({ a: { id: 'a', audioSize: 500 }, b: { id: 'b', audioSize: 5000 } }),
}));

/**
 * The test of a failing download looks for the word in this address to prove that the log doesn't
 * repeat it.
 */
const SECRET = 'https://media/a.mp3?signature=secret';
/**
 * `setImmediate` fires after the promise callbacks that are already due, and those they lead to,
 * so chains of settled promises have run through by then.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

/** Paths to "file" or "folder", under the rules that phones have: nothing is moved into a missing folder. */
function memoryFiles() {
  // Keys carry no slash at the end; `bare` strips it, because callers name folders both ways.
  const entries = new Map<string, 'file' | 'folder'>();
  // Paths that can be neither deleted nor moved to, for tests of failing file operations.
  const locked = new Set<string>();
  const bare = (path: string) => path.replace(/\/$/, '');
  // Finds entries at any depth. The added slash keeps a folder `path` from matching a neighbour
  // such as `path2`.
  const inside = (path: string) => [...entries.keys()].filter((each) => each.startsWith(`${bare(path)}/`));
  const parent = (path: string) => bare(path).slice(0, bare(path).lastIndexOf('/'));
  const store = {
    documentsFolder: deviceFiles.documentsFolder,
    info: async (path) => ({
      exists: entries.has(bare(path)),
      isFolder: entries.get(bare(path)) === 'folder',
      size: 0,
    }),
    // Climbs from the folder to its parents and registers each, until the path is no longer than
    // the documents folder.
    makeFolder: async (path) => {
      for (let at = bare(path); at.length > deviceFiles.documentsFolder.length; at = parent(at))
        entries.set(at, 'folder');
    },
    // Throws for a file or a missing folder, and gives only direct children: what still contains a
    // slash lies deeper.
    list: async (path) => {
      if (entries.get(bare(path)) !== 'folder') throw new Error('No such folder');
      return inside(path)
        .map((each) => each.slice(bare(path).length + 1))
        .filter((name) => !name.includes('/'));
    },
    move: async (from, to) => {
      // A move needs its source, the target's folder and a target that isn't locked. `delete`
      // tells whether the source was there and takes it away in the same step.
      if (!entries.delete(from) || !entries.has(parent(to)) || locked.has(to)) throw new Error('Cannot move');
      entries.set(to, 'file');
    },
    delete: async (path) => {
      // Only the named path is checked, not what lies inside it, so a test that wants a folder to
      // stay must lock the folder itself.
      if (locked.has(bare(path))) throw new Error('In use');
      for (const each of [bare(path), ...inside(path)]) entries.delete(each);
    },
    beginning: async () => '',
    freeSpace: async () => 1000,
    totalSpace: async () => 10_000,
  } satisfies FileStore;
  // Tests replace methods on this object, such as `makeFolder` or `info`; the code under test
  // receives the same object and so calls the replacement.
  return { ...store, entries, locked };
}

/** The test decides when each transfer ends. */
function handTransfers(entries: Map<string, unknown>) {
  // In the order of creation: `transfers[1]` is the second transfer created, whichever lesson it
  // belongs to.
  const all: {
    path: string;
    runs: string[];
    report: (progress: TransferProgress) => void;
    end: (status?: number, type?: string) => Promise<void>;
  }[] = [];
  // Creating a transfer runs nothing yet. `answer` belongs to the latest `start` or `resume`,
  // since each of them waits on a promise of its own.
  const create: CreateTransfer = (_, path, onProgress = () => {}) => {
    let answer = (_?: TransferAnswer) => {};
    const runs: string[] = [];
    const run = (name: string) => () => {
      runs.push(name);
      return new Promise<TransferAnswer | undefined>((resolve) => (answer = resolve));
    };
    // Pausing and cancelling settle the waiting run with undefined, which tells a stopped transfer
    // from one that ended with a status.
    const stop = (name: string) => async () => {
      runs.push(name);
      answer(undefined);
    };
    all.push({
      path,
      runs,
      report: onProgress,
      // The file has to be there before the answer is given, because the code moves it on success
      // and `move` refuses a missing source.
      end: async (status = 200, type) => {
        entries.set(path, 'file');
        answer({ status, type });
        await settled();
      },
    });
    return { start: run('start'), resume: run('resume'), pause: stop('pause'), cancel: stop('cancel') };
  };
  return { create, all };
}

/**
 * The Map can be handed in, and `keys` lets a test find and remove all entries of one member.
 */
const listStore = (entries = new Map<string, string | number | boolean>()) => ({
  getBoolean: (key: string) => entries.get(key) === true,
  set: (key: string, value: string | number | boolean) => void entries.set(key, value),
  delete: (key: string) => void entries.delete(key),
  keys: () => [...entries.keys()],
});

/**
 * Pieces that outlive one instance. What is left out starts empty, and the member is `nora`.
 */
type Setting = {
  files?: ReturnType<typeof memoryFiles>;
  stored?: Map<string, string>;
  lists?: ReturnType<typeof listStore>;
  member?: string;
};

/**
 * Follows the order of a real start: leftovers are cleared and the Wi-Fi setting is read before a
 * member is set and the folders are scanned.
 */
async function setUp({
  files = memoryFiles(),
  stored = new Map<string, string>(),
  lists = listStore(),
  member = 'nora',
}: Setting = {}) {
  // Transfers write into the same entries as the file store, so a finished file can be found and
  // moved.
  const transfers = handTransfers(files.entries);
  const events: string[] = [];
  const traits: Record<string, unknown> = {};
  const toasts: string[] = [];
  const kept: string[][] = [];
  // An object rather than a plain value, so that a test can change `kind` later and the next
  // question about the connection gets the new one.
  const network = { kind: 'wifi' as ConnectionType };
  const downloads = createDownloadedContentActions(
    {
      fetchAndUpdateSignedUrls: async () => {},
      getSignedUrlsObjectForId: () => ({ audioUrl: SECRET }),
      sendEvent: async ({ name, id }) => void events.push(`${name} ${id}`),
      setUserProperty: ({ name, value }) => (traits[name] = value),
      showToast: (message) => toasts.push(message),
      getInternetConnectionType: async () => network.kind,
    },
    {
      files,
      createTransfer: transfers.create,
      storage: {
        // Values are kept as JSON text, so `convert` has real text to read, as after a restart. A
        // missing key gives undefined.
        getObject: async (key, convert) => {
          const text = stored.get(key);
          return text ? convert?.(text) : undefined;
        },
        setObject: async (key, value) => void stored.set(key, JSON.stringify(value)),
      },
      // Each call replaces the documents told before, so tests look at the last entry only.
      keepDocuments: async (paths) => void kept.push(paths),
      lists: createDownloadLists(lists),
    },
  );
  await downloads.start();
  await downloads.setMember(member);
  const { operations } = downloads;
  // Presses for all ids without waiting for any download, since a transfer ends only when the test
  // says so. After `ask('a', 'b', 'c')`, `a` is running and the other two wait.
  const ask = async (...ids: string[]) => {
    for (const id of ids) void operations.downloadLesson('path', id);
    await settled();
  };
  // Sees the lessons of the collection `path` only, while the queue is shown whole.
  const state = () => {
    const { downloadedContent, downloadingContent, downloadingQueue } = downloads.store.get();
    return {
      done: Object.keys(downloadedContent.path ?? {}),
      now: Object.keys(downloadingContent.path ?? {}),
      queue: downloadingQueue.map(({ lessonId }) => lessonId),
    };
  };
  return {
    ...{ downloads, operations, ask, state, files, stored, lists, network },
    ...{ transfers: transfers.all, events, traits, toasts, kept },
  };
}

const lines: string[] = [];
const release = captureLog((_, parts) => lines.push(parts.map(String).join(' ')));
afterAll(release);

/**
 * Holds back the answer to `getLessonsByIds`. A test can put a pending promise here to act while a
 * lesson is still being prepared.
 */
let readable = Promise.resolve();
beforeEach(() => {
  lines.splice(0);
  readable = Promise.resolve();
  // The id `unreadable` stands for a lesson without a record; any other id gives an audio lesson.
  jest.mocked(getLessonsByIds).mockImplementation(async ([id]) => {
    await readable;
    return id === 'unreadable' ? [] : [{ id, mediaType: 'audio' } as Lesson];
  });
});

test('lessons download one after the other, and their files are found again after a restart', async () => {
  const { ask, state, transfers, files, events, kept, stored, lists } = await setUp();
  await ask('a', 'b', 'c');
  expect(state()).toEqual({ done: [], now: ['a'], queue: ['b', 'c'] });
  await transfers[0].end();
  expect(state()).toEqual({ done: ['a'], now: ['b'], queue: ['c'] });
  // The next lesson starts before the end of the former is reported, hence `b` starts ahead of the
  // end of `a`.
  expect(events).toEqual(['download_start a', 'download_start b', 'download_end a']);
  await transfers[1].end();
  await transfers[2].end();
  expect(state()).toEqual({ done: ['a', 'b', 'c'], now: [], queue: [] });
  expect(kept.at(-1)).toEqual(['contentGroups/path', 'lessons/a', 'lessons/b', 'lessons/c']);

  // What a file manager or a crash left there hides nothing.
  files.entries.set(`${permMainDirectoryPath}stray.txt`, 'file');
  // Listing `stray.txt` as a folder throws and is passed over, `empty` has no lessons, and `notes`
  // has no dot, so its id is cut to nothing and dropped. The traits below still count one
  // collection and three lessons.
  files.entries.set(`${permMainDirectoryPath}empty`, 'folder');
  files.entries.set(`${permMainDirectoryPath}path/notes`, 'file');
  const after = await setUp({ files, stored, lists });
  expect(after.state().done).toEqual(['a', 'b', 'c']);
  expect(after.traits).toMatchObject({
    downloaded_collections: 1,
    downloaded_lessons: 3,
    wifi_on_trait: 'true',
  });
  await settled();
  expect(after.kept.at(-1)).toEqual(kept.at(-1));
  // The second start has removed the whole temporary folder, not just the files in it.
  expect([...files.entries.keys()].filter((path) => path.includes('tempFiles'))).toEqual([]);
});

test('what two pages of a browser download is there in both, also without a connection', async () => {
  const one = await setUp();
  const other = await setUp({ files: one.files, lists: one.lists });
  await Promise.all([one.ask('a'), other.ask('b')]);
  await one.transfers[0].end();
  await other.transfers[0].end();
  // The page's own lesson comes first and the one found in the folders after it. `lessons/b` is in
  // both, yet listed once.
  expect(other.kept.at(-1)).toEqual(['contentGroups/path', 'lessons/b', 'lessons/a']);
  // The folders are scanned again, which is how `b` gets from the other page into this one's
  // state.
  await one.downloads.comeBack();
  expect(one.state().done).toEqual(['a', 'b']);
});

test('a paused transfer goes on where it stood; one paused while queued holds back those behind it', async () => {
  const { ask, state, operations, transfers, downloads } = await setUp();
  await ask('a', 'b', 'c');
  await operations.pauseDownloadingLesson('path', 'b');
  await transfers[0].end();
  // `c` doesn't overtake the paused `b`, so nothing runs until `b` is resumed.
  expect(state()).toEqual({ done: ['a'], now: [], queue: ['b', 'c'] });
  void operations.resumeDownloadingLesson('path', 'b');
  await settled();
  await operations.pauseDownloadingLesson('path', 'b');
  expect(downloads.store.get().isLessonDownloadingPaused('path', 'b')).toBe(true);
  expect(state().now).toEqual([]);
  void operations.resumeDownloadingLesson('path', 'b');
  await settled();
  // The first resume had no transfer to go on with and started one; the second continued that same
  // transfer instead of creating another.
  expect(transfers[1].runs).toEqual(['start', 'pause', 'resume']);
  await transfers[1].end();
  expect(state()).toEqual({ done: ['a', 'b'], now: ['c'], queue: [] });
});

test.each(['cancelDownloadingLesson', 'pauseDownloadingLesson'] as const)(
  '%s during the preparation starts no transfer',
  async (stop) => {
    let read = () => {};
    // With the lesson's record held back, the stop arrives before any transfer exists.
    readable = new Promise((resolve) => (read = resolve));
    const { ask, state, operations, transfers } = await setUp();
    await ask('a');
    await operations[stop]('path', 'a');
    read();
    await settled();
    expect(transfers).toEqual([]);
    // Resuming works after a cancel as well as after a pause, and creates exactly one transfer.
    void operations.resumeDownloadingLesson('path', 'a');
    await settled();
    expect(transfers).toHaveLength(1);
    await transfers[0].end();
    expect(state()).toEqual({ done: ['a'], now: [], queue: [] });
  },
);

test('a lesson that is paused as it ends is there, and the next one starts', async () => {
  const { ask, state, operations, transfers } = await setUp();
  await ask('a', 'b');
  // Not awaited on purpose: the run is already settled with status 200 when the pause comes. A
  // promise settles once, so the pause can't turn the finished download into a stopped one.
  void transfers[0].end();
  await operations.pauseDownloadingLesson('path', 'a');
  await settled();
  expect(state()).toEqual({ done: ['a'], now: ['b'], queue: [] });
});

test('cancelling the running lesson answers at once, and the next one starts', async () => {
  const { ask, state, operations, transfers } = await setUp();
  await ask('a', 'b', 'c');
  await operations.cancelDownloadingLesson('path', 'c');
  // `c` was only waiting and leaves the queue; `a` is running, so its transfer is cancelled and
  // `b` follows.
  await operations.cancelDownloadingLesson('path', 'a');
  await settled();
  expect(transfers[0].runs).toEqual(['start', 'cancel']);
  expect(state()).toEqual({ done: [], now: ['b'], queue: [] });
});

test('one asked for in the moment before the next starts takes nothing from those that wait', async () => {
  const { ask, state, downloads, transfers } = await setUp();
  await ask('a', 'b');
  // Waits for the gap between two downloads, when nothing is marked as running, and asks for `c`
  // just then. It unsubscribes first, because asking changes the store and would call it again.
  const release = downloads.store.subscribe(() => {
    if (downloads.store.get().isAnyLessonDownloading()) return;
    release();
    void ask('c');
  });
  // Before each end there is exactly one transfer more than before, so the three run one by one
  // and none is lost. Which of `b` and `c` comes first is left open, hence the sorting below.
  for (const number of [0, 1, 2]) {
    expect(transfers).toHaveLength(number + 1);
    await transfers[number].end();
  }
  expect(state().done.sort()).toEqual(['a', 'b', 'c']);
});

test('a download that fails is said, leaves nothing behind and makes room for the next', async () => {
  const { ask, state, transfers, files, toasts, events } = await setUp();
  await ask('a', 'unreadable', 'b');
  // The 404 fails `a`; then `unreadable` fails in its preparation with a message of its own, and
  // `b` gets its turn.
  await transfers[0].end(404);
  expect(toasts).toEqual([
    'A download failed. Please try again.',
    'Selected lesson cannot be downloaded. Please try again.',
  ]);
  expect(events).toContain('download_error a');
  // `end` had put a file there in spite of the 404, so this shows that the temporary file was
  // removed.
  expect(files.entries.has(transfers[0].path)).toBe(false);
  expect(state()).toEqual({ done: [], now: ['b'], queue: [] });
  expect(lines.join()).not.toContain('secret');
});

// Status 200 alone isn't enough: a web page or a JSON error in place of the media counts as a
// failure. A missing type is accepted.
test.each([
  ['text/html; charset=utf-8', false],
  ['application/problem+json', false],
  ['application/octet-stream', true],
  ['audio/mpeg', true],
  [undefined, true],
])('an answer that calls itself %s is a lesson: %s', async (type, isLesson) => {
  const { ask, state, transfers, toasts } = await setUp();
  await ask('a');
  await transfers[0].end(200, type);
  expect(state().done).toEqual(isLesson ? ['a'] : []);
  expect(toasts).toEqual(isLesson ? [] : ['A download failed. Please try again.']);
});

test('a finished file that cannot be moved counts as failed', async () => {
  const { ask, state, transfers, files, toasts, events } = await setUp();
  // The transfer itself succeeds and only the move to the permanent path is refused, so neither
  // the state nor the analytics may call the lesson downloaded.
  files.locked.add(getPermAudioFilePath('path', 'a'));
  await ask('a');
  await transfers[0].end();
  expect(state()).toEqual({ done: [], now: [], queue: [] });
  expect(toasts).toEqual(['A download failed. Please try again.']);
  expect(events).not.toContain('download_end a');
});

test('where nothing can be kept, a press is answered once for all its lessons', async () => {
  const files = memoryFiles();
  // Without folders no download can begin. The whole queue is dropped with it, or each waiting
  // lesson would bring the same message again.
  files.makeFolder = () => Promise.reject(new Error('A private window'));
  const { ask, state, toasts } = await setUp({ files });
  await ask('a', 'b', 'c');
  expect(toasts).toEqual(["Downloads can't be kept in a private window or on a full device."]);
  expect(state()).toEqual({ done: [], now: [], queue: [] });
});

test('deleting everything takes no lesson from a transfer under way', async () => {
  const { ask, state, operations, transfers } = await setUp();
  await ask('a', 'b');
  await transfers[0].end();
  expect(await operations.deleteAllCollections()).toBe(true);
  // `b` was running while the folder of its collection was deleted. `move` refuses a missing
  // folder, so `b` can only arrive if the folder is there again by then.
  await transfers[1].end();
  expect(state().done).toEqual(['b']);
});

test('what could not be deleted stays on the records', async () => {
  const { ask, state, operations, transfers, files, events } = await setUp();
  await ask('a');
  await transfers[0].end();
  // Both locks are needed: deleting the lesson names the file, deleting the collection names its
  // folder.
  files.locked.add(getPermAudioFilePath('path', 'a')).add(`${permMainDirectoryPath}path`);
  expect(await operations.deleteLesson('path', 'a')).toBe(false);
  expect(await operations.deleteCollection('path')).toBe(false);
  expect(await operations.deleteAllCollections()).toBe(false);
  expect(state().done).toEqual(['a']);
  files.locked.clear();
  // An empty name would be the folder of all downloads.
  await operations.deleteCollection('');
  expect(state().done).toEqual(['a']);
  expect(await operations.deleteLesson('path', 'a')).toBe(true);
  expect(state().done).toEqual([]);
  // The refused attempts reported nothing; only the one that removed the file did.
  expect(events.filter((event) => event === 'download_delete a')).toHaveLength(1);
});

test('away from Wi-Fi the queue is given up, unless the member allows it', async () => {
  const { ask, state, operations, transfers, network, stored } = await setUp();
  network.kind = 'cellular';
  await ask('a', 'b', 'c');
  // The lesson pressed first downloads even on cellular. The connection decides when the queue
  // moves on, and there `b` and `c` are dropped.
  await transfers[0].end();
  expect(state()).toEqual({ done: ['a'], now: [], queue: [] });
  await operations.toggleDownloadOnWifiStatus();
  await ask('b', 'c');
  await transfers[1].end();
  expect(state()).toEqual({ done: ['a', 'b'], now: ['c'], queue: [] });
  expect(stored.get(STORAGE_KEYS.downloadWifiOnly)).toBe('false');
  // A new instance with the same storage reads the setting back in `start`.
  const { downloads } = await setUp({ stored });
  expect(downloads.store.get().downloadOnlyOnWifi).toBe(false);
});

test('without a connection the queue waits for the next one', async () => {
  const { ask, state, downloads, transfers, network } = await setUp();
  await ask('a', 'b');
  network.kind = 'none';
  await transfers[0].end();
  // Unlike on cellular, `b` stays in the queue, and the change of connection below starts it.
  expect(state()).toEqual({ done: ['a'], now: [], queue: ['b'] });
  network.kind = 'wifi';
  downloads.connectionChanged('wifi');
  await settled();
  expect(state()).toEqual({ done: ['a'], now: ['b'], queue: [] });
});

test('a lesson fits when it is smaller than the free space, or nobody knows its size', async () => {
  const { operations, downloads } = await setUp();
  const fits = (id: string) => downloads.store.get().isEnoughSpaceOnDisk(id);
  // `b` fits as long as its size hasn't been fetched; afterwards 5000 is compared with the 1000
  // free and it doesn't.
  expect(fits('b')).toBe(true);
  await operations.fetchFileSizes([{ id: 'a' }, { id: 'b' }]);
  expect([fits('a'), fits('b'), fits('unknown')]).toEqual([true, false, true]);
});

test('progress is told in steps, also when the size comes late', async () => {
  const { ask, downloads, transfers } = await setUp();
  await ask('a');
  // Tells whether the report reached the store: a step too small leaves the former number there.
  const told = (written: number, expected: number) => {
    transfers[0].report({ written, expected });
    return downloads.store.get().downloadingProgressInfo.totalBytesWritten === written;
  };
  expect([told(10, 0), told(20, 0), told(300_000, 0)]).toEqual([true, false, true]);
  // The first report with a total is told at once. From 310,000 of 1,000,000, another 4% is held
  // back and 5% is told.
  expect([told(310_000, 1_000_000), told(350_000, 1_000_000), told(360_000, 1_000_000)]).toEqual([
    true,
    false,
    true,
  ]);
  await transfers[0].end();
  expect(downloads.store.get().downloadingProgressInfo.lessonId).toBe('');
  // A report that arrives after the end must not bring the progress back.
  transfers[0].report({ written: 999_999, expected: 1_000_000 });
  expect(downloads.store.get().downloadingProgressInfo.lessonId).toBe('');
});

test('members of one device share files, but neither see nor remove each other’s downloads', async () => {
  const { ask, state, transfers, operations, downloads, files, lists } = await setUp();
  const path = getPermAudioFilePath('path', 'a');
  await ask('a', 'b');
  await transfers[0].end();
  await downloads.setMember('iris');
  // `b` was under way for the former member, so its transfer is cancelled rather than carried
  // over.
  expect([state(), transfers[1].runs]).toEqual([{ done: [], now: [], queue: [] }, ['start', 'cancel']]);

  // It is there already.
  await ask('a');
  // The file of `a` is on the device already, so it joins this member's downloads and the count of
  // transfers stays at 2.
  expect([state().done, transfers.length]).toEqual([['a'], 2]);
  expect(await operations.deleteAllCollections()).toBe(true);
  // Deleting takes the lesson off her own downloads; the file stays, because `nora` still has it.
  expect([state().done, files.entries.has(path)]).toEqual([[], true]);

  await downloads.setMember('nora');
  expect(state().done).toEqual(['a']);
  // Her account is gone, and her list with it.
  lists.keys().forEach((key) => key.startsWith('nora/') && lists.delete(key));
  // With the list gone nobody owns the file, and the scan removes such files even when no member
  // is set.
  await downloads.setMember(undefined);
  expect(files.entries.has(path)).toBe(false);
});

test('what one member asked for is not prepared for the next', async () => {
  const { ask, state, downloads, transfers, files } = await setUp();
  const { info } = files;
  // Changes the member in the middle of the preparation, while the code looks for an existing
  // file. The original `info` is kept aside to give the answer.
  files.info = async (path) => {
    if (path === getPermAudioFilePath('path', 'a')) await downloads.setMember('iris');
    return info(path);
  };
  await ask('a');
  expect([state().now, transfers]).toEqual([[], []]);
});

test.each(['makeFolder', 'move'] as const)(
  'a lesson whose member leaves at the end of its download (%s) is not the next one’s',
  async (moment) => {
    const { ask, state, downloads, transfers, files } = await setUp();
    await ask('a');
    // Set once the transfer is running, so the call it catches is the one at the end of the
    // download. The member changes there in place of the real file operation.
    jest.spyOn(files, moment).mockImplementationOnce(() => downloads.setMember('iris'));
    await transfers[0].end();
    expect(downloads.store.get().downloadedContent).toEqual({});
    // A fresh scan must not find the lesson for the new member either.
    await downloads.comeBack();
    expect(state().done).toEqual([]);
  },
);

test('downloads of earlier releases belong to the first member who comes', async () => {
  const files = memoryFiles();
  // Files without any list entry, as they lie there when no lists were kept. The folder keys are
  // written without the closing slash, which is how `memoryFiles` looks them up.
  files.entries.set(getPermAudioFilePath('path', 'a'), 'file').set(`${permMainDirectoryPath}path`, 'folder');
  files.entries.set(permMainDirectoryPath.slice(0, -1), 'folder');
  const { state, downloads } = await setUp({ files });
  expect(state().done).toEqual(['a']);
  await downloads.setMember('iris');
  expect(state().done).toEqual([]);
});
