/*
 * Renders a part that throws inside the boundary, then checks the report, the callback and the way
 * back through the retry button.
 */
import { Text } from 'react-native';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { reportCrash } from '@/services/crashReports';
import { AppErrorBoundary } from './AppErrorBoundary';

jest.mock('@/services/crashReports', () => ({ reportCrash: jest.fn() }));

test('a part that fails is reported under its name and can be built anew', () => {
  // React writes caught render errors to the console, which would clutter the test's output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const broken = new Error('no picture');
  let fails = true;
  const Part = () => {
    if (fails) throw broken;
    return <Text>Today</Text>;
  };
  const onError = jest.fn();
  render(
    <AppErrorBoundary area="player" onError={onError}>
      <Part />
    </AppErrorBoundary>,
  );
  expect(reportCrash).toHaveBeenCalledWith(broken, 'player');
  expect(onError).toHaveBeenCalledTimes(1);
  // Has to change before the press, because the retry renders the part again at once.
  fails = false;
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.getByText('Today')).toBeTruthy();
});
