/** Whoever uses the keyboard or a screen reader goes on where they were. Browser only: phones see to it themselves. */

export type Opener = { element: HTMLElement; name: string };

const PRESSED = '[role="button"], [role="link"], [role="tab"], a, button';
const EACH_MS = 100;
/** Longer than any transition. */
const TRIES = 10;

const nameOf = (element: Element) => element.getAttribute('aria-label') ?? element.textContent ?? '';

export const asOpener = (element: HTMLElement): Opener => ({ element, name: nameOf(element) });

const canHaveIt = (element: HTMLElement) =>
  element.isConnected && !element.closest('[inert]') && element.getClientRects().length > 0;

function take(element: HTMLElement) {
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}

function findIn(area: HTMLElement, { element, name }: Opener) {
  if (canHaveIt(element)) return element;
  const alike = [...area.querySelectorAll<HTMLElement>(PRESSED)].filter(canHaveIt);
  return alike.find((other) => nameOf(other) === name);
}

/**
 * Gives the focus back once nobody has it: to the opener, to what has its name where that was built anew, or else
 * to the page's heading.
 */
export function giveFocusBack(opener: Opener, area: HTMLElement = document.body, tries = TRIES) {
  if (area.closest('[inert]') || (area !== document.body && area.contains(document.activeElement))) return;
  if (document.activeElement === document.body) {
    const found = findIn(area, opener);
    if (found && take(found)) return;
    if (!tries) {
      const heading = [...area.querySelectorAll<HTMLElement>('[role="heading"]')].find(canHaveIt);
      if (heading) {
        heading.tabIndex = -1;
        // Nothing can be done there: a frame would make a field of it.
        heading.style.outlineStyle = 'none';
        take(heading);
      }
      return;
    }
  }
  if (tries) setTimeout(() => giveFocusBack(opener, area, tries - 1), EACH_MS);
}

let pressed: HTMLElement | undefined;

/** What was pressed last, as it was then: it may have left the page since. */
export const lastPressed = () => pressed && asOpener(pressed);

function notice({ target }: Event) {
  pressed = (target as Element).closest<HTMLElement>(PRESSED) ?? undefined;
}

/** The toolkit lets the space bar press buttons alone. The browser's own fields know it. */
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
