/** The drawings of the growth panel. */
import Svg, { Path } from 'react-native-svg';

import { Drawing, round, type IconProps } from '@/theme/icons/Drawing';

/**
 * Makes an icon component out of one stroked path. The usual size and colour are only defaults,
 * which the props can replace; the stroke width is fixed for each icon.
 */
const outline = (path: string, usualSize: number, usualColor: string, strokeWidth: number) =>
  function Glyph({ size = usualSize, color = usualColor }: IconProps) {
    return (
      <Drawing size={size} stroke={color} strokeWidth={strokeWidth} {...round}>
        <Path d={path} />
      </Drawing>
    );
  };

export const GiftGlyphIcon = outline(
  'M4.5 12v7.5a1.5 1.5 0 0 0 1.5 1.5h12a1.5 1.5 0 0 0 1.5-1.5V12M4 8h16a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V9a1 1 0 0 1 1-1ZM12 8v13M12 8H8a2.5 2.5 0 1 1 2.3-3.5ZM12 8h4a2.5 2.5 0 1 0-2.3-3.5Z',
  26,
  '#EEF4FB',
  1.8,
);
export const LvlCheckIcon = outline('M4.5 12.5l5 5 10-11', 13, '#fff', 2.6);
export const ReqGoIcon = outline('M9 5l7 7-7 7', 15, '#5F7488', 2.2);
export const SdLockIcon = outline(
  'M6.5 11h11a1.5 1.5 0 0 1 1.5 1.5v6a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 18.5v-6A1.5 1.5 0 0 1 6.5 11ZM8 11V7.5a4 4 0 0 1 8 0V11',
  15,
  '#8EA4B8',
  2,
);

/** A classical column. */
export function ScoreColumnGlyph({ size = 33, color = '#8EA4B8' }: IconProps) {
  // Filled rather than stroked, and drawn on a ground of 100 by 100, so it doesn't go through
  // `outline`. The two small circles run against the direction of the outline around them, which
  // is why the default fill rule leaves them open as holes. Turning the direction of either path
  // round would fill them in.
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100" fill={color}>
      <Path d="M18 10h64a12 12 0 1 1-11 17H29A12 12 0 1 1 18 10Zm0 8a4 4 0 1 0 0 8 4 4 0 0 0 0-8Zm64 0a4 4 0 1 0 0 8 4 4 0 0 0 0-8Z" />
      <Path d="M24 34h52v8H24ZM26 47h12v43H26ZM42.5 47h5v43h-5ZM52.5 47h5v43h-5ZM62 47h12v43H62Z" />
    </Svg>
  );
}
