/*
 * Renders the header inside a level context that the tests control. One test covers what is shown
 * before and after the level is known, the other how long the drawer's look outlasts the drawer.
 */
import type { ComponentProps } from 'react';
import { act, render, screen } from '@testing-library/react-native';

import { LevelContext, levelDefaults } from '@/contexts/LevelContext';
import { AppHeader } from './AppHeader';
import { StreakDrawerGradient } from './StreakDrawerGradient';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));

type Props = Partial<ComponentProps<typeof AppHeader>>;
const nothing = () => {};
/**
 * `level` is 3 in both cases. Only the context's `state` decides whether the number or a dash
 * appears.
 */
const header = (props: Props, isKnown = true) => (
  <LevelContext
    value={{ ...levelDefaults, isLoaded: true, state: isKnown ? { level: 3, requirements: [] } : undefined }}
  >
    <AppHeader
      level={3}
      streak={0}
      onPressLevel={nothing}
      onPressStreak={nothing}
      onPressAvatar={nothing}
      wordmarkSweepKey={0}
      {...props}
    />
  </LevelContext>
);

it('shows a level once it is known, and opens the score only where there is one', () => {
  const { rerender } = render(header({}, false));
  expect(screen.getByText('LVL –')).toBeTruthy();
  expect(screen.queryByLabelText('KELO, show your score')).toBeNull();
  rerender(header({ onPressBrand: nothing }));
  expect(screen.getByText('LVL 3')).toBeTruthy();
  expect(screen.getByLabelText('KELO, show your score')).toBeTruthy();
});

it('keeps the look of the drawer until that has closed', () => {
  jest.useFakeTimers();
  const { rerender } = render(header({ drawer: 'growth' }));
  const hasDrawerLook = () => screen.UNSAFE_queryAllByType(StreakDrawerGradient).length > 0;
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

  // Closed for 200 ms and then opened again: the 300 ms that follow go past the end of the first
  // closing, which must no longer take the look away.
  rerender(header({}));
  wait(200);
  rerender(header({ drawer: 'growth' }));
  wait(300);
  expect(hasDrawerLook()).toBe(true);
  rerender(header({}));
  // Pins the moment: the look is still there at 219 ms and gone at 220.
  wait(219);
  expect(hasDrawerLook()).toBe(true);
  wait(1);
  expect(hasDrawerLook()).toBe(false);
  jest.useRealTimers();
});
