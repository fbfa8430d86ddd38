import { AccessibilityInfo } from 'react-native';

import type { Announce } from './types';

// In its turn: VoiceOver may still be reading the button that led to it.
export const announce = ((text) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })) satisfies Announce;
