import type { swallowClick as phone } from './swallowClick';

const stop = (event: Event) => {
  event.stopPropagation();
  event.preventDefault();
};

/** Call it when a drag ends: letting go is a click as well, on whatever the drag began on. */
export const swallowClick = (() => {
  window.addEventListener('click', stop, { capture: true, once: true });
  // It comes at once, or not at all.
  setTimeout(() => window.removeEventListener('click', stop, { capture: true }), 0);
}) satisfies typeof phone;
