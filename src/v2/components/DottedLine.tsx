import { memo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';

type Props = { color: string; style: StyleProp<ViewStyle> };

/** Small dots from the top of the caller's box to its bottom: the way from one step to the next. */
export const DottedLine = memo(function DottedLine({ color, style }: Props) {
  return (
    <View style={[style, { width: 2, overflow: 'hidden', pointerEvents: 'none' }]}>
      <Svg width="100%" height="100%">
        <Line
          x1={1}
          x2={1}
          y1="0%"
          y2="100%"
          stroke={color}
          strokeWidth={2}
          strokeLinecap="round"
          strokeDasharray="0.1 4"
        />
      </Svg>
    </View>
  );
});
