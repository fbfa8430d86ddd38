/*
 * Draws one star path five times, 20 units apart; each star is 16 wide, so the last ends at 80 +
 * 16 = 96, the viewBox's width.
 */
import Svg, { Path, type SvgProps } from 'react-native-svg';

const STAR =
  'M7.29 2.94a.8.8 0 0 1 1.42 0l1.37 2.77a.8.8 0 0 0 .6.44l3.06.45a.8.8 0 0 1 .44 1.36l-2.21 2.16a.8.8 0 0 0-.23.71l.52 3.04a.8.8 0 0 1-1.16.84l-2.73-1.43a.8.8 0 0 0-.74 0l-2.73 1.43a.8.8 0 0 1-1.16-.84l.52-3.04a.8.8 0 0 0-.23-.71L1.82 7.96A.8.8 0 0 1 2.26 6.6l3.06-.45a.8.8 0 0 0 .6-.44z';

/**
 * Props come last, so a caller's size replaces the default and the viewBox scales the stars to it.
 */
export const FiveStarsDrawing = (props: SvgProps) => (
  <Svg width={96} height={16} viewBox="0 0 96 16" fill="#EE964B" {...props}>
    {[0, 20, 40, 60, 80].map((offset) => (
      <Path key={offset} d={STAR} transform={`translate(${offset})`} />
    ))}
  </Svg>
);
