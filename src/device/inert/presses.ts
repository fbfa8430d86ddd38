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
 * A browser takes the focus from a disabled button, also from one that only waits for an answer. So the element doesn't
 * stay disabled: `aria-disabled` still says so, and react-native-web ignores its presses all the same.
 */
function keepFocus({ target }: Event) {
  if (!(target instanceof HTMLButtonElement) || !target.disabled) return;
  target.disabled = false;
  take(target);
}

/** react-native-web lets the space bar press nothing but buttons. */
const PRESSED_BY_SPACE =
  'div[role=switch], div[role=checkbox], div[role=radio], div[role=tab], div[role=menuitem]';

function pressBySpace(event: KeyboardEvent) {
  const element = event.target as HTMLElement;
  if (event.altKey || event.ctrlKey || event.metaKey || !element.matches(PRESSED_BY_SPACE)) return;
  // The page around it would scroll.
  event.preventDefault();
  // Held down, it is still one press.
  if (!event.repeat) element.click();
}

/** Must run before anything is pressed. */
export function watchPresses() {
  window.addEventListener('click', notice, true);
  window.addEventListener('focusout', keepFocus, true);
  // The second half of a double click may meet the page that the first one opened, and would mark all its texts.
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
