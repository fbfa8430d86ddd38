const SOFT = 56;
/** A row whose movement has paused for so long is at rest. */
const REST_MS = 120;

/** What is seen of an item: its own box may hold the gap to the next one, too. */
function spanOf(item: Element) {
  const boxes = (item.children.length ? [...item.children] : [item]).map((part) =>
    part.getBoundingClientRect(),
  );
  return {
    left: Math.min(...boxes.map(({ left }) => left)),
    right: Math.max(...boxes.map(({ right }) => right)),
  };
}

/**
 * Lets a card fade out that the edge of its row cuts: without a finger nobody tries whether there is more. Whole pages
 * need no such sign.
 */
export function softenEdges(row: HTMLElement) {
  const content = row.firstElementChild;
  if (!content || !matchMedia('(hover: hover) and (pointer: fine)').matches) return undefined;
  const show = () => {
    const { left, right, width } = row.getBoundingClientRect();
    const spans = [...content.children].map(spanOf).filter((span) => span.right - span.left < width);
    const cutAt = (edge: number) => spans.find((span) => span.left < edge - 1 && span.right > edge + 1);
    const [first, last] = [cutAt(left), cutAt(right)];
    const start = first ? Math.min(first.right - left, SOFT) : 0;
    const end = last ? Math.min(right - last.left, SOFT) : 0;
    const mask = `linear-gradient(90deg, transparent, #000 ${start}px calc(100% - ${end}px), transparent)`;
    row.style.maskImage = start || end ? mask : '';
  };
  let timer: ReturnType<typeof setTimeout>;
  const showAtRest = () => {
    clearTimeout(timer);
    timer = setTimeout(show, REST_MS);
  };
  // Tells of the first size too. Items that come later may take the place that was kept for them.
  const sizes = new ResizeObserver(showAtRest);
  sizes.observe(row);
  sizes.observe(content);
  const items = new MutationObserver(showAtRest);
  items.observe(content, { childList: true });
  row.addEventListener('scroll', showAtRest, { passive: true });
  return () => {
    clearTimeout(timer);
    sizes.disconnect();
    items.disconnect();
    row.removeEventListener('scroll', showAtRest);
  };
}
