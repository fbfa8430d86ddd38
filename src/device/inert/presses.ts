import { asOpener, leadOn, PRESSED, take } from './focusBack';

let pressed: HTMLElement | undefined;

/** What was pressed last, as it was then: it may have left the page since. */
export const lastPressed = () => pressed && asOpener(pressed);

function notice(event: Event) {
  const element = event.target as HTMLElement;
  pressed = element.closest<HTMLElement>(PRESSED) ?? undefined;
  leadOn(pressed ?? element, event.composedPath());
}

/**
 * A browser takes the focus from a button that is disabled, even if it only waits for an answer. So the element is made
 * usable again and gets the focus back: `aria-disabled` still says that it is disabled, and react-native-web ignores
 * presses on it.
 */
function keepFocus({ target }: Event) {
  if (!(target instanceof HTMLButtonElement) || !target.disabled) return;
  target.disabled = false;
  take(target);
}

/** react-native-web lets the space bar press only buttons, not these. */
const PRESSED_BY_SPACE =
  'div[role=switch], div[role=checkbox], div[role=radio], div[role=tab], div[role=menuitem]';

function pressBySpace(event: KeyboardEvent) {
  const element = event.target as HTMLElement;
  if (event.altKey || event.ctrlKey || event.metaKey || !element.matches(PRESSED_BY_SPACE)) return;
  // Otherwise the browser would also scroll the page.
  event.preventDefault();
  // While the key is held down the browser repeats the event.
  if (!event.repeat) element.click();
}

/** Call it before any component adds its own listeners. */
export function watchPresses() {
  window.addEventListener('click', notice, true);
  window.addEventListener('focusout', keepFocus, true);
  // The second half of a double click may land on the page that the first half has opened. The browser would select all
  // of its text.
  window.addEventListener(
    'mousedown',
    (event) => {
      if (event.detail > 1 && pressed && !pressed.contains(event.target as Node)) event.preventDefault();
    },
    true,
  );
  window.addEventListener(
    'keydown',
    (event) => {
      if (event.key === 'Enter' || event.key === ' ') notice(event);
      if (event.key === ' ') pressBySpace(event);
    },
    true,
  );
}
