import { createToasts } from './createToasts';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('shows every toast at once, each for its own time', () => {
  const { toasts, value } = createToasts();
  const shown = () => toasts.get().list.map(({ message }) => message);
  value.showToast('Long', 4000);
  value.showToast('Plain');
  value.showToast('Zero', 0);
  expect(shown()).toEqual(['Long', 'Plain', 'Zero']);
  jest.advanceTimersByTime(1000);
  expect(shown()).toEqual(['Long']);
  jest.advanceTimersByTime(3000);
  expect(shown()).toEqual([]);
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
