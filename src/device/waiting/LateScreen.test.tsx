/*
 * Follows a lazy screen through a failed load: the message, the way back, and the second load that
 * a new connection brings.
 */
import { Text } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { Connection } from '@/device/network/types';
import type { DeviceEvent } from '@/utils/deviceEvent';
import { captureLog } from '@/utils/log';
import { lazyScreen } from './lazyScreen';
import { LateScreen } from './LateScreen.web';

// The event is made inside the factory, since Jest moves this call above the imports. It is handed
// out as `connection`, so that the test can announce a network itself.
jest.mock('@/device/network', () => {
  const { deviceEvent } = jest.requireActual<typeof import('@/utils/deviceEvent')>('@/utils/deviceEvent');
  const connection = deviceEvent('connection');
  return { getConnection: async () => ({ kind: 'none' }), watchConnection: connection.listen, connection };
});
const { connection } = jest.requireMock<{ connection: DeviceEvent<Connection> }>('@/device/network');

test('a screen whose code is missing leads back, and is there once the connection is', async () => {
  captureLog(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const missing = Object.assign(new Error('Loading module failed'), { name: 'AsyncRequireError' });
  const load = jest.fn(async () => ({ default: () => <Text>The activity</Text> }));
  // Only the first load is refused; the next one falls through to the working function.
  const Activity = lazyScreen(load.mockRejectedValueOnce(missing));
  const onBack = jest.fn();
  render(
    <LateScreen onBack={onBack}>
      <Activity />
    </LateScreen>,
  );
  await screen.findByText("This screen couldn't be loaded.");
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(onBack).toHaveBeenCalled();
  // The boundary drops its error and draws the screen anew. Nothing was fetched yet, so the screen
  // calls `load` a second time.
  await act(async () => connection.emit({ kind: 'wifi' }));
  await screen.findByText('The activity');
  expect(load).toHaveBeenCalledTimes(2);
});
