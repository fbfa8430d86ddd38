import { hasSideRail, sizeClassForWindow, SHORT_WINDOW_MAX_HEIGHT } from './sizeClasses';

export type WindowFigures = {
  width: number;
  height: number;
  /** What the system takes at the top and at the bottom, as far as it says so. */
  top?: number;
  bottom?: number;
};

/** The widest that a phone's layout may grow. */
export const MAX_PHONE_SCREEN_WIDTH = 430;

/** In a short or middle-sized window the older interface keeps to a column as wide as a phone. */
function phoneColumnWidth(width: number, height: number) {
  const isNarrowed =
    hasSideRail(sizeClassForWindow(width, height)) || (height <= SHORT_WINDOW_MAX_HEIGHT && width > 380);
  return isNarrowed ? Math.min(width, MAX_PHONE_SCREEN_WIDTH) : undefined;
}

/** The older interface's measures, worked out once from the window that it starts in. */
export function measuresFor({ width, height, top = 0, bottom }: WindowFigures) {
  const columnWidth = phoneColumnWidth(width, height);
  const screenWidth = columnWidth ?? width;
  const isWide = screenWidth > 500;
  return {
    columnWidth,
    screenWidth,
    isWide,
    isLarger: screenWidth >= 380,
    statusBarHeight: top,
    chinHeight: bottom,
    veryBigCardHeight: (screenWidth - 32) / 1.3,
    gridCardWidth: isWide ? (screenWidth - 64) / 3 : (screenWidth - 48) / 2,
  };
}
