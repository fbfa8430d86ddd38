import type { PressableProps } from 'react-native';

/**
 * Properties for each row (role "radio") of a single choice: the arrow keys choose the row before or after it. Screen
 * readers have gestures of their own.
 */
export type ChoiceKeys = Partial<PressableProps>;
