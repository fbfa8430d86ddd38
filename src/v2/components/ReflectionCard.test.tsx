/*
 * Tests the card together with the real journaling operations, the real record of answers and the
 * real store of unsaved ones; only the requests behind them are mocked. A test types and presses
 * as a member would, or lets an answer arrive through `hear`, and then looks at the field or at
 * what `saveAnswer` was given. Unmounting and rendering again stands for a reload. Record, drafts
 * and recorded calls are shared by the tests, which is why each uses a question key of its own.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { saveAnswer } from '@/api/journal/days';
import { journalDayId, journalRecord, pathOf } from '@/api/journal/journalRecord';
import type { Profile } from '@/api/profile/types';
import { unsavedAnswers } from '@/api/journal/unsavedAnswers';
import { JournalingContext, journalingDefaults } from '@/contexts/JournalingContext';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { createJournaling } from '@/providers/JournalingProvider/createJournaling';
import { clock } from '@/utils/clock';
import { addDaysToDate } from '@/utils/dateFormat';
import { getProjectErrorForCode } from '@/utils/errors';
import { ReflectionCard } from './ReflectionCard';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));
// Saving succeeds at once unless a test says otherwise: `undefined` means that there was no error.
jest.mock('@/api/journal/days', () => ({
  markReflectionQuestionsAsSeen: jest.fn(),
  readWritten: async () => true,
  lastStoredText: () => undefined,
  saveAnswer: jest.fn(async () => undefined),
}));
// The reply count never arrives, so the card keeps to the one in `real`, which the first test
// finds as 12,500.
jest.mock('@/api/journal', () => ({
  getReflectionReplyCount: { id: 1, options: {}, ask: () => new Promise(() => {}) },
  getJournalTabData: { orError: () => new Promise(() => {}) },
  getJournalCalendarOverview: { orError: async () => [] },
}));
// `waitFor` moves the faked time on by itself, so the tests need no timer calls of their own.
jest.useFakeTimers();

const real = { responseKey: 'answer', quote: 'A quote', prompt: 'And you?', replyCount: 12_500 };
const later = async () => undefined;
const journaling = createJournaling({ sendEvent: later, refreshData: later, showToast: () => {} });
/** The texts that were sent, each with what it takes the place of. */
const sent = (key: string) =>
  jest
    .mocked(saveAnswer)
    .mock.calls.filter(([, { questionKey }]) => questionKey === key)
    .map(([, { text, before }]) => [text, before]);
/**
 * `savedAnswer` is an answer that comes with the question, while `hear` brings one through the
 * record. Without `date` the card is about today.
 */
const card = (key: string, savedAnswer?: string, date?: Date) => (
  <ProfileContext value={{ ...profileDefaults, currentProfile: { id: 'nora' } as Profile }}>
    <JournalingContext value={{ ...journalingDefaults, ...journaling.operations }}>
      <ReflectionCard real={{ ...real, key, savedAnswer }} date={date} />
    </JournalingContext>
  </ProfileContext>
);
const field = () => screen.getByPlaceholderText('Add your answer…');

function answer(text: string) {
  fireEvent.changeText(field(), text);
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
}
/**
 * Worked out once from today's date, so that `hear` writes to the place where a card without
 * `date` looks.
 */
const today = pathOf('nora', { questionType: 'reflection', dayId: journalDayId(clock.now()) });
/** Another device, or an earlier start, has answered the day's question. */
const hear = (key: string, data: string) =>
  act(() => journalRecord.hear('nora', { [today]: { [key]: { answer: { data } } } }));

// The same member as in `card` and `hear`; with another one the answers would be kept apart from
// what the card reads.
beforeAll(() => journaling.setMember('nora'));

test('an answer is handed on without the spaces around it, and can be changed', async () => {
  render(card('first'));
  expect(screen.getByText(/12,500/)).toBeTruthy();
  // Only spaces: nothing is sent, as the list at the end shows, which has just the two real
  // answers.
  answer('   ');
  answer('  Sleep  ');
  await waitFor(() => expect(screen.getByText('✓')).toBeTruthy());
  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  expect(field().props.value).toBe('Sleep');
  answer('Sleep more');
  await waitFor(() => expect(screen.getByText('Sleep more')).toBeTruthy());
  expect(sent('first')).toEqual([
    ['Sleep', ''],
    ['Sleep more', 'Sleep'],
  ]);
});

test('a refused answer goes back into the field, which leaves alone what is done since', async () => {
  // Refuses just the next answer: it is handed back to the unsaved ones, and the error tells the
  // card that it was not stored.
  jest.mocked(saveAnswer).mockImplementationOnce(async (memberId, refused) => {
    await later();
    unsavedAnswers.takeBack(memberId, refused);
    return getProjectErrorForCode('generic');
  });
  render(card('refused', 'Tea'));
  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  expect(field().props.autoFocus).toBe(true);
  answer('Sleep');
  // The field is back, but no longer asks for the focus, because sending has ended the change. So
  // it does not pull the member away from whatever they do by then.
  await waitFor(() => expect(field().props.autoFocus).toBeFalsy());
  expect(field().props.value).toBe('Sleep');
  expect(screen.queryByText('✓')).toBeNull();
});

test('an answer that comes from elsewhere leaves what is being typed alone', () => {
  render(card('typing'));
  fireEvent.changeText(field(), 'Half a sen');
  hear('typing', 'From the other phone');
  expect(field().props.value).toBe('Half a sen');
});

test('the field stays while somebody empties it to begin anew', () => {
  hear('emptied', 'Sleep');
  const { unmount } = render(card('emptied'));
  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  fireEvent.changeText(field(), 'Sl');
  unmount();
  // The new card starts with `isChanging` false, and only the kept 'Sl' holds the field open.
  // Emptying it would bring 'Sleep' back in its place if `write` did not set `isChanging` first.
  render(card('emptied'));
  fireEvent.changeText(field(), '');
  expect(field().props.value).toBe('');
});

test('what was typed before a reload does not take the place of an answer that came since', async () => {
  const { unmount } = render(card('begun'));
  fireEvent.changeText(field(), 'Half a sentence');
  unmount();
  hear('begun', 'From the other phone');
  render(card('begun'));
  answer('A whole sentence');
  // The text was begun when there was no answer, so it is sent as replacing an empty one, although
  // another answer has come since.
  await waitFor(() => expect(sent('begun')).toEqual([['A whole sentence', '']]));
});

test('what was changed before a reload takes the place of the old answer, on its day alone', async () => {
  hear('changed', 'Sleep');
  const { unmount } = render(card('changed'));
  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  fireEvent.changeText(field(), 'Sleep mo');
  unmount();
  // The same question on another day must not find today's draft.
  const tomorrow = render(card('changed', undefined, addDaysToDate(clock.now(), 1)));
  expect(screen.queryByDisplayValue('Sleep mo')).toBeNull();
  tomorrow.unmount();
  render(card('changed'));
  expect(field().props.value).toBe('Sleep mo');
  answer('Sleep more');
  // What the draft replaces has outlasted the reload as well: still 'Sleep', not an empty text.
  await waitFor(() => expect(sent('changed')).toEqual([['Sleep more', 'Sleep']]));
});
