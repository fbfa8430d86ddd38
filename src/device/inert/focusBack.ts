/** Whoever uses the keyboard or a screen reader goes on where they were. Browser only: phones see to it themselves. */

export type Opener = { element: HTMLElement; name: string };

export const PRESSED = '[role="button"], [role="link"], [role="tab"], a, button';
const HEADING = '[role="heading"]';
const EACH_MS = 100;
/** Longer than any transition. */
const TRIES = 10;
/** For what comes with its code, or after an answer. */
const LONGEST_MS = 6000;

const nameOf = (element: Element) => element.getAttribute('aria-label') ?? element.textContent ?? '';

export const asOpener = (element: HTMLElement): Opener => ({ element, name: nameOf(element) });

const canHaveIt = (element: Element) =>
  element.isConnected && !element.closest('[inert]') && element.getClientRects().length > 0;

const all = (selector: string, area: Element) =>
  [...area.querySelectorAll<HTMLElement>(selector)].filter(canHaveIt);

const headings = (area: Element) => all(HEADING, area);

export function take(element?: HTMLElement) {
  if (element?.matches(HEADING)) {
    element.tabIndex = -1;
    // Nothing can be done there: a frame would make a field of it.
    element.style.outlineStyle = 'none';
  }
  element?.focus({ preventScroll: true });
  return document.activeElement === element;
}

function findIn(area: Element, { element, name }: Opener, chosen?: Opener) {
  const isChosen = (heading: Element) => !!nameOf(heading) && chosen?.name.includes(nameOf(heading));
  const named = chosen?.element !== element && headings(area).find(isChosen);
  if (named) return named;
  return canHaveIt(element) ? element : all(PRESSED, area).find((other) => nameOf(other) === name);
}

/** The press that is followed by `leadOn`. */
let followed: object | undefined;

/**
 * Gives the focus back once nobody has it: to the opener, to what has its name where that was built anew, or else
 * to the page's heading. Who has chosen what the page now shows is led to that.
 */
export function giveFocusBack(opener: Opener, area: Element = document.body, chosen?: Opener) {
  followed = undefined;
  function look(tries: number) {
    // Something else was pressed meanwhile, and `leadOn` follows that.
    if (followed) return;
    if (area.closest('[inert]') || (area !== document.body && area.contains(document.activeElement))) return;
    // A heading is only where one waits for something better.
    if (document.activeElement?.matches(`body, ${HEADING}`) && take(findIn(area, opener, chosen))) return;
    if (tries) setTimeout(() => look(tries - 1), EACH_MS);
    else if (document.activeElement === document.body) take(headings(area)[0]);
  }
  look(TRIES);
}

const topOf = (element: Element) => element.getBoundingClientRect().top;

/**
 * A press may take away what was pressed, and the focus with it. That goes on to the heading of what has opened, or else to
 * what stands in the place now.
 */
export function leadOn(pressed: Element, path: EventTarget[]) {
  const place = topOf(pressed);
  const before = headings(document.body);
  const around = path.filter((one) => one instanceof Element);
  const press = {};
  followed = press;

  const distance = (element: Element) => Math.abs(topOf(element) - place);
  function find() {
    const frames = around.filter(canHaveIt);
    // A page that is covered now, or a window that has closed, leaves frames without any.
    const area = frames.find((frame) => headings(frame).length);
    const opened = area && headings(area).find((heading) => !before.includes(heading));
    if (opened || pressed.isConnected) return opened;
    return all(PRESSED, frames[0]).sort((one, other) => distance(one) - distance(other))[0];
  }
  const lookAfter = (ms: number) =>
    setTimeout(() => {
      if (followed !== press) return;
      if (document.activeElement === document.body && !canHaveIt(pressed) && take(find())) return;
      if (ms < LONGEST_MS) lookAfter(ms * 1.5);
    }, ms);
  // Not while a press waits for its sound.
  lookAfter(3 * EACH_MS);
}
