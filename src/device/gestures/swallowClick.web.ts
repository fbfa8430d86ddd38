import type { swallowClick as phone } from './swallowClick';

const stop = (event: Event) => {
  event.stopPropagation();
  event.preventDefault();
};

/** Call it when a drag ends: the browser also reports a click on the element on which the drag began. */
export const swallowClick = (() => {
  window.addEventListener('click', stop, { capture: true, once: true });
  // The browser reports that click at once, or not at all.
  setTimeout(() => window.removeEventListener('click', stop, { capture: true }), 0);
}) satisfies typeof phone;
