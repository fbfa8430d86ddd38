import type { useIsKeyboardOpen as phone } from './useIsKeyboardOpen';

// Always false: a screen that rearranged itself on a click into a field would move away under the pointer.
export const useIsKeyboardOpen = (() => false) satisfies typeof phone;
