import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import * as documents from '@/services/documents';
import { getProjectErrorForCode } from '@/utils/errors';
import { createNoteDraft } from './createNoteDraft';

const lesson = { id: 'a', title: 'A' } as Lesson;
const noteOf = (text: string) => ({ id: 'note', linkedContentId: 'a', text }) as Note;
const refusal = getProjectErrorForCode('genericTryAgain');

async function open(stored?: Note, held?: Note) {
  const notes = {
    getNoteByLinkedContentId: jest.fn(async (): Promise<any> => stored),
    heldNote: () => held,
    saveNote: jest.fn(async (_: Lesson, text: string): Promise<any> => noteOf(text)),
    keepNote: jest.fn(),
  };
  const draft = createNoteDraft(lesson, notes);
  const atFirst = draft.store.get();
  await draft.load();
  return { draft, atFirst, ...notes };
}
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('quick typing is saved once, and with the stored note', async () => {
  const stored = noteOf('Old');
  const { draft, saveNote } = await open(stored);
  expect(draft.store.get().text).toBe('Old');
  for (const text of ['Old a', 'Old an', 'Old and new']) {
    draft.change(text);
    await wait(300);
  }
  expect(saveNote).not.toHaveBeenCalled();
  await wait(400);
  expect(saveNote.mock.calls).toEqual([[lesson, 'Old and new', undefined, stored]]);
  expect(draft.store.get().save).toBe('saved');
});

test('a lesson that is opened again shows its note while it is read anew', async () => {
  const { draft, atFirst } = await open(noteOf('Written on elsewhere'), noteOf('Written'));
  expect(atFirst).toMatchObject({ note: 'loading', text: 'Written' });
  expect(draft.store.get()).toMatchObject({ note: 'ready', text: 'Written on elsewhere' });
});

test('what is written during a save follows it, on the note that it made', async () => {
  const { draft, saveNote } = await open();
  let answer = (_: Note) => {};
  saveNote.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  draft.change('First');
  await wait(700);
  draft.change('First and second');
  await wait(2000);
  expect(saveNote).toHaveBeenCalledTimes(1);
  const made = noteOf('First');
  answer(made);
  await wait(0);
  expect(saveNote).toHaveBeenLastCalledWith(lesson, 'First and second', undefined, made);
  expect(draft.store.get().save).toBe('saved');
});

test('a refused save keeps the text and says so, and the next try sends it', async () => {
  const { draft, saveNote } = await open();
  saveNote.mockResolvedValueOnce(refusal);
  draft.change('Mine');
  await wait(700);
  expect(draft.store.get()).toMatchObject({ text: 'Mine', save: 'failed' });
  await draft.flush();
  expect(saveNote).toHaveBeenLastCalledWith(lesson, 'Mine', undefined, undefined);
  expect(draft.store.get().save).toBe('saved');
});

test('a refused save does not take the place of what was written meanwhile', async () => {
  const { draft, saveNote } = await open();
  let answer = (_: typeof refusal) => {};
  saveNote.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  draft.change('First');
  await wait(700);
  draft.change('First and second');
  await wait(700);
  answer(refusal);
  await wait(0);
  await draft.flush();
  expect(saveNote).toHaveBeenLastCalledWith(lesson, 'First and second', undefined, undefined);
});

test('a note that only the open page holds is not called saved', async () => {
  const { draft, saveNote } = await open();
  const kept = jest.spyOn(documents, 'areWritesKept').mockResolvedValue(false);
  draft.change('Mine');
  await wait(700);
  expect(draft.store.get().save).toBe('failed');
  kept.mockResolvedValue(true);
  await draft.flush();
  expect(draft.store.get().save).toBe('saved');
  expect(saveNote).toHaveBeenCalledTimes(1);
});

test('nobody writes over a note that could not be read', async () => {
  const { draft, getNoteByLinkedContentId, saveNote } = await open(noteOf('Old'));
  getNoteByLinkedContentId.mockResolvedValueOnce(refusal);
  await draft.load();
  draft.change('Over it');
  await wait(2000);
  expect(draft.store.get().note).toBe('failed');
  expect(saveNote).not.toHaveBeenCalled();
  await draft.load();
  expect(draft.store.get()).toMatchObject({ note: 'ready', text: 'Old' });
});

test('what another device wrote shows on the way back to the front, but never over what is being written', async () => {
  const { draft, getNoteByLinkedContentId, saveNote } = await open(noteOf('Old'));
  const theirs = noteOf('Old and theirs');
  getNoteByLinkedContentId.mockResolvedValue(theirs);
  await draft.readAgain();
  expect(draft.store.get().text).toBe('Old and theirs');

  const reading = draft.readAgain();
  draft.change('Old, theirs and mine');
  await reading;
  await wait(700);
  expect(saveNote).toHaveBeenCalledWith(lesson, 'Old, theirs and mine', undefined, theirs);
});

test('a blank text begins no note', async () => {
  const { draft, saveNote } = await open();
  draft.change('  ');
  await draft.flush();
  expect(saveNote).not.toHaveBeenCalled();
  expect(draft.store.get().save).toBe('idle');
});
