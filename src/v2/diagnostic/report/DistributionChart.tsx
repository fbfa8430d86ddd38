/*
 * Draws the spread of all takers' scores as a curve, split in two colours at the member's score,
 * with upright lines for the member, the typical score and, if given, an earlier result. The
 * buckets become samples along the scale, which are mapped into a fixed drawing space. The texts
 * are ordinary views laid over the drawing, so they wait until its width in points has been
 * measured.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import Svg, { Circle, Line, Polygon, Polyline } from 'react-native-svg';

import { pointsText } from '@/v2/growth/pointsText';
import { densitySamples } from '@/v2/lib/diagnostic/distribution';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { Anchored } from './Anchored';
import { compareColors } from './compareColors';

const [WIDTH, HEIGHT] = [360, 150];
/**
 * The height of the baseline in the drawing, where y grows downwards. A sample of 1 rises to 138 -
 * 112 = 26.
 */
const BASE = 138;
const RISE = 112;
/** Above the curve, for the member's label. */
const ROOM = 36;

/**
 * If the typical score is closer to the middle than this, its label would lie over the "50", which is left out then.
 */
const MIDDLE_FREE = 26;

const held = (score: number) => Math.max(0, Math.min(100, score));
/**
 * Leaves 4 units free at both ends: 0 falls on 4, 50 on 180 and 100 on 356, the same ends as the
 * baseline's.
 */
const xOf = (score: number) => 4 + (score / 100) * 352;

type Props = {
  /** How many takers scored in each of the equal parts of 0 to 100. */
  buckets: readonly number[];
  median: number;
  score: number;
  /** An earlier result of the member. */
  baseScore?: number;
};

/** All takers' scores as a curve, and the member's place on it. */
export function DistributionChart({ buckets, median, score, baseScore }: Props) {
  const styles = useStyles();
  const colors = compareColors(useV2Theme().scheme);
  const [width, setWidth] = useState(0);

  // A sample's index is used as its score, so the samples have to run from 0 to 100 in steps of
  // one.
  const samples = densitySamples(buckets);
  const points = samples.map((height, at) => ({ x: xOf(at), y: BASE - height * RISE }));
  // Rounded because it also serves as an index into the points: 73.6 cuts at 74. Both areas
  // include that point, so no gap opens between them.
  const cut = Math.round(held(score));
  // Closes a stretch of the curve down to the baseline. The end of slice is exclusive, hence the +
  // 1.
  const area = (from: number, to: number) =>
    pointsText([{ x: xOf(from), y: BASE }, ...points.slice(from, to + 1), { x: xOf(to), y: BASE }]);
  // Finds the curve's height between two samples, so that a line ends exactly on it. For 62.4 it
  // takes sample 62 and adds 0.4 of the step to sample 63. At 100 both indexes are 100, which
  // avoids reading past the end.
  const topAt = (value: number) => {
    const at = Math.floor(held(value));
    const next = Math.min(at + 1, 100);
    return BASE - (samples[at] + (samples[next] - samples[at]) * (held(value) - at)) * RISE;
  };
  const upright = (value: number) => ({
    x1: xOf(held(value)),
    x2: xOf(held(value)),
    y1: BASE,
    y2: topAt(value),
  });
  // Turns a place in the drawing into points on the screen: with a width of 330, a score of 50
  // lies at 180 / 360 * 330 = 165.
  const labelAt = (value: number) => ({ x: (xOf(value) / WIDTH) * width, containerWidth: width });

  // The member's label is held between 13 and 87 percent of the width, so at a score of 95 it
  // stands a little left of its line. The "50" gives way to a typical score near it: at 60 the
  // distance is 10, less than 26, and it is hidden.
  return (
    <View style={styles.chart}>
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.drawing}>
        <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`} fill="none">
          <Polygon points={area(0, cut)} fill={colors.left} />
          <Polygon points={area(cut, 100)} fill={colors.right} />
          <Polyline points={pointsText(points)} stroke={colors.line} strokeWidth={1.5} />
          <Line {...upright(median)} stroke={colors.axis} strokeWidth={1.5} strokeDasharray="2 3" />
          <Line x1={4} x2={356} y1={BASE} y2={BASE} stroke={colors.axis} strokeWidth={1.5} />
          {baseScore !== undefined && (
            <>
              <Line {...upright(baseScore)} stroke={colors.axis} strokeWidth={1.5} strokeDasharray="3 3" />
              <Circle
                cx={xOf(held(baseScore))}
                cy={topAt(baseScore)}
                r={4.5}
                stroke={colors.line}
                strokeWidth={2}
              />
            </>
          )}
          <Line {...upright(cut)} stroke={colors.you} strokeWidth={2} />
          <Circle cx={xOf(cut)} cy={topAt(cut)} r={5} fill={colors.dot} stroke={colors.you} strokeWidth={2} />
        </Svg>
      </View>
      {width > 0 && (
        <>
          <Anchored
            x={(Math.max(13, Math.min(87, score)) / 100) * width}
            containerWidth={width}
            top={0}
            style={[styles.pill, { backgroundColor: colors.pillBg }]}
          >
            <Text style={[styles.you, { color: colors.pillFg }]}>{`You · ${Math.round(score)}`}</Text>
          </Anchored>
          <View style={styles.axis}>
            <Anchored {...labelAt(0)} align="start" top={0}>
              <Text style={[styles.label, { color: colors.axisText }]}>0</Text>
            </Anchored>
            <Anchored {...labelAt(50)} top={0} isCovered={Math.abs(median - 50) < MIDDLE_FREE}>
              <Text style={[styles.label, { color: colors.axisText }]}>50</Text>
            </Anchored>
            <Anchored {...labelAt(100)} align="end" top={0}>
              <Text style={[styles.label, { color: colors.axisText }]}>100</Text>
            </Anchored>
            <Anchored {...labelAt(median)} top={0}>
              <Text style={[styles.label, { color: colors.axisTypical }]}>
                {`Typical Duzeru · ${Math.round(median)}`}
              </Text>
            </Anchored>
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Anchored labels are absolute and take up no room, so the chart's padding keeps space for the
 * member's label and the axis has a height of its own. The aspect ratio matches the drawing's,
 * which lets one scale serve both directions.
 */
const useStyles = themed(({ tokens }) => ({
  chart: { marginTop: 22, paddingTop: ROOM },
  drawing: { width: '100%', aspectRatio: WIDTH / HEIGHT },
  pill: { paddingVertical: 5, paddingHorizontal: 12, borderRadius: 20 },
  you: { fontFamily: FONT_FAMILY_V2.bold, fontSize: tokens.rpBody },
  axis: { height: 22, marginTop: 8 },
  label: { fontFamily: FONT_FAMILY_V2.medium, fontSize: tokens.rpSmall },
}));
