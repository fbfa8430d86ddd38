import { lazy } from 'react';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { captureLog } from '@/utils/log';
import { LateScreen } from './LateScreen.web';

test('a screen whose code is missing leads back', async () => {
  captureLog(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const missing = Object.assign(new Error('Loading module failed'), { name: 'AsyncRequireError' });
  const Activity = lazy(() => Promise.reject(missing));
  const onBack = jest.fn();
  render(
    <LateScreen onBack={onBack}>
      <Activity />
    </LateScreen>,
  );
  await screen.findByText("This screen couldn't be loaded.");
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(onBack).toHaveBeenCalled();
});
