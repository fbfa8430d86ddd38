/*
 * Checks which buttons a set of header props yields and which function a press on them gets.
 */
import { leftButton, pressOf, rightButton } from './headerSlots';

const run = () => {};
const Icon = () => null;

// Each row is a header with its expected left and right button. Rows with two claims to one side
// pin down which of them wins.
it.each([
  [{ hasSimpleBack: true, hasBackAsDismiss: true, onBack: run }, 'back-simple', undefined],
  [{ onBack: run }, 'back', undefined],
  [{ hasBackAsDismiss: true, hasSimpleDismiss: true }, 'back-as-dismiss', 'simpleDismiss'],
  [{ onDetails: run, hasDismiss: true }, undefined, 'dismiss'],
  [{ onCustom: run }, undefined, undefined],
  [{ onCustom: run, CustomIcon: Icon }, undefined, 'custom'],
])('gives %p its buttons', (header, left, right) => {
  expect(leftButton(header)).toBe(left);
  expect(rightButton(header)).toBe(right);
});

it('goes back where a header says nothing else', () => {
  const goBack = jest.fn();
  const onBack = jest.fn();
  expect(pressOf('back-simple', { onBack }, goBack)).toBe(onBack);
  // `onBack` serves left buttons only, so a dismissal without `onDismiss` falls through to
  // `goBack`.
  expect(pressOf('dismiss', { onBack }, goBack)).toBe(goBack);
});
