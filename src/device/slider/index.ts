import type { AsSlider } from './types';

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

export const asSlider: AsSlider = (onStep) => ({
  accessible: true,
  // The browser's word for it, "slider", says nothing to an iPhone.
  accessibilityRole: 'adjustable',
  accessibilityActions: ACTIONS,
  onAccessibilityAction: ({ nativeEvent }) => onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
});
