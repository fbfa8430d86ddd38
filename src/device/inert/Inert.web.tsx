import { use } from 'react';
import { View } from 'react-native';

import { Covered } from './Covered';
import { asOpener, giveFocusBack, type Opener } from './focusBack';
import type { InertComponent, InertProps } from './types';

/** For each covered part of the page, the element that had the focus when it was covered. */
const openers = new WeakMap<HTMLElement, Opener>();

function cover(element: HTMLElement, when: boolean) {
  if (element.inert === when) return;
  const { activeElement } = document;
  if (when) {
    if (activeElement instanceof HTMLElement && element.contains(activeElement))
      openers.set(element, asOpener(activeElement));
    else openers.delete(element);
  }
  // Set on the element itself: react-native-web drops the `inert` property of a `View`.
  element.inert = when;
  const opener = openers.get(element);
  if (!when && opener) setTimeout(() => giveFocusBack(opener, element));
}

/** While `when` holds, nothing in it takes clicks, the focus or a screen reader's attention: it is covered. */
export const Inert = ({ when, ...view }: InertProps) => (
  <Covered value={use(Covered) || when}>
    <View
      {...view}
      aria-hidden={when}
      ref={(element: unknown) => {
        if (element) cover(element as HTMLElement, when);
      }}
    />
  </Covered>
);

Inert satisfies InertComponent;
