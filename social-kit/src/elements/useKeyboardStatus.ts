/*
 * Joins the keyboard's open state and height, from two hooks, in one object per render.
 */
import { useIsKeyboardOpen } from '@/device/scrolling/useIsKeyboardOpen';
import { useKeyboardHeight } from '@/device/scrolling/useKeyboardHeight';

export const useKeyboardStatus = () => ({
  isKeyboardShowing: useIsKeyboardOpen(),
  keyboardHeight: useKeyboardHeight(),
});
