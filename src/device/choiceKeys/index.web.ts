import type { KeyboardEvent } from 'react';
import type { PressableProps } from 'react-native';

import type { ChoiceKeys } from './types';

const steps: Partial<Record<string, 1 | -1>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

function chooseBeside(row: HTMLElement, step: 1 | -1) {
  const rows = [...(row.closest('[role=radiogroup]')?.querySelectorAll<HTMLElement>('[role=radio]') ?? [])];
  const next = rows[(rows.indexOf(row) + step + rows.length) % rows.length];
  next?.focus();
  next?.click();
}

export const choiceKeys = ((choose) => {
  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    const step = steps[event.key];
    if (event.altKey || event.ctrlKey || event.metaKey || (!step && event.key !== ' ')) return;
    // The page around it would scroll.
    event.preventDefault();
    if (step) chooseBeside(event.currentTarget, step);
    else choose();
  };
  return { onKeyDown } as Partial<PressableProps>;
}) satisfies ChoiceKeys;
