import { use, useEffect, useEffectEvent } from 'react';
import { NavigationContext } from '@react-navigation/native';

import { giveFocusBack } from '@/device/inert/focusBack';
import { lastPressed, watchPresses } from '@/device/inert/presses';
import { createBrowserBack } from './browserBack';
import type { FollowScreens, UseBackKey, UseNoWayBack, UseSystemBack } from './types';

const browserBack = createBrowserBack(window);
watchPresses();

function useLayer(close: () => void, enabled: boolean, closable: boolean) {
  const screen = use(NavigationContext);
  const press = useEffectEvent(close);
  const inFront = useEffectEvent(() => !screen || screen.isFocused());
  useEffect(() => {
    if (!enabled) return undefined;
    const opener = closable ? lastPressed() : undefined;
    const release = browserBack.add({ close: () => press(), inFront: () => inFront(), closable });
    return () => {
      release();
      if (opener) setTimeout(() => giveFocusBack(opener, undefined, lastPressed()));
    };
  }, [enabled, closable]);
}

export const useSystemBack = ((handler, enabled = true) =>
  useLayer(handler, enabled, true)) satisfies UseSystemBack;

const stay = () => {};
export const useBackKey: UseBackKey = stay;
export const useNoWayBack = ((enabled = true) => useLayer(stay, enabled, false)) satisfies UseNoWayBack;

export const followScreens = browserBack.follow satisfies FollowScreens;

// Escape closes on `keyup`, because the `Modal` of react-native-web does so too and stops that event: one press never
// closes two things. A press that the browser used itself (to leave full screen, to close a list) doesn't count.
let press: KeyboardEvent | undefined;
window.addEventListener(
  'keydown',
  (event) => {
    const isMeant = event.key === 'Escape' && !event.isComposing && !document.fullscreenElement;
    press = isMeant ? event : undefined;
  },
  // In the capture phase, because the text fields of react-native-web stop the event.
  true,
);
window.addEventListener('keyup', (event) => {
  if (event.key !== 'Escape' || !press || press.defaultPrevented) return;
  press = undefined;
  const field = document.activeElement;
  // The first press leaves the field, so that nothing typed is lost by one slip.
  if (field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement) field.blur();
  else browserBack.closeTopmost();
});
