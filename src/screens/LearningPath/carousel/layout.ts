import { SCREEN_WIDTH } from '@/theme/layout';

export const CARD_OUTER_MARGIN = 16;
/** What is seen of the next card. */
export const CARD_PEEK = 14;
export const CARD_WIDTH = SCREEN_WIDTH - 2 * CARD_OUTER_MARGIN - CARD_PEEK;
export const CARD_GAP = 12;
export const MODULE_ROW_HEIGHT = 68;
export const DOT_SIZE = 22;
/** More rows scroll within the card. */
export const VISIBLE_ROWS = 7;
