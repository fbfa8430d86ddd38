/*
 * Checks how the toast is announced and when a message ends, using the real component and the
 * shared store.
 */
import { AccessibilityInfo } from 'react-native';
import { act, render, screen } from '@testing-library/react-native';

import { store } from '../store/store';
import { Toast } from './Toast';

it('is heard: its area stands there before the text, and iPhones are told', () => {
  render(<Toast />);
  expect(screen.toJSON()).toMatchObject({ props: { 'aria-live': 'polite' }, children: null });
  act(() => store.ui.showToastMessage({ toastMessage: 'Post reported' }));
  screen.getByText('Post reported');
  expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenCalledWith('Post reported', {
    queue: true,
  });
});

it('tells once: what is told as the member leaves is over, and what comes meanwhile waits for them', () => {
  const { unmount } = render(<Toast />);
  act(() => store.ui.showToastMessage({ toastMessage: "Couldn't load comment" }));
  // Unmounting hides a message that is not about progress, so the second render finds nothing to
  // show.
  unmount();
  const again = render(<Toast />);
  expect(screen.queryByText("Couldn't load comment")).toBeNull();
  again.unmount();
  // No toast is mounted now, so the clean-up has already run and this message has to last until
  // the next mount.
  store.ui.showToastMessage({ toastMessage: 'Failed to create post' });
  render(<Toast />);
  screen.getByText('Failed to create post');
});
