/*
 * Draws a tab's icon as one stroked path, picked by tab name from a table of outlines. The table's
 * keys also make up `TabName`, so the names that other code may use follow from the drawings.
 */
import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/theme/colors';
import { TAB_BAR_ICON_SIZE } from '@/theme/layout';

/** Outlines on a box of 28 points. The selected drawing is filled and blue. */
const outlines = {
  Home: 'M4.5 12.6L14 4.7l9.5 7.9v9.2a1.7 1.7 0 0 1-1.7 1.7h-4.6v-6.4h-6.4v6.4H6.2a1.7 1.7 0 0 1-1.7-1.7z',
  Library: 'M5 6.2h4.6v16.3H5zM11.7 6.2h4.6v16.3h-4.6zM18 7.3l4.2-1.1 3 15.2-4.2 1.1z',
  Experts: 'M14 13.4a4.6 4.6 0 1 0 0-9.2 4.6 4.6 0 0 0 0 9.2zM5 23.5c.4-4.7 4-7.2 9-7.2s8.6 2.5 9 7.2z',
  Journal:
    'M7.2 4.5h13.3a1.8 1.8 0 0 1 1.8 1.8v15.4a1.8 1.8 0 0 1-1.8 1.8H7.2zM7.2 4.5v19M11.2 10h7M11.2 14h7',
  Network:
    'M14 9.8a3 3 0 1 0 0-6 3 3 0 0 0 0 6zM6.5 23.5a3 3 0 1 0 0-6 3 3 0 0 0 0 6zM21.5 23.5a3 3 0 1 0 0-6 3 3 0 0 0 0 6zM12.6 9.6l-4.7 8M15.4 9.6l4.7 8M9.6 20.6h8.8',
} as const;

/**
 * A new key in `outlines` widens this type, and every `Record<TabName, …>` then fails to compile
 * until it has an entry for that key.
 */
export type TabName = keyof typeof outlines;

/**
 * `fillOpacity` matters only while selected: with a fill of "none" there is nothing to tint.
 */
export const TabIcon = ({ name, isSelected }: { name: TabName; isSelected: boolean }) => (
  <Svg width={TAB_BAR_ICON_SIZE} height={TAB_BAR_ICON_SIZE} viewBox="0 0 28 28" fill="none">
    <Path
      d={outlines[name]}
      fill={isSelected ? COLORS.blue : 'none'}
      fillOpacity={0.28}
      stroke={isSelected ? COLORS.blue : COLORS.white}
      strokeWidth={1.7}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
