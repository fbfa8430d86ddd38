import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';

/** Eight of them fill a lesson's row, so that the line runs on from one row to the next. */
const DASHES = '5 5.25';

type Props = { color: string; style: StyleProp<ViewStyle> };

/** The dashed line from one step of a path to the next, as long as the caller's box is high. */
export const DashedConnector = memo(function DashedConnector({ color, style }: Props) {
  return (
    <View style={[style, styles.box]}>
      <Svg width="100%" height="100%">
        <Line x1="50%" x2="50%" y1="0%" y2="100%" stroke={color} strokeWidth={2} strokeDasharray={DASHES} />
      </Svg>
    </View>
  );
});

const styles = StyleSheet.create({ box: { overflow: 'hidden', pointerEvents: 'none' } });
