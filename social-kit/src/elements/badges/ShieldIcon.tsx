/*
 * Draws a filled shield with a white check on it. The drawing is 8 by 9, so at 12 by 9 it keeps
 * its proportions and leaves 2 free on each side.
 */
import Svg, { Path } from 'react-native-svg';

type Props = { width?: number; height?: number; color?: string };

export const ShieldIcon = ({ width = 8, height = 9, color = '#1054DE' }: Props) => (
  <Svg width={width} height={height} viewBox="0 0 8 9" fill="none">
    <Path d="M4 .3 7.5 1.5v2.8C7.5 6.5 6 8 4 8.7 2 8 .5 6.5.5 4.3V1.5Z" fill={color} />
    <Path d="m2.4 4.4 1.2 1.2 2-2.3" stroke="white" strokeWidth={0.9} strokeLinecap="round" />
  </Svg>
);
