/*
 * Checks the sign-in validators against sample texts, one table row for each address and plain
 * boundary lengths for names and passwords.
 */
import { isEmail, isFirstName, isPassword } from './validators';

// No dot is needed after the @, but blanks and a trailing line break must fail.
it.each([
  ['nora.ellenby@example.com', true],
  ["o'hara+news@mail-1.example.org", true],
  ['nora@localhost', true],
  ['', false],
  ['@example.com', false],
  ['nora@', false],
  ['nora@example..com', false],
  ['nora@example.com.', false],
  ['nora ellenby@example.com', false],
  ['nora@example.com ', false],
  ['nora@example.com\n', false],
])('tells whether %p is an e-mail address', (text, expected) => {
  expect(isEmail(text)).toBe(expected);
});

it('counts characters, blanks included', () => {
  expect([isFirstName('A'), isFirstName('Al'), isFirstName('  ')]).toEqual([false, true, true]);
  expect([isPassword('1234567'), isPassword('12345678')]).toEqual([false, true]);
});
