/*
 * Draws a white check on the shared seal, which alone takes the colour. At 8 by 9 the square
 * drawing is scaled to a third and stands 8 across.
 */
import Svg, { Path } from 'react-native-svg';

import { seal } from '../drawings';

type Props = { width?: number; height?: number; color?: string };

export const VerifiedIcon = ({ width = 24, height = 24, color = '#1054DE' }: Props) => (
  <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
    <Path d={seal} fill={color} />
    <Path
      d="m7.5 12.3 3.1 3.1 5.9-6.6"
      stroke="white"
      strokeWidth={2.2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
