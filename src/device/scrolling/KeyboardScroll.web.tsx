import type { Ref } from 'react';
import { ScrollView } from 'react-native';

import type { KeyboardScrollComponent, KeyboardScrollProps } from './types';

// Browsers bring the field being edited into view themselves.
export function KeyboardScroll({ ref, bottomOffset: _, ...scroll }: KeyboardScrollProps) {
  return <ScrollView {...scroll} ref={ref as Ref<ScrollView>} />;
}

KeyboardScroll satisfies KeyboardScrollComponent;
