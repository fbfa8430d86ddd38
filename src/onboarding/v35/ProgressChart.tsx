/*
 * Draws a fixed rising curve over a year, with a fading area beneath, four dashed guides and a
 * label for every four months. Nothing is computed from the member's data. The drawing uses its
 * own 320 by 229 units and scales with its parent.
 */
import Svg, { Circle, Defs, Line, LinearGradient, Path, Stop, Text } from 'react-native-svg';

import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';

/**
 * Starts at (18, 186) and ends at (292, 30). The two dots and the line's gradient repeat these
 * points, and the area closes the same path down to 196 and back to x = 18, so they must change
 * together.
 */
const CURVE = 'M18 186C80 182 118 168 158 132S232 44 292 30';
const MONTHS = ['Today', '4 months', '8 months', '1 year'];
/**
 * Gives 22, 112, 202 and 292: the last label sits right under the end of the curve.
 */
const xOf = (index: number) => 22 + index * 90;

/** A year on its way up. */
export const ProgressChart = () => (
  <Svg width="100%" height="100%" viewBox="0 0 320 229" fill="none">
    <Defs>
      <LinearGradient id="yearLine" gradientUnits="userSpaceOnUse" x1={18} y1={186} x2={292} y2={30}>
        <Stop offset={0} stopColor={COLORS.blues.primary2} />
        <Stop offset={1} stopColor="#14F2A0" />
      </LinearGradient>
      <LinearGradient id="yearArea" x1={0} y1={0} x2={0} y2={1}>
        <Stop offset={0} stopColor="#14F2A0" stopOpacity={0.28} />
        <Stop offset={1} stopColor={COLORS.blues.primary2} stopOpacity={0} />
      </LinearGradient>
    </Defs>
    {[30, 82, 134, 186].map((y) => (
      <Line key={y} x1={18} x2={302} y1={y} y2={y} stroke="#fff" strokeOpacity={0.12} strokeDasharray="3 5" />
    ))}
    <Path d={`${CURVE}V196H18Z`} fill="url(#yearArea)" />
    <Path d={CURVE} stroke="url(#yearLine)" strokeWidth={5} strokeLinecap="round" />
    <Circle cx={18} cy={186} r={6} fill={COLORS.blues.primary2} />
    <Circle cx={292} cy={30} r={14} fill="#14F2A0" fillOpacity={0.25} />
    <Circle cx={292} cy={30} r={7} fill="#14F2A0" stroke="#fff" strokeWidth={2} />
    {MONTHS.map((month, index) => (
      <Text
        key={month}
        x={xOf(index)}
        y={216}
        fill="#fff"
        fontSize={11}
        fontFamily={APP_FONTS.medium}
        textAnchor="middle"
      >
        {month}
      </Text>
    ))}
  </Svg>
);
