/*
 * Checks that a press in the sidebar closes the player and leads somewhere, with a real shell and
 * empty callbacks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import type { Lesson } from '@/api/lessons/types';
import { trackPlayerDefaults } from '@/contexts/TrackPlayerContext';
import { createShell } from './createShell';
import { ShellSidebar } from './ShellSidebar';

// The sidebar adds these insets to its padding. Zeros stand in for them, so no provider is needed.
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));

// One tab, one shortcut and the profile button. A selected tab above index 0 or at least one open
// place counts as shown.
test.each(['Mentors', 'My Notes', 'View profile'])(
  '"%s" shows what it opens, also beside the player',
  (label) => {
    const shell = createShell(
      () => {},
      trackPlayerDefaults,
      () => {},
    );
    shell.player.playRealLesson('', 'a', { id: 'a', title: 'A' } as Lesson);
    render(<ShellSidebar shell={shell} />);
    fireEvent.press(screen.getByText(label));
    expect(shell.player.store.get().card).toBeUndefined();
    expect(shell.tabs.store.get().activeIndex || shell.places.store.get().open.length).toBeGreaterThan(0);
  },
);
