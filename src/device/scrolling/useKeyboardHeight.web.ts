/*
 * Reports a constant 0 in browsers, as for a closed keyboard.
 */
import type { useKeyboardHeight as phone } from './useKeyboardHeight';

export const useKeyboardHeight = (() => 0) satisfies typeof phone;
