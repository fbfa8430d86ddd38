import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

type Props = { width?: number; height?: number; color?: string; style?: StyleProp<ViewStyle> };

/** Stands for a community without a picture. */
export const CommunityIcon = ({ width = 40, height = 40, color = '#D9E5FC', style }: Props) => (
  <Svg width={width} height={height} viewBox="0 0 40 40" fill="white" style={style}>
    <Circle cx={20} cy={20} r={20} fill={color} />
    <Circle cx={20} cy={15.5} r={3.5} />
    <Path d="M13.5 27.5v-1.2c0-3.2 2.9-5.3 6.5-5.3s6.5 2.1 6.5 5.300v1.200z" />
    <Circle cx={12} cy={17} r={2.5} />
    <Circle cx={28} cy={17} r={2.5} />
    <Path d="M7 26.200v-.9c0-2.5 2.1-4.2 5-4.2.7 0 1.3.1 1.9.3-1.4 1.2-2.3 2.8-2.3 4.800zM33 26.200v-.9c0-2.5-2.1-4.2-5-4.2-.7 0-1.3.1-1.9.3 1.4 1.2 2.3 2.8 2.3 4.800z" />
  </Svg>
);
