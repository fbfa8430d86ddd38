import type { ViewProps } from 'react-native';

/** Properties that let the arrow keys move a control with the role "slider". Screen readers have actions for it. */
export type SliderKeys = (onStep: (direction: 1 | -1) => void) => ViewProps;
