import { View } from 'react-native';

import type { InertComponent, InertProps } from './types';

/** What had the focus in a covered part of the page. */
const focused = new WeakMap<HTMLElement, HTMLElement>();

const EACH_MS = 100;
/** Longer than any transition. */
const TRIES = 10;

/**
 * Whoever uses the keyboard goes on where they were before the part was covered. What covered it keeps the focus
 * until it has gone from the page.
 */
function giveFocusBack(element: HTMLElement, tries = TRIES) {
  const before = focused.get(element);
  if (!before || element.inert || element.contains(document.activeElement)) return;
  if (document.activeElement === document.body) before.focus({ preventScroll: true });
  else if (tries) setTimeout(() => giveFocusBack(element, tries - 1), EACH_MS);
}

function cover(element: HTMLElement, when: boolean) {
  if (element.inert === when) return;
  const { activeElement } = document;
  if (when) {
    if (activeElement instanceof HTMLElement && element.contains(activeElement))
      focused.set(element, activeElement);
    else focused.delete(element);
  }
  // The page element knows the word; the toolkit doesn't hand it on.
  element.inert = when;
  if (!when) setTimeout(() => giveFocusBack(element));
}

/** While `when` holds, nothing in it takes clicks, the focus or a screen reader's attention: it is covered. */
export const Inert = ({ when, ...view }: InertProps) => (
  <View
    {...view}
    aria-hidden={when}
    ref={(element: unknown) => {
      if (element) cover(element as HTMLElement, when);
    }}
  />
);

Inert satisfies InertComponent;
