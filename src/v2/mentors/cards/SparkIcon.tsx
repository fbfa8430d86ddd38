import { Path } from 'react-native-svg';

import { Drawing, round, type IconProps } from '@/theme/icons/Drawing';

/** A lightning bolt. */
export const SparkIcon = ({ size = 14, color = '#5BC8FF' }: IconProps) => (
  <Drawing size={size} stroke={color} strokeWidth={1.6} {...round}>
    <Path d="M13.5 2.5 5 13.6h6l-.9 7.9L19 9.8h-6.2Z" fill={color} />
  </Drawing>
);
