import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import type { UseGivesWay } from './types';

/** A window this low is mostly an enlarged page: people with weak sight enlarge it up to four times. */
const LOW = 320;

/** Somebody can read and scroll in a page of this height. */
const READABLE = 48;

/** Where the uppermost of the bars begins, from the top of the window. */
const topOf = (bars: HTMLElement) =>
  (bars.firstElementChild as HTMLElement | null)?.offsetTop ?? window.innerHeight;

/** Whether the element that has the focus by keyboard is one that these bars would cover. */
function wouldHideFocus(bars: HTMLElement, page: HTMLElement) {
  const element = page.querySelector(':focus-visible');
  if (!element || bars.contains(element)) return false;
  const { top, bottom } = element.getBoundingClientRect();
  return top < window.innerHeight && bottom > topOf(bars);
}

export const useGivesWay = ((ref) => {
  const isLow = useWindowDimensions().height < LOW;
  const [isAway, setAway] = useState(false);
  useEffect(() => {
    const bars = ref.current as unknown as HTMLElement;
    const page = bars.parentElement?.parentElement;
    if (!isLow || !page) return undefined;
    const comeBack = () => setAway(false);
    const tops = new WeakMap<Element, number>();
    let lastTop = 0;
    // The bars come back when the scrolled area is gone: what takes its place may be too short to be scrolled up.
    const leaving = new ResizeObserver(([{ contentRect }]) => contentRect.height || comeBack());

    function follow({ target }: Event) {
      const scroller = target as HTMLElement;
      const { scrollTop, scrollHeight, clientHeight } = scroller;
      const before = tops.get(scroller) ?? 0;
      tops.set(scroller, scrollTop);
      lastTop = scrollTop;
      if (scrollTop === before) return;
      leaving.disconnect();
      leaving.observe(scroller);
      // When the bars go, the page may grow into their room. At its end the browser then scrolls it up by itself: that
      // must not bring the bars back.
      const isAtEnd = scrollTop + clientHeight > scrollHeight - 1;
      // Some pages end above the bars. A post would have no height left, so there they wait until its top is reached.
      const isCrowded = scrollTop > 0 && clientHeight - (window.innerHeight - topOf(bars)) < READABLE;
      setAway(scrollTop > before || isAtEnd || isCrowded || wouldHideFocus(bars, page!));
    }
    // Without any height the post doesn't scroll, however often somebody turns the wheel.
    function turnWheel({ deltaY }: WheelEvent) {
      if (deltaY > 0) setAway(true);
      else if (deltaY < 0 && !lastTop) comeBack();
    }
    function findFocus({ target }: FocusEvent) {
      if (bars.contains(target as Element)) comeBack();
      else if (wouldHideFocus(bars, page!)) setAway(true);
    }
    page.addEventListener('wheel', turnWheel, { passive: true });
    page.addEventListener('scroll', follow, true);
    page.addEventListener('focusin', findFocus);
    return () => {
      page.removeEventListener('wheel', turnWheel);
      page.removeEventListener('scroll', follow, true);
      page.removeEventListener('focusin', findFocus);
      leaving.disconnect();
      comeBack();
    };
  }, [isLow, ref]);
  return isAway;
}) satisfies UseGivesWay;
