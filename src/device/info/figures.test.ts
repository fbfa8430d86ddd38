import { sized } from './figures';

it.each([
  [512, '512', 'bytes'],
  [1024, '1.0', 'KiB'],
  [1_048_575, '1024', 'KiB'],
  [1_500_000_000, '1.4', 'GiB'],
  [15_000_000, '14', 'MiB'],
  [NaN, '0', 'bytes'],
])('writes %p bytes as %s %s', (bytes, value, unit) => {
  expect(sized(bytes, '')).toMatchObject({ value, unit });
});
