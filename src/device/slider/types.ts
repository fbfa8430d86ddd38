import type { ViewProps } from 'react-native';

/**
 * Properties of a view that stands for a value between two ends: the arrow keys move it, and so do the gestures that
 * screen readers have for it.
 */
export type AsSlider = (onStep: (direction: 1 | -1) => void) => ViewProps;
