/*
 * Checks what the store promises when a batch fails, when its log is opened again or found
 * damaged, and when the process dies. Each test has a temporary folder of its own. The tests of
 * the log write through one store, close its log, and only then open the folder again to compare
 * what a new store reads from it. The last of the backend tests goes the whole way instead: it
 * runs the backend as a child process and speaks to it over HTTP.
 */
import { spawn } from 'child_process';
import * as fs from 'fs';
import * as os from 'os';
import * as path from 'path';

import { openLog } from './log';
import { startBackend } from './startBackend';
import { createStore } from './store';

let folder: string;
beforeEach(() => {
  folder = fs.mkdtempSync(path.join(os.tmpdir(), 'kelo-store-'));
});
afterEach(() => fs.rmSync(folder, { recursive: true }));

/**
 * The log's changes are replayed into the new store without being appended again; only later
 * writes reach the log as keeper. The clock stands at 5, so three writes to one path get
 * `updatedAt` 5, 6 and 7.
 */
function reopen() {
  const log = openLog(folder);
  return { log, store: createStore(() => 5, { kept: log.read(), keeper: log }) };
}

it('undoes everything of a batch that fails', () => {
  const store = createStore(() => 1);
  const heard = jest.fn();
  store.set('notes/a', { text: 'old' });
  // Listening starts after the first write, so a call could only come from the batch.
  store.onCommit(heard);
  const fails = () =>
    store.together(() => {
      store.set('notes/a', { text: 'new' });
      store.set('notes/b', { text: 'new' });
      // The third write to one batch touches `notes/a` a second time. The undo must go back to the
      // record before the batch, not to the one before this deletion.
      store.delete('notes/a');
      throw new Error('no');
    });
  expect(fails).toThrow('no');
  expect(store.list('notes').map(({ data }) => data)).toEqual([{ text: 'old' }]);
  expect(heard).not.toHaveBeenCalled();
});

it('keeps values of every kind, and cuts off a torn last line', () => {
  const first = reopen();
  // Plain JSON would turn the date into text, and a raw line break would split a log that is read
  // line by line.
  const data = { at: new Date(7), list: [1, null, { x: true }], text: 'ü\n"' };
  first.store.set('notes/a', data);
  first.store.set('notes/b', { text: 'gone' });
  first.store.delete('notes/b');
  first.log.close();
  // Neither the record nor its line is finished, as when a process stops in the middle of writing.
  fs.appendFileSync(path.join(folder, 'store.log'), '[{"path":"notes/c","data":{"te');

  const second = reopen();
  expect(second.store.get('notes/a')).toEqual(data);
  expect(second.store.list('notes')).toHaveLength(1);
  // If the torn piece were still in the file, this write would continue its line and be lost at
  // the third opening.
  second.store.set('notes/d', { text: 'later' });
  second.log.close();
  expect(reopen().store.get('notes/d')).toEqual({ text: 'later' });
});

it('names the damaged line, and leaves the file as it is', () => {
  const { log, store } = reopen();
  for (const id of ['a', 'b', 'c']) store.set(`notes/${id}`, { text: id });
  log.close();
  const file = path.join(folder, 'store.log');
  const damaged = fs.readFileSync(file, 'utf8').replace('"text":"b"', '"te');
  fs.writeFileSync(file, damaged);
  expect(reopen).toThrow(`Line 2 of ${file} is damaged.`);
  expect(fs.readFileSync(file, 'utf8')).toBe(damaged);
});

it('belongs to one backend at a time', async () => {
  const first = await startBackend({ dataDir: folder, application: 'http://localhost:8081' });
  await expect(startBackend({ dataDir: folder })).rejects.toThrow('running already: http://localhost:8081');
  await first.close();
  await (await startBackend({ dataDir: folder })).close();
});

it('is rewritten when it has grown, without losing anything', () => {
  const { log, store } = reopen();
  const filler = 'x'.repeat(100_000);
  store.set('notes/still', { text: 'there' });
  // The 200 rounds write about 20 million characters, so the limit of 12 million holds only if
  // outdated versions are dropped. `notes/still` is written once, before them, and has to survive
  // that.
  for (let round = 0; round < 200; round += 1) store.set('notes/busy', { round, filler });
  log.close();
  expect(fs.statSync(path.join(folder, 'store.log')).size).toBeLessThan(12_000_000);
  const { store: later } = reopen();
  expect(later.get('notes/still')).toEqual({ text: 'there' });
  expect(later.get('notes/busy')).toEqual({ round: 199, filler });
});

it('loses nothing acknowledged when the process is killed, and signs nobody out', async () => {
  const start = async () => {
    // With port 0 the system picks a free one, so the address must be read from the child's
    // output.
    const child = spawn(
      process.execPath,
      ['--import', 'tsx', 'backend/main.ts', '--port', '0', '--data', folder],
      {
        env: { ...process.env, DEMO_MAIL_PASSWORD: 'felix-password' },
      },
    );
    const url = await new Promise<string>((resolve, reject) => {
      child.stdout.on('data', (text) => {
        const found = /Backend (\S+)/.exec(String(text));
        if (found) resolve(found[1]);
      });
      // Once the address has been found, this rejection has no effect, so the later kill does no
      // harm here.
      child.once('exit', () => reject(new Error('The backend did not start')));
    });
    const post = async (at: string, body: unknown, token?: string) => {
      const headers = token ? { authorization: `Bearer ${token}` } : undefined;
      const response = await fetch(`${url}${at}`, { method: 'POST', body: JSON.stringify(body), headers });
      if (!response.ok) throw new Error(`${at} answered ${response.status}`);
      return response.json();
    };
    // `once` returns the child, which is truthy, so `kill` runs after the listener is in place.
    // SIGKILL leaves the process no chance to tidy up.
    const kill = () => new Promise((resolve) => child.once('exit', resolve) && child.kill('SIGKILL'));
    return { post, kill };
  };

  const service = '/identitytoolkit.googleapis.com/v1/accounts';
  const documents = '/v1/projects/kelo/databases/(default)/documents';
  const nameOf = (id: number) =>
    `projects/kelo/databases/(default)/documents/profiles/member-paths/surveys/s${id}`;
  const first = await start();
  const credentials = { email: 'felix.amberdon@example.com', password: 'felix-password' };
  const { idToken } = await first.post(`${service}:signInWithPassword`, credentials);
  const acknowledged: number[] = [];
  // All 400 requests start together, and an id counts only after its answer. The hundredth answer
  // kills the backend; the requests still open then fail, hence `allSettled`. Answers already on
  // their way may raise the count above 100.
  const writing = Array.from({ length: 400 }, async (_, id) => {
    const update = { name: nameOf(id), fields: { id: { integerValue: String(id) } } };
    await first.post(`${documents}:commit`, { writes: [{ update }] }, idToken);
    acknowledged.push(id);
    if (acknowledged.length === 100) await first.kill();
  });
  await Promise.allSettled(writing);

  const second = await start();
  // The token is the one that the killed process issued; nobody signs in again.
  const found = await second.post(`${documents}:batchGet`, { documents: acknowledged.map(nameOf) }, idToken);
  expect(acknowledged.length).toBeGreaterThanOrEqual(100);
  expect(found.filter((each: { missing?: string }) => each.missing)).toEqual([]);
  expect((await second.post(`${service}:lookup`, { idToken })).users[0].localId).toBe('member-paths');
  await second.kill();
}, 120_000);
