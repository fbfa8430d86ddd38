/**
 * For people who use the keyboard or a screen reader: when a page changes, the focus stays where they were, or goes on
 * to what is new. For the browser alone: phones do this by themselves.
 */

export type Opener = { element: HTMLElement; name: string };

export const PRESSED = '[role="button"], [role="link"], [role="tab"], a, button';
const HEADING = '[role="heading"]';
const EACH_MS = 100;
/** Together longer than any transition. */
const TRIES = 10;
/**
 * A press may lead to a screen whose code or data has to be loaded first: for so long we look where the focus belongs.
 */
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
    // A heading can't be pressed or written in, so it gets no focus ring.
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

/** The press that `leadOn` follows. Once it is replaced or taken away, `leadOn` stops. */
let followed: object | undefined;

/**
 * Gives the focus back when nothing in the page has it. It goes to the `opener`, or to an element with its name if that
 * was drawn anew, and otherwise to the page's heading. If the member has `chosen` something that the page shows now, it
 * goes to that heading.
 */
export function giveFocusBack(opener: Opener, area: Element = document.body, chosen?: Opener) {
  followed = undefined;
  function look(tries: number) {
    // A heading has the focus only until there is something better, so it may be taken from there.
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
 * A press may remove the pressed element from the page, and with it the focus. This moves the focus to the heading of
 * what has opened, or else to what stands in the same place now.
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
    // The nearest frame around the press may have no headings any more: its page is covered, or its window closed.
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
  // Not at once: a lesson that was pressed has to begin its sound first.
  lookAfter(3 * EACH_MS);
}
