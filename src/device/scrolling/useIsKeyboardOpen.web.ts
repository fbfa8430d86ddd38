import type { useIsKeyboardOpen as phone } from './useIsKeyboardOpen';

// Nothing moves here when a field is clicked: a screen that rearranged itself would slip away under the pointer.
export const useIsKeyboardOpen = (() => false) satisfies typeof phone;
