/*
 * Lets the arrow keys move focus and choice together among the radio rows of one group.
 */
import type { KeyboardEvent } from 'react';

import type { ChoiceKeys } from './types';

const steps: Partial<Record<string, 1 | -1>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

function chooseBeside(row: HTMLElement, step: 1 | -1) {
  const rows = [...(row.closest('[role=radiogroup]')?.querySelectorAll<HTMLElement>('[role=radio]') ?? [])];
  // Wraps at both ends: of 3 rows, up from the first gives (0 - 1 + 3) % 3 = 2, the last. Outside
  // a group the list is empty and `next` undefined.
  const next = rows[(rows.indexOf(row) + step + rows.length) % rows.length];
  next?.focus();
  next?.click();
}

function onKeyDown(event: KeyboardEvent<HTMLElement>) {
  const step = steps[event.key];
  if (event.altKey || event.ctrlKey || event.metaKey || !step) return;
  // Otherwise the browser would also scroll the page.
  event.preventDefault();
  chooseBeside(event.currentTarget, step);
}

export const choiceKeys = { onKeyDown } as ChoiceKeys;
