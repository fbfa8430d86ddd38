import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { journalDayId, journalRecord, pathOf } from '@/api/journal/journalRecord';
import type { Profile } from '@/api/profile/types';
import { JournalingContext, journalingDefaults } from '@/contexts/JournalingContext';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { clock } from '@/utils/clock';
import { getProjectErrorForCode, type ProjectError } from '@/utils/errors';
import { ReflectionCard } from './ReflectionCard';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));
jest.mock('@/api/journal/days', () => ({ markReflectionQuestionsAsSeen: jest.fn() }));
jest.mock('@/api/journal', () => ({
  getReflectionReplyCount: { id: 1, options: {}, ask: () => new Promise(() => {}) },
}));
jest.useFakeTimers();

const real = { key: 'r', responseKey: 'answer', quote: 'A quote', prompt: 'And you?', replyCount: 12_500 };
const saveJournalingAnswers = jest.fn(async (): Promise<ProjectError | undefined> => undefined);
const card = (savedAnswer?: string) => (
  <ProfileContext value={{ ...profileDefaults, currentProfile: { id: 'nora' } as Profile }}>
    <JournalingContext value={{ ...journalingDefaults, saveJournalingAnswers }}>
      <ReflectionCard real={{ ...real, savedAnswer }} />
    </JournalingContext>
  </ProfileContext>
);
const field = () => screen.getByPlaceholderText('Add your answer…');

function answer(text: string) {
  fireEvent.changeText(field(), text);
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
}

test('an answer is handed on without the spaces around it, and can be changed', async () => {
  const { rerender } = render(card());
  expect(screen.getByText(/12,500/)).toBeTruthy();
  answer('   ');
  answer('  Sleep  ');
  await waitFor(() => expect(saveJournalingAnswers).toHaveBeenCalledTimes(1));
  expect(saveJournalingAnswers).toHaveBeenCalledWith(
    expect.objectContaining({ questionKey: 'r', responseKey: 'answer', data: 'Sleep' }),
  );
  rerender(card('Sleep'));
  await waitFor(() => expect(screen.getByText('✓')).toBeTruthy());

  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  expect(field().props.value).toBe('Sleep');
});

test('a refused answer goes back into the field, which leaves alone what is done since', async () => {
  saveJournalingAnswers.mockResolvedValueOnce(getProjectErrorForCode('generic'));
  render(card('Tea'));
  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  expect(field().props.autoFocus).toBe(true);
  answer('Sleep');
  await waitFor(() => expect(field().props.autoFocus).toBeFalsy());
  expect(field().props.value).toBe('Sleep');
  expect(screen.queryByText('✓')).toBeNull();
});

test('an answer that comes from elsewhere leaves what is being typed alone', () => {
  const { rerender } = render(card());
  fireEvent.changeText(field(), 'Half a sen');
  rerender(card('From the other phone'));
  expect(field().props.value).toBe('Half a sen');
});

test('what was typed before a reload does not take the place of an answer that came since', async () => {
  const { unmount } = render(card());
  fireEvent.changeText(field(), 'Half a sentence');
  unmount();
  const today = pathOf('nora', { questionType: 'reflection', dayId: journalDayId(clock.now()) });
  journalRecord.hear('nora', { [today]: { r: { answer: { data: 'From the other phone' } } } });
  render(card());
  answer('A whole sentence');
  await waitFor(() =>
    expect(saveJournalingAnswers).toHaveBeenLastCalledWith(
      expect.objectContaining({ data: 'A whole sentence', before: '' }),
    ),
  );
});
