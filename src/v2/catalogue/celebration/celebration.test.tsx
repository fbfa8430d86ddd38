/*
 * Renders a goal row with the real hook and sparks under fake timers, and checks that its text
 * rests, restarts and stays still when mounted anew. The flags are tested apart from that,
 * straight against their store.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import Animated, { setUpTests } from 'react-native-reanimated';

import { hasCelebrated, markCelebrated } from './flags';
import { SparkleBurst } from './SparkleBurst';
import { useGoalCelebration } from './useGoalCelebration';

// Adds the `toHaveAnimatedStyle` matcher that the tests below use.
beforeAll(() => setUpTests());

function GoalRow({ playKey }: { playKey: number }) {
  const { starStyle, kickerStyle } = useGoalCelebration(playKey);
  return (
    <>
      <Animated.View testID="star" style={starStyle}>
        {playKey > 0 && <SparkleBurst playKey={playKey} />}
      </Animated.View>
      <Animated.View testID="kicker" style={kickerStyle}>
        <Text>Goal</Text>
      </Animated.View>
    </>
  );
}

it('shows the goal at rest, and starts over with each celebration', () => {
  jest.useFakeTimers();
  const { rerender } = render(<GoalRow playKey={0} />);
  const kicker = () => screen.getByTestId('kicker');
  expect(kicker()).toHaveAnimatedStyle({ opacity: 1, transform: [{ translateX: 0 }] });
  // The text slides for 700 ms, so it is still under way after 100 ms and at rest 1200 ms later.
  // The second key proves that a finished run can start over.
  for (const playKey of [1, 2]) {
    rerender(<GoalRow playKey={playKey} />);
    jest.advanceTimersByTime(100);
    expect(kicker()).not.toHaveAnimatedStyle({ opacity: 1 });
    jest.advanceTimersByTime(1200);
    expect(kicker()).toHaveAnimatedStyle({ opacity: 1 });
  }
  // When the page is opened again, only the ring and the sparks play once more: the text is there at once.
  screen.unmount();
  render(<GoalRow playKey={2} />);
  jest.advanceTimersByTime(100);
  expect(kicker()).toHaveAnimatedStyle({ opacity: 1 });
  jest.useRealTimers();
});

// The same id under another kind stays uncelebrated, since the kind is part of the key.
it('celebrates a goal once a device', () => {
  expect(hasCelebrated('path', 'p')).toBe(false);
  markCelebrated('path', 'p');
  expect([hasCelebrated('path', 'p'), hasCelebrated('board', 'p')]).toEqual([true, false]);
});
