/*
 * Passes everything on to the keyboard controller's scroll view, `bottomOffset` included.
 */
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import type { KeyboardScrollComponent, KeyboardScrollProps } from './types';

export function KeyboardScroll({ ref, ...scroll }: KeyboardScrollProps) {
  // The cast changes types only; callers see just `scrollToEnd`.
  return <KeyboardAwareScrollView {...scroll} ref={ref as React.Ref<KeyboardAwareScrollViewRef>} />;
}

KeyboardScroll satisfies KeyboardScrollComponent;
