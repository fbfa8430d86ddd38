/*
 * Checks the queue without drawing anything: the order of questions, that an answer counts once,
 * and which button leaves a dialog.
 */
import { answer, ask, questions, wayOut } from './queue';

const shown = () => questions.get().list[0];

// The store outlives each test, so a question left over would come first in the next one.
afterEach(() => questions.set({ list: [] }));

it('asks one question after the other, in the order they came', () => {
  ask({ title: 'First' });
  ask({ title: 'Second' });
  expect(shown().title).toBe('First');
  answer(shown().id);
  expect(shown().title).toBe('Second');
});

it('runs a choice once, after its dialog is gone, so that it may ask the next question', () => {
  const onPress = jest.fn(() => ask({ title: 'Next' }));
  ask({ title: 'Link accounts?', buttons: [{ text: 'Continue', onPress }] });
  const { id, buttons } = shown();
  answer(id, buttons[0]);
  // The id has left the queue by now, so this second press neither runs `onPress` again nor takes
  // away "Next", which has an id of its own.
  answer(id, buttons[0]);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(questions.get().list.map(({ title }) => title)).toEqual(['Next']);
});

it.each([
  ['the only button', [{ text: 'OK', onPress: () => {} }], 'OK'],
  ['the cancelling one', [{ text: 'Go' }, { text: 'Cancel', style: 'cancel', onPress: () => {} }], 'Cancel'],
  ['one that does nothing', [{ text: 'Reset', onPress: () => {} }, { text: 'OK' }], 'OK'],
  [
    'none',
    [
      { text: 'Yes', onPress: () => {} },
      { text: 'No', onPress: () => {} },
    ],
    undefined,
  ],
] as const)('leaves by %s', (_, buttons, text) => {
  expect(wayOut(buttons)?.text).toBe(text);
});
