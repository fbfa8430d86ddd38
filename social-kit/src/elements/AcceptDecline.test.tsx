/*
 * Presses both answers while the first is still on its way, then refuses it by hand through the
 * captured `reject`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { AcceptDecline } from './AcceptDecline';

it('takes one answer, and gives the buttons back when it is refused', async () => {
  let refuse = (_: Error) => {};
  const send = jest.fn(() => new Promise<void>((_, reject) => (refuse = reject)));
  const onRefused = jest.fn();
  render(<AcceptDecline send={send} onRefused={onRefused} />);

  fireEvent.press(screen.getByRole('button', { name: 'Decline' }));
  // Has no effect, because both buttons are disabled as soon as one answer is given.
  fireEvent.press(screen.getByRole('button', { name: 'Accept' }));
  expect(send.mock.calls).toEqual([['Decline']]);

  await act(async () => refuse(new Error('offline')));
  expect(onRefused).toHaveBeenCalledWith('Decline');
  fireEvent.press(screen.getByRole('button', { name: 'Accept' }));
  expect(send).toHaveBeenLastCalledWith('Accept');
});
