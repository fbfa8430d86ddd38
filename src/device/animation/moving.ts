import { useReducedMotion as asksForLess } from 'react-native-reanimated';

// The toolkit asks the device once, at the start: this is no hook in truth.
const isStill = asksForLess();

/**
 * Stands around every animation and transition of a style that moves, turns or stretches something: where the device
 * asks for less motion, things are at once where they belong. Fades and colours need no such care, nor do rings that say
 * that something is on its way.
 */
export const moving = <const T extends object>(style: T) => (isStill ? {} : style) as T;
