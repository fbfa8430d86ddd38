/*
 * Draws the completion greeting as one SVG: the count in a gradient, the rest of its sentence
 * beside and beneath it, and the invitation at the bottom. SVG text does not wrap, so the sentence
 * arrives already split into lines. Each exported variant brings a split, a size and gradient
 * coordinates that belong together.
 */
import Svg, { Defs, LinearGradient, Stop, Text, TSpan } from 'react-native-svg';

import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';

const ID = 'completionCount';

type Props = {
  size: { width: number; height: number };
  /** Across the number: it runs upward. */
  gradient: { x1: number; y1: number; x2: number; y2: number };
  /**
   * The first entry stands beside the number. The others get a line each and serve as React keys,
   * so no two of those may be equal.
   */
  lines: readonly string[];
  /**
   * Baseline of the first line, in viewBox units. With 27, the next two lie at 51 and 75.
   */
  firstLine: number;
};

/** How many are on their way already, and the invitation to join them. */
const CompletionTextArt = ({ size: { width, height }, gradient, lines, firstLine }: Props) => {
  const centred = { x: width / 2, textAnchor: 'middle' } as const;
  const [beside, ...below] = lines;
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${width} ${height}`}>
      <Defs>
        <LinearGradient id={ID} gradientUnits="userSpaceOnUse" {...gradient}>
          <Stop offset={0} stopColor="#6F84FF" />
          <Stop offset={0.545} stopColor="#3BB0FF" />
          <Stop offset={0.924} stopColor="#00E0FF" />
        </LinearGradient>
      </Defs>
      <Text {...centred} y={firstLine} fill="#F7F7F7" fontSize={14} fontFamily={APP_FONTS.regular}>
        <TSpan fill={`url(#${ID})`} fontSize={24} fontFamily={APP_FONTS.bold}>
          4.5 million
        </TSpan>
        <TSpan dx={6}>{beside}</TSpan>
      </Text>
      {below.map((line, index) => (
        <Text
          key={line}
          {...centred}
          y={firstLine + 24 * (index + 1)}
          fill="#F7F7F7"
          fontSize={14}
          fontFamily={APP_FONTS.regular}
        >
          {line}
        </Text>
      ))}
      <Text {...centred} y={height - 7} fill={COLORS.white} fontSize={18} fontFamily={APP_FONTS.medium}>
        Take the next step and join us!
      </Text>
    </Svg>
  );
};

export const CompletionTextArtWide = () => (
  <CompletionTextArt
    size={{ width: 319, height: 135 }}
    gradient={{ x1: 132.3, y1: 41.385, x2: 121.617, y2: -21.058 }}
    firstLine={27}
    lines={[
      'ambitious people',
      'are using Kelo as their personal coach and',
      'get closer to their goals every day.',
    ]}
  />
);

/**
 * One line more than the wide variant: its last baseline is 27 + 24 * 3 = 99, clear of the
 * invitation at 160 - 7 = 153.
 */
export const CompletionTextArtNarrow = () => (
  <CompletionTextArt
    size={{ width: 293, height: 160 }}
    gradient={{ x1: 122.5, y1: 50.192, x2: 106.454, y2: -20.952 }}
    firstLine={27}
    lines={[
      'ambitious',
      'people are using Kelo as their personal',
      'coach and get closer to their goals',
      'every day.',
    ]}
  />
);
