const SOFT = 56;
/** A row that has not moved for so long is at rest. */
const REST_MS = 120;

/** Where an item's own content begins and ends: its box may also include the gap to the next item. */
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
 * Fades out a card that the edge of its row cuts off. With a mouse nobody would try whether the row goes on. Items as
 * wide as the row need no such sign.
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
  // Also reports the first size. The list's own size may stay the same when items come, so those are watched below.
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
