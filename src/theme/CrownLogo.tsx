/*
 * Draws the brand's crown in outline, scaled from its own box to `size`. `variant` changes only
 * how the lines end and meet, not the shape, colour or width.
 */
import Svg, { Path } from 'react-native-svg';

/** The brand's crown and the line under it, on a box of 1080 units. */
export const CROWN_PATH =
  'M540 736H768Q792 736 800 713L931 332Q940 299 911 317L746 435Q722 452 707 428L561 192Q540 160 519 192L373 428Q358 452 334 435L169 317Q140 299 149 332L280 713Q288 736 312 736Z';
const CROWN_BASE = 'M786.5 843.6H290.4';

type Props = { size?: number; color?: string; strokeWidth?: number; variant?: 'rounded' | 'brand' };

/**
 * `strokeWidth` is in units of the box and shrinks with the icon: 64 at size 22 gives 64 × 22 /
 * 1080, about 1.3.
 */
export function CrownLogo({ size = 22, color = '#fff', strokeWidth = 64, variant = 'rounded' }: Props) {
  const brand = variant === 'brand';
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 1080 1080"
      fill="none"
      stroke={color}
      strokeWidth={strokeWidth}
      strokeMiterlimit={10}
      strokeLinecap={brand ? 'butt' : 'round'}
      strokeLinejoin={brand ? 'miter' : 'round'}
    >
      <Path d={CROWN_PATH} />
      <Path d={CROWN_BASE} />
    </Svg>
  );
}
