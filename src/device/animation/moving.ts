import { AccessibilityInfo } from 'react-native';

let isStill = false;

/** Runs before the first screen is loaded: most styles are made once, while their file loads. */
export async function askForLessMotion() {
  isStill = await AccessibilityInfo.isReduceMotionEnabled();
}

/**
 * Stands around every animation and transition of a style that moves, turns or stretches something: where the device
 * asks for less motion, things are at once where they belong. Fades and colours need no such care, nor do rings that say
 * that something is on its way.
 */
export const moving = <const T extends object>(style: T) => (isStill ? {} : style) as T;
