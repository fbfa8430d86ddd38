/*
 * Checks that a refused write brings up one message, and none when the write is marked quiet. Both
 * events leave `isAwaited` unset, so `quiet` alone decides; the quiet one goes first, while no
 * message is on the screen yet.
 */
import { act, render, screen } from '@testing-library/react-native';

import { Failure } from '@/services/failure';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import { ToastProvider } from './ToastProvider';

it('tells of a write that was refused after it was shown as saved, unless nobody had asked for it', () => {
  render(<ToastProvider />);
  const refuse = (quiet?: boolean) =>
    act(() =>
      WRITE_REFUSED_EVENT.emit({
        write: { kind: 'delete', path: 'notes/1', quiet },
        failure: new Failure('refused', 'No'),
      }),
    );
  refuse(true);
  expect(screen.queryByText(/try again/i)).toBeNull();
  refuse();
  expect(screen.getAllByText(/try again/i)).toHaveLength(1);
});
