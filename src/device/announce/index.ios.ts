import { AccessibilityInfo } from 'react-native';

import type { Announce } from './types';

// With `queue` VoiceOver first finishes what it is reading, such as the button that was pressed.
export const announce = ((text) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })) satisfies Announce;
