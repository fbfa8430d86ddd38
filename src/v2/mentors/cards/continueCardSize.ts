import { usePageWidthV2, useV2Theme } from '@/v2/theme/useV2Theme';

export const CONTINUE_GAP = 13;

/** Of the cards that lead back to a course. */
export function useContinueCardWidth() {
  const { isTablet } = useV2Theme();
  const pageWidth = usePageWidthV2();
  return isTablet ? 250 : Math.round(pageWidth * 0.62);
}
