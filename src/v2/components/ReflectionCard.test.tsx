import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { getProjectErrorForCode } from '@/utils/errors';
import { ReflectionCard } from './ReflectionCard';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

const real = { key: 'r', quote: 'A quote', prompt: 'And you?', replyCount: 12_500 };
const field = () => screen.getByPlaceholderText('Add your answer…');

function answer(text: string) {
  fireEvent.changeText(field(), text);
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
}

test('an answer is handed on without the spaces around it, and can be changed', async () => {
  const onSubmit = jest.fn(async () => undefined);
  render(<ReflectionCard real={real} onSubmit={onSubmit} />);
  expect(screen.getByText(/12,500/)).toBeTruthy();
  answer('   ');
  answer('  Sleep  ');
  await waitFor(() => expect(screen.getByText('Sleep')).toBeTruthy());
  expect(onSubmit.mock.calls).toEqual([['Sleep']]);
  expect(screen.getByText('✓')).toBeTruthy();

  fireEvent.press(screen.getByRole('button', { name: 'Edit' }));
  expect(field().props.value).toBe('Sleep');
});

test('a refused answer goes back into the field', async () => {
  render(<ReflectionCard real={real} onSubmit={async () => getProjectErrorForCode('generic')} />);
  answer('Sleep');
  await waitFor(() => expect(field().props.value).toBe('Sleep'));
  expect(screen.queryByText('✓')).toBeNull();
});
