/*
 * Checks how error records are built and recognised. A code or a caught failure goes in, and the
 * record must carry a text for the member apart from the details for the logs. The last test
 * covers the guard by which callers tell such a record from data.
 */
import { getProjectErrorForCode, getProjectErrorFromRawError, isProjectError } from './errors';

// `toString` is the risky row: a plain lookup would find the inherited function and give it out as
// a message. Unknown codes and no code at all end at the generic text as well.
it.each([
  ['genericTryAgain', 'Something went wrong. Please try again.'],
  ['level_event_rejected', 'Something went wrong'],
  ['toString', 'Something went wrong'],
  [undefined, 'Something went wrong'],
])('code %s reads "%s"', (code, message) => {
  // The code stays as it was given even where the text falls back, so a caller can still tell
  // `level_event_rejected` from others.
  const error = getProjectErrorForCode(code, 'why');
  expect(error).toMatchObject({ code, message, details: 'why' });
  expect(error.getUserMessage()).toBe(message);
});

it('keeps a failure’s own words from the member, and its kind for the caller', () => {
  // The failure is a real `Error` with `kind` added, since `message` and `kind` are the two
  // members read from it. The kind `offline` picks the text, and the words of the error go to
  // `details`.
  const failure = Object.assign(new Error('secret words'), { kind: 'offline' });
  expect(getProjectErrorFromRawError(failure, 'cloudFunction')).toMatchObject({
    code: 'cloudFunction',
    message: 'There is no connection to Kelo. Check your internet and try again.',
    details: 'secret words',
    kind: 'offline',
  });
  // Nothing was thrown and the category is empty: an empty object stands in for the failure, so
  // reading its members doesn't throw, and an empty category counts as none.
  expect(getProjectErrorFromRawError(undefined, '')).toMatchObject({ code: 'custom', details: undefined });
});

it('gives the error record itself, and nothing for anything else', () => {
  const error = getProjectErrorForCode('generic');
  // `toBe` asks for the very same object: the guard returns its argument, not `true`, whatever its
  // type says.
  expect(isProjectError(error)).toBe(error);
  // null needs its own check, because its `typeof` is "object" and `in` throws on it. The empty
  // list and the lesson get past that check and fail only for want of `getUserMessage`.
  for (const value of [undefined, null, 'error', [], { id: 'lesson' }])
    expect(isProjectError(value)).toBeUndefined();
});
