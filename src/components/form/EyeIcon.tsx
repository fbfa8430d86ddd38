/*
 * Draws an eye in the given stroke colour and, while `isOpen` is false, strikes it through with a
 * diagonal line.
 */
import Svg, { Circle, Path } from 'react-native-svg';

export const EyeIcon = ({ isOpen, color, size = 22 }: { isOpen: boolean; color: string; size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 22 22" fill="none" stroke={color} strokeWidth={1.6}>
    <Path d="M2 11s3.3-6 9-6 9 6 9 6-3.3 6-9 6-9-6-9-6z" strokeLinejoin="round" />
    <Circle cx={11} cy={11} r={2.7} />
    {!isOpen && <Path d="M4 18L18 4" strokeLinecap="round" />}
  </Svg>
);
