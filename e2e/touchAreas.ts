import type { Page } from '@playwright/test';

/** Links aren't among them: they stand in lines of text, and are only as high as their line. */
const CONTROLS = ['button', 'tab', 'radio', 'checkbox', 'switch'].map((role) => `[role=${role}]`).join();

/** A finger's size is 44 points; this much of it is left where two controls share the room between them. */
const LEAST = 40;

/** Below a long comment "See more" takes a part of the room of these two. */
const SHARED = /\d+ likes?$|^Reply$/;

/** The controls that answer a finger on less than that, with their width and height around the middle. */
export async function smallTouchAreas(page: Page) {
  const found = await page.evaluate(
    ([controls, least]) => {
      const found: string[] = [];
      const scrolled = [...document.querySelectorAll('*')].map(
        (one) => [one, one.scrollLeft, one.scrollTop] as const,
      );
      for (const control of document.querySelectorAll<HTMLElement>(controls)) {
        if (control.closest('[inert], [aria-hidden=true], [aria-disabled=true]')) continue;
        control.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
        const { left, top, width, height } = control.getBoundingClientRect();
        const x = left + width / 2;
        const y = top + height / 2;
        // In some cards a tap anywhere counts as one on the title.
        const card = control.closest('[tabindex="-1"]');
        const area = card && !control.ariaLabel ? card : control;
        let scroller = control.parentElement;
        while (scroller && !/auto|scroll/.test(getComputedStyle(scroller).overflowY))
          scroller = scroller.parentElement;
        const meets = (right: number, down: number) => {
          const met = document.elementFromPoint(x + right, y + down);
          if (control.contains(met)) return true;
          if (area.contains(met)) return !met?.closest(controls);
          // What covers the control is a bar over the page: the control can be scrolled out from under it.
          return !!met && !!scroller && !scroller.contains(met) && !met.contains(scroller);
        };
        if (!width || !height || !control.contains(document.elementFromPoint(x, y))) continue;
        const reach = (right: number, down: number) => {
          let steps = 0;
          while (steps < 44 && meets(right * (steps + 1), down * (steps + 1))) steps += 1;
          return steps;
        };
        const across = reach(1, 0) + reach(-1, 0) + 1;
        const upright = reach(0, 1) + reach(0, -1) + 1;
        if (Math.min(across, upright) >= least) continue;
        found.push(`${control.ariaLabel ?? control.textContent}: ${across} × ${upright}`);
      }
      for (const [one, left, top] of scrolled)
        if (one.scrollLeft !== left || one.scrollTop !== top)
          one.scrollTo({ left, top, behavior: 'instant' });
      return found;
    },
    [CONTROLS, LEAST] as const,
  );
  return found.filter((control) => !SHARED.test(control.split(':')[0]));
}
