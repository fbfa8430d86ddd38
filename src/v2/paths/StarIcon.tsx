/*
 * Draws a star outlined in the given colour and filled with it too, unless `filled` is false,
 * which leaves it hollow.
 */
import { Path } from 'react-native-svg';

import { Drawing, type IconProps } from '@/theme/icons/Drawing';

const STAR = 'M12 3.2l2.7 5.5 6.1.9-4.4 4.3 1 6L12 17.1l-5.4 2.8 1-6-4.4-4.3 6.1-.9Z';

export function StarIcon({ size = 22, color, filled = true }: IconProps & { filled?: boolean }) {
  return (
    <Drawing size={size} stroke={color} strokeWidth={1.8} strokeLinejoin="round">
      <Path d={STAR} fill={filled ? color : 'none'} />
    </Drawing>
  );
}
