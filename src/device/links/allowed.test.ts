import { isOutsideAddress } from './allowed';

it.each([
  ['https://kelo.example.com/faq', true],
  ['HTTP://example.org', true],
  ['mailto:someone@example.org', true],
  ['javascript:alert(1)', false],
  [' javascript:alert(1)', false],
  ['intent://scan#Intent;end', false],
  ['file:///etc/passwd', false],
  ['kelo.example.com', false],
  ['', false],
])('%s may be opened: %s', (address, expected) => {
  expect(isOutsideAddress(address)).toBe(expected);
});
