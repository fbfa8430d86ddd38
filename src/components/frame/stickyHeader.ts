import { TOP_NAV_BAR_SIZE } from '@/theme/layout';

const share = (offset: number, from: number, to: number) => {
  'worklet';
  return Math.min(Math.max((offset - from) / (to - from), 0), 1);
};

/** How much of the scrolled bar is seen. A late title leaves a picture beneath the header in sight for longer. */
export const barOpacity = (offset: number, isTitleLate?: boolean) => {
  'worklet';
  return share(offset, 0, TOP_NAV_BAR_SIZE * (isTitleLate ? 2 : 0.45));
};

/** A late title comes once its bar is there, and rises into place. */
export const lateTitle = (offset: number) => {
  'worklet';
  const opacity = share(offset, 124, 196);
  return { opacity, marginBottom: -16 * (1 - opacity) };
};
