/*
 * These tests drive a note draft through loading, typing, saving and reading again, with the notes
 * functions replaced by fakes and time moved by hand. A helper creates the draft, keeps its state
 * from before the first read, and loads it. The fakes work as a pair: keeping a note remembers the
 * text, and saving it records whatever text was remembered last. So the list of saved texts shows
 * what a save would have sent at that moment.
 */
import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import * as documents from '@/services/documents';
import { getProjectErrorForCode } from '@/utils/errors';
import { createNoteDraft } from './createNoteDraft';

const lesson = { id: 'a', title: 'A' } as Lesson;
const noteOf = (text: string) => ({ id: 'note', linkedContentId: 'a', text }) as Note;
/**
 * Stands for a failed read as well as a refused save, since the draft takes both as project
 * errors.
 */
const refusal = getProjectErrorForCode('genericTryAgain');

/**
 * `stored` is what a read gives, and `held` is what is known before any read. `held` stays as
 * passed: keeping a text doesn't change it, so the draft sees no held note unless a test gives
 * one.
 */
async function open(stored?: Note, held?: Note) {
  let typed: string | undefined;
  const saved: (string | undefined)[] = [];
  const notes = {
    saved,
    getNoteByLinkedContentId: jest.fn(async (): Promise<any> => stored),
    heldNote: () => held,
    saveNote: jest.fn(async (): Promise<any> => void saved.push(typed)),
    keepNote: jest.fn((_: Lesson, text: string) => void (typed = text)),
  };
  const draft = createNoteDraft(lesson, notes);
  // Has to be taken before `load`, which replaces the text with the stored one.
  const atFirst = draft.store.get();
  await draft.load();
  return { draft, atFirst, ...notes };
}
/**
 * The async form also lets promises settle, so a save started by the timer can run on to its
 * result.
 */
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('quick typing is saved once, and with the stored note', async () => {
  const stored = noteOf('Old');
  const { draft, keepNote, saved } = await open(stored);
  expect(draft.store.get().text).toBe('Old');
  for (const text of ['Old a', 'Old an', 'Old and new']) {
    draft.change(text);
    await wait(300);
  }
  // Each change starts the 700 ms anew. The last one was 300 ms ago, so nothing is due until
  // another 400 ms have passed.
  expect(saved).toEqual([]);
  await wait(400);
  expect(saved).toEqual(['Old and new']);
  // Each with what stood in the field before.
  expect(keepNote.mock.calls.map(([, ...texts]) => texts)).toEqual([
    ['Old a', 'Old'],
    ['Old an', 'Old a'],
    ['Old and new', 'Old an'],
  ]);
  expect(draft.store.get().save).toBe('saved');
});

test('a lesson that is opened again shows its note while it is read anew', async () => {
  const { draft, atFirst } = await open(noteOf('Written on elsewhere'), noteOf('Written'));
  expect(atFirst).toMatchObject({ note: 'loading', text: 'Written' });
  expect(draft.store.get()).toMatchObject({ note: 'ready', text: 'Written on elsewhere' });
});

test('what is written during a save does not wait for it, and only both together are saved', async () => {
  const { draft, saveNote, saved } = await open();
  let answer = () => {};
  // This one answer replaces the fake that records, so the first save hangs and leaves nothing in
  // `saved`.
  saveNote.mockReturnValueOnce(new Promise<void>((resolve) => (answer = resolve)));
  draft.change('First');
  await wait(700);
  draft.change('First and second');
  await wait(700);
  expect(saved).toEqual(['First and second']);
  // The second save has ended, but the first is still counted as under way, and the state turns to
  // saved only when that count is back at zero.
  expect(draft.store.get().save).toBe('saving');
  answer();
  await wait(0);
  expect(draft.store.get().save).toBe('saved');
});

test('a refused save keeps the text and says so, and the next try sends it', async () => {
  const { draft, saveNote, saved } = await open();
  saveNote.mockResolvedValueOnce(refusal);
  draft.change('Mine');
  await wait(700);
  expect(draft.store.get()).toMatchObject({ text: 'Mine', save: 'failed' });
  // The refusal marked the text as pending again, which is why a flush without new typing sends
  // it.
  await draft.flush();
  expect(saved).toEqual(['Mine']);
  expect(draft.store.get().save).toBe('saved');
});

test('a note that only the open page holds is not called saved', async () => {
  const { draft, saveNote } = await open();
  // The save itself is accepted here. Only the check that follows it says that the write isn't
  // kept.
  const kept = jest.spyOn(documents, 'areWritesKept').mockResolvedValue(false);
  draft.change('Mine');
  await wait(700);
  expect(draft.store.get().save).toBe('failed');
  kept.mockResolvedValue(true);
  await draft.flush();
  expect(draft.store.get().save).toBe('saved');
  // With nothing pending, the second flush repeats the check alone and doesn't send the note
  // again.
  expect(saveNote).toHaveBeenCalledTimes(1);
});

test('nobody writes over a note that could not be read', async () => {
  const { draft, getNoteByLinkedContentId, saveNote } = await open(noteOf('Old'));
  // Holds for one read, so the last `load` in this test gets the stored note again.
  getNoteByLinkedContentId.mockResolvedValueOnce(refusal);
  await draft.load();
  draft.change('Over it');
  // Well past the 700 ms, so a timer would have fired if the change had been taken.
  await wait(2000);
  expect(draft.store.get().note).toBe('failed');
  expect(saveNote).not.toHaveBeenCalled();
  await draft.load();
  expect(draft.store.get()).toMatchObject({ note: 'ready', text: 'Old' });
});

test('what another device wrote shows on the way back to the front, but never over what is being written', async () => {
  const { draft, getNoteByLinkedContentId, keepNote } = await open(noteOf('Old'));
  const theirs = noteOf('Old and theirs');
  getNoteByLinkedContentId.mockResolvedValue(theirs);
  await draft.readAgain();
  expect(draft.store.get().text).toBe('Old and theirs');

  // Not awaited yet: the change has to fall between the question and its answer. The draft looks
  // again after the answer whether something is pending, and then drops what it read.
  const reading = draft.readAgain();
  draft.change('Old, theirs and mine');
  await reading;
  await wait(700);
  expect(keepNote).toHaveBeenCalledWith(lesson, 'Old, theirs and mine', 'Old and theirs');
  expect(draft.store.get().text).toBe('Old, theirs and mine');
});

test('a blank text begins no note', async () => {
  const { draft, saveNote } = await open();
  draft.change('  ');
  // Typing had set the state to saving. The flush finds only spaces and no held note, and puts it
  // back to idle.
  await draft.flush();
  expect(saveNote).not.toHaveBeenCalled();
  expect(draft.store.get().save).toBe('idle');
});
