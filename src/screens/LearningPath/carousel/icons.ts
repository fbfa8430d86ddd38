/*
 * Makes two icons from SVG path data with the same numbers.
 */
import { lineIcon } from '@/v2/theme/icons/Drawing';

export const CheckIcon = lineIcon('M5 12.5l4.5 4.5L19 7.5', 13, 3);
export const PlayIcon = lineIcon('M8 5.5v13l10.5-6.5Z', 13, 3);
