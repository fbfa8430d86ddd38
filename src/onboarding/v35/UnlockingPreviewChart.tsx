/*
 * Draws a fixed chart of two growth lines over a year, with levels of wealth at the side and
 * months along the bottom. All coordinates are units of the 349 by 230 viewBox, so the drawing
 * scales with its parent. What comes later in the SVG lies on top: the grid first, then the slow
 * dashed line, then the fast one. Both lines are fixed path strings, so changing a level or a
 * month in the tables moves the grid but not them.
 */
import Svg, { Circle, Defs, Line, LinearGradient, Path, Stop, Text } from 'react-native-svg';

import { APP_FONTS } from '@/theme/fonts';

/**
 * `y` grows downwards, so the highest level has the smallest number. The order matters: the first
 * three lines are dashed, and the fourth, at 158.5, is drawn solid as the base.
 */
const LEVELS = [
  { y: 12.5, label: 'Financial freedom' },
  { y: 61.2, label: 'Wealth building' },
  { y: 109.8, label: 'Steady income' },
  { y: 158.5, label: 'First savings' },
];
/**
 * Only the last label is shifted by the `Math.min` below, from 327 to 326; its line and dot stay
 * at 327.
 */
const MONTHS = [
  { x: 95.5, label: '3 months' },
  { x: 174.3, label: '6 months' },
  { x: 249.7, label: '9 months' },
  { x: 327, label: '12 months' },
];
const label = { fill: '#fff', fontSize: 8.5, fontFamily: APP_FONTS.medium };

/** A year with the application beside a year alone. */
export const UnlockingPreviewChart = () => (
  <Svg width="100%" height="100%" viewBox="0 0 349 230" fill="none">
    <Defs>
      <LinearGradient id="growthFast" gradientUnits="userSpaceOnUse" x1={66} y1={157} x2={241} y2={18}>
        <Stop offset={0} stopColor="#884DFD" />
        <Stop offset={0.45} stopColor="#43BFF4" />
        <Stop offset={1} stopColor="#14F2A0" />
      </LinearGradient>
      <LinearGradient id="growthSlow" gradientUnits="userSpaceOnUse" x1={66} y1={157} x2={310} y2={120}>
        <Stop offset={0} stopColor="#764DFD" />
        <Stop offset={1} stopColor="#43BFF4" />
      </LinearGradient>
    </Defs>
    {LEVELS.map((level, index) => (
      <Line
        key={level.label}
        x1={66}
        x2={326.5}
        y1={level.y}
        y2={level.y}
        stroke="#fff"
        strokeOpacity={0.19}
        strokeDasharray={index < 3 ? '4 4' : undefined}
        strokeLinecap="round"
      />
    ))}
    {LEVELS.map((level) => {
      // A label has to be two words, which are stacked 10 units apart: `Financial` stands at 12.5
      // + 1 = 13.5 and `freedom` at 23.5. A third word would be dropped.
      const [first, second] = level.label.split(' ');
      return [first, second].map((word, line) => (
        <Text key={word} {...label} x={56} y={level.y + 1 + line * 10} textAnchor="end">
          {word}
        </Text>
      ));
    })}
    {MONTHS.map(({ x, label: month }) => [
      <Line key={`${month} line`} x1={x} x2={x} y1={12} y2={176} stroke="#DADADA" strokeOpacity={0.12} />,
      <Circle key={`${month} dot`} cx={x} cy={176} r={1.5} fill="#fff" />,
      <Text key={month} {...label} x={Math.min(x, 326)} y={191} textAnchor="middle">
        {month}
      </Text>,
    ])}
    <Path
      d="M66 157L310 120"
      stroke="url(#growthSlow)"
      strokeWidth={2}
      strokeDasharray="6 8"
      strokeLinecap="round"
    />
    <Circle cx={310} cy={119} r={5.5} fill="#010E16" stroke="#44BFF5" strokeWidth={3} />
    <Path d="M66 157C66 155 200 155 241 18" stroke="url(#growthFast)" strokeWidth={4} strokeLinecap="round" />
    <Circle cx={66} cy={157} r={6} fill="#884DFD" />
    <Circle cx={241} cy={16} r={6} fill="#14F2A0" />
    <Circle cx={44} cy={222} r={6} fill="#14F2A0" />
    <Text {...label} fontSize={11} x={56} y={226}>
      Progress with Kelo
    </Text>
    <Circle cx={196} cy={222} r={6} fill="#884DFD" />
    <Text {...label} fontSize={11} x={208} y={226}>
      Progress alone
    </Text>
  </Svg>
);
