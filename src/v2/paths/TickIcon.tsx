/*
 * Draws a tick, white and 18 in size by default.
 */
import { lineIcon } from '@/theme/icons/Drawing';

const Tick = lineIcon('M5 12.8l4.6 4.6L19 7.4', 18, 3);

export const TickIcon = ({ size = 18, color = '#FFFFFF' }) => <Tick size={size} color={color} />;
