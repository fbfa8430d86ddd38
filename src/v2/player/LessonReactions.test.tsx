/*
 * Checks how a tapped reaction and a stored one settle which is shown, through the rendered
 * buttons and with the API mocked. Each test controls when the read answers, then taps by label
 * and looks at which buttons are selected. The orders covered are a stored answer arriving after a
 * tap, and a write refused while the first read is still open.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { getLessonReaction, upsertLessonReaction } from '@/api/lessonReactions';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { Failure } from '@/services/failure';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import type { Write } from '@/services/writes';
import { LessonReactions } from './LessonReactions';

jest.mock('@/api/lessonReactions', () => ({
  getLessonReaction: { id: 1, ask: jest.fn(), options: { of: ['reactions'] } },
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
/**
 * Returns the labels of all selected buttons, so comparing with a list of one also proves that no
 * second button is lit.
 */
const selected = () =>
  screen.queryAllByRole('button', { selected: true }).map((button) => button.props.accessibilityLabel);

// Replaces the promise a former test may have left in `read`. `write` is reset as well, because
// the first test compares its whole list of calls.
beforeEach(() => {
  read.mockResolvedValue(undefined);
  write.mockReset().mockResolvedValue(undefined);
});

test('a tap wins over the stored reaction that arrives after it', async () => {
  let answer = (_: ReturnType<typeof stored>) => {};
  // The promise runs its function at once, so `answer` is the real resolver before the component
  // asks. Calling it later decides when the read arrives.
  read.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  open();
  await press('Love it');
  await act(async () => answer(stored('dislike')));
  expect(selected()).toEqual(['Love it']);
  // A second tap on the selected reaction takes it back, which is written as `none`.
  await press('Love it');
  expect(selected()).toEqual([]);
  expect(write.mock.calls.map(([{ reaction }]) => reaction)).toEqual(['superLike', 'none']);
});

test('a refused reaction gives way to the stored one, though it was tapped before that was read', async () => {
  // Never settles, so the tap surely comes before any stored reaction is known.
  read.mockReturnValue(new Promise(() => {}));
  open();
  await press('Dislike');
  expect(selected()).toEqual(['Dislike']);
  // Must be set before the event: a read that starts after the refusal gets `like`, while the
  // first one stays open.
  read.mockResolvedValue(stored('like'));
  // The path ends in lesson id and member id, `a` and `nora`, matching what `open` renders. This
  // local `write` hides the mock of the same name.
  const write: Write = { kind: 'merge', path: 'lessonReactions/a_nora', fields: {} };
  await act(async () => WRITE_REFUSED_EVENT.emit({ write, failure: new Failure('refused', 'no') }));
  expect(selected()).toEqual(['Like']);
});
