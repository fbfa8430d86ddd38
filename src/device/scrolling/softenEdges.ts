const SOFT = 56;

/** Lets a row fade out on the sides where it goes on: without a finger nobody tries. Whole pages need no such sign. */
export function softenEdges(row: HTMLElement) {
  if (!matchMedia('(hover: hover) and (pointer: fine)').matches) return undefined;
  const show = () => {
    const rest = row.scrollWidth - row.clientWidth - row.scrollLeft;
    const isPaged = row.firstElementChild?.firstElementChild?.clientWidth === row.clientWidth;
    const [left, right] = [row.scrollLeft, rest].map((hidden) => (isPaged ? 0 : Math.min(hidden, SOFT)));
    const mask = `linear-gradient(90deg, transparent, #000 ${left}px calc(100% - ${right}px), transparent)`;
    row.style.maskImage = left > 1 || right > 1 ? mask : '';
  };
  // Tells of the first size too, and of items that come later.
  const sizes = new ResizeObserver(show);
  sizes.observe(row);
  if (row.firstElementChild) sizes.observe(row.firstElementChild);
  row.addEventListener('scroll', show, { passive: true });
  return () => {
    sizes.disconnect();
    row.removeEventListener('scroll', show);
  };
}
