import type { AsSlider } from './types';

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

export const asSlider: AsSlider = (onStep) => ({
  accessible: true,
  // React Native's own word for a slider: iPhones don't understand the role "slider".
  accessibilityRole: 'adjustable',
  accessibilityActions: ACTIONS,
  onAccessibilityAction: ({ nativeEvent }) => onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
});
