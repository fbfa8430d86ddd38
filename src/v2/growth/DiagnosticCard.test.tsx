/*
 * Renders the real card with its children and checks the texts shown and which handler a press
 * reaches. The API module, useLoad and the safe-area insets are replaced, so nothing is fetched.
 * Both tests go through show(), which fills in default props, and share two mock handlers whose
 * calls are counted.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { DiagnosticCard, type DiagnosticCardProps } from './DiagnosticCard';

jest.mock('@/api/diagnostic', () => ({}));
jest.mock('@/hooks/useLoad', () => ({ useLoad: () => ({ data: { takenCount: 1234 } }) }));

const scores = { financial: 0.63, intellectual: 0.7, emotional: 0.55, physical: 0.8, relationships: 0.42 };
const onPress = jest.fn();
const onPressRetake = jest.fn();
const show = (props: Partial<DiagnosticCardProps>) =>
  render(
    <DiagnosticCard
      canRetake
      inProgress={false}
      answeredCount={0}
      questionCount={50}
      onPress={onPress}
      onPressRetake={onPressRetake}
      {...props}
    />,
  );
// The handlers live as long as the module, so without this the counts of one case would run on
// into the next.
beforeEach(() => jest.clearAllMocks());

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));

it('invites to begin, and to go on', () => {
  show({});
  expect(screen.getByText('1,234')).toBeTruthy();
  fireEvent.press(screen.getByText('Start the diagnostic'));
  expect(onPress).toHaveBeenCalledTimes(1);

  show({ inProgress: true, answeredCount: 23 });
  expect(screen.getByText(/^You’re 23 of 50 questions in/)).toBeTruthy();
  expect(screen.getByText('Resume survey')).toBeTruthy();
});

it.each([
  [{ inProgress: true, canRetake: true }, 'Your next check-in is under way.', 'Resume'],
  [{ canRetake: true }, 'Your next quarterly check-in is ready.', 'Retake now'],
  [{ canRetake: false }, 'Retake next quarter to see how far you’ve grown.', 'Retake now'],
])('shows the result, and offers the next check-in with %o', (props, text, link) => {
  // Months count from 0 in Date, so this is 3 May 2026, which gives Q2.
  show({ scores, latestAt: new Date(2026, 4, 3).getTime(), ...props });
  for (const shown of ['KELO · Q2 2026 · YOUR RESULTS', '6.3', '4.2', text])
    expect(screen.getByText(shown)).toBeTruthy();
  // The five shares add up to 3.1, a mean of 0.62. The pattern is open at the end because " /100"
  // follows in the same text.
  expect(screen.getByText(/^62/)).toBeTruthy();

  fireEvent.press(screen.getByText(link));
  expect([onPress, onPressRetake].map((handler) => handler.mock.calls.length)).toEqual([0, 1]);
  fireEvent.press(screen.getByText('View my report'));
  fireEvent.press(screen.getByText('Tap to view report'));
  expect([onPress, onPressRetake].map((handler) => handler.mock.calls.length)).toEqual([2, 1]);
});
