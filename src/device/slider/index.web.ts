/*
 * Makes a view focusable as a slider and turns the arrow keys into steps: right and up give 1,
 * left and down give -1.
 */
import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';

import type { AsSlider } from './types';

const steps: Partial<Record<string, 1 | -1>> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

export const asSlider = ((onStep) => {
  const onKeyDown = (event: KeyboardEvent) => {
    const direction = steps[event.key];
    // Together with Alt, Ctrl or Meta an arrow stays with the browser, as in Alt+Left for going
    // back.
    if (!direction || event.altKey || event.ctrlKey || event.metaKey) return;
    // Otherwise the browser would also scroll the page.
    event.preventDefault();
    onStep(direction);
  };
  return { role: 'slider', tabIndex: 0, onKeyDown } as ViewProps;
}) satisfies AsSlider;
