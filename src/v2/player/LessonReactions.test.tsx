import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { getLessonReaction, upsertLessonReaction } from '@/api/lessonReactions';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { getProjectErrorForCode } from '@/utils/errors';
import { LessonReactions } from './LessonReactions';

jest.mock('@/api/lessonReactions', () => ({
  getLessonReaction: { id: 1, ask: jest.fn(), options: {} },
  upsertLessonReaction: jest.fn(),
}));

const read = jest.mocked(getLessonReaction.ask);
const write = jest.mocked(upsertLessonReaction);
const frame = { x: 0, y: 0, width: 390, height: 844 };
const stored = (reaction: 'like' | 'dislike') => ({ userId: 'nora', lessonId: 'a', reaction });

const open = () =>
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets: { top: 0, left: 0, right: 0, bottom: 0 } }}>
      <ProfileContext value={{ ...profileDefaults, currentProfile: { id: 'nora' } as Profile }}>
        <LessonReactions lessonId="a" isVideo={false} />
      </ProfileContext>
    </SafeAreaProvider>,
  );
const press = (name: string) => act(async () => void fireEvent.press(screen.getByLabelText(name)));
const selected = () =>
  screen.queryAllByRole('button', { selected: true }).map((button) => button.props.accessibilityLabel);

beforeEach(() => {
  read.mockResolvedValue(undefined);
  write.mockReset().mockResolvedValue(undefined);
});

test('a tap wins over the stored reaction that arrives after it', async () => {
  let answer = (_: ReturnType<typeof stored>) => {};
  read.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  open();
  await press('Love it');
  await act(async () => answer(stored('dislike')));
  expect(selected()).toEqual(['Love it']);
  await press('Love it');
  expect(selected()).toEqual([]);
  expect(write.mock.calls.map(([{ reaction }]) => reaction)).toEqual(['superLike', 'none']);
});

test('a refused reaction gives way to what is stored', async () => {
  read.mockResolvedValue(stored('like'));
  open();
  await act(async () => {});
  write.mockResolvedValueOnce(getProjectErrorForCode('genericTryAgain'));
  await press('Dislike');
  expect(selected()).toEqual(['Like']);
  await press('Dislike');
  write.mockResolvedValueOnce(getProjectErrorForCode('genericTryAgain'));
  await press('Like');
  expect(selected()).toEqual(['Dislike']);
});

test('of several refused in a row none stays', async () => {
  read.mockResolvedValue(stored('like'));
  open();
  await act(async () => {});
  const refuse: (() => void)[] = [];
  write.mockImplementation(
    () => new Promise((resolve) => refuse.push(() => resolve(getProjectErrorForCode('genericTryAgain')))),
  );
  await press('Dislike');
  await press('Love it');
  await act(async () => refuse[0]());
  expect(selected()).toEqual(['Love it']);
  await act(async () => refuse[1]());
  expect(selected()).toEqual(['Like']);
});
