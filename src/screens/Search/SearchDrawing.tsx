/*
 * Draws seven book backs on a shelf with a magnifying glass over them, hidden from screen readers.
 * The shapes are painted in order, so the glass comes last and covers the books. The view box of
 * 126 by 105 and the size of 144 by 120 have the same ratio, so nothing is distorted.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { COLORS } from '@/theme/colors';

/** Left edge, width, height and colour of each back. */
const BOOKS = [
  [14, 13, 52, COLORS.blues.off],
  [29, 10, 62, COLORS.blues.dark],
  [41, 15, 46, COLORS.golds.dark],
  [58, 11, 58, COLORS.blues.medium],
  [71, 14, 50, COLORS.blues.dark],
  [87, 10, 64, COLORS.blues.off],
  [99, 13, 44, COLORS.blues.medium],
] as const;

/**
 * The y on which the books stand. As y grows downwards, a book's top is this minus its height: the
 * first, 52 high, starts at 34 and has its two title lines at 42 and 46.
 */
const FLOOR = 86;

/** A shelf, and a glass to find something on it. */
export const SearchDrawing = () => (
  <Svg width={144} height={120} viewBox="0 0 126 105" fill="none" aria-hidden>
    {BOOKS.map(([x, width, height, color]) => (
      <Rect key={x} x={x} y={FLOOR - height} width={width} height={height} rx={2.5} fill={color} />
    ))}
    {BOOKS.map(([x, width, height]) => (
      <Path
        key={x}
        d={`M${x + 3} ${FLOOR - height + 8}h${width - 6}M${x + 3} ${FLOOR - height + 12}h${width - 6}`}
        stroke={COLORS.white}
        strokeOpacity={0.35}
        strokeWidth={1.4}
      />
    ))}
    <Path d={`M6 ${FLOOR + 2}h114`} stroke={COLORS.greys.prettyDark} strokeWidth={3} strokeLinecap="round" />
    <Circle cx={76} cy={62} r={21} fill="#010E16B3" stroke={COLORS.blues.light} strokeWidth={4} />
    <Path d="M65 57a12.5 12.5 0 0 1 9-7.5" stroke={COLORS.white} strokeWidth={2.6} strokeLinecap="round" />
    <Path d="M91.5 77.5 107 93" stroke={COLORS.blues.light} strokeWidth={7} strokeLinecap="round" />
  </Svg>
);
