/*
 * Checks how long messages stay, which of them are shown together, how much room is kept at the
 * lower edge and what the dialog remembers. Jest's fake timers replace real waiting, so a removal
 * can be checked to the millisecond.
 */
import { createToasts } from './createToasts';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function opened() {
  const { toasts, value } = createToasts();
  return { ...value, toasts, shown: () => toasts.get().list.map(({ message }) => message) };
}

it('shows every toast at once, each for its own time and until it can be read', () => {
  const { showToast, shown } = opened();
  // 29 characters at 60 ms each make 1740 ms, more than the default of 1000: it is there after one
  // second and gone after two.
  const sentence = 'Please check your connection.';
  showToast('Long', 4000);
  showToast('Plain');
  showToast('Zero', 0);
  showToast(sentence);
  expect(shown()).toEqual(['Long', 'Plain', 'Zero', sentence]);
  jest.advanceTimersByTime(1000);
  expect(shown()).toEqual(['Long', sentence]);
  jest.advanceTimersByTime(1000);
  expect(shown()).toEqual(['Long']);
  jest.advanceTimersByTime(2000);
  expect(shown()).toEqual([]);
});

it('shows one at a time, each for its full time, while an interface lends its look', () => {
  const { showToast, lendLook, shown, toasts } = opened();
  const release = lendLook({ Message: () => null, shownMs: 2600 });
  // The 9000 has no effect, because the lent look sets 2600.
  showToast('Saved', 9000);
  jest.advanceTimersByTime(2000);
  showToast('Saved');
  expect(toasts.get().list).toHaveLength(1);
  // The first message's timer fires at 2600 and removes only its own id. The second, shown at
  // 2000, stays until 4600.
  jest.advanceTimersByTime(2599);
  expect(shown()).toEqual(['Saved']);
  jest.advanceTimersByTime(1);
  expect(shown()).toEqual([]);
  release();
  showToast('Saved');
  jest.advanceTimersByTime(1000);
  expect(shown()).toEqual([]);
});

it('keeps messages above the highest of what stands at the lower edge', () => {
  const { toasts, keepFree } = opened();
  const releaseBar = keepFree(100);
  const releasePlayer = keepFree(168);
  expect(toasts.get().foot).toBe(168);
  // Releases may come in any order; each frees only its own entry, and the highest one left
  // counts.
  releasePlayer();
  expect(toasts.get().foot).toBe(100);
  releaseBar();
  expect(toasts.get().foot).toBe(0);
});

it('keeps what the dialog before was given, until it is replaced', () => {
  const { modal, value } = createToasts();
  value.showModal({
    title: 'Offline',
    message: 'No connection',
    buttonLabel: 'Retry',
    backdropDismiss: false,
  });
  value.hideModal();
  value.showModal({ message: 'Still none' });
  expect(modal.get()).toMatchObject({
    isVisible: true,
    settings: { title: 'Offline', message: 'Still none', buttonLabel: 'Retry', backdropDismiss: false },
  });
});
