/*
 * Draws the five pillar values as a filled shape on a radar with rings, axes and labels, and
 * animates the shape when the values change. The values pass through useGrowing, which returns
 * what should be drawn in the current frame; the shape and its dots follow that. The labels and
 * the spoken text use the final values and so don't count up. The order of the five pillars
 * decides which axis each one gets.
 */
import { Fragment, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Line, Polygon, Text as Label } from 'react-native-svg';

import type { LearningPath, RawLearningPath } from '@/api/learningPath/types';
import { COLORS } from '@/theme/colors';
import { APP_FONTS } from '@/theme/fonts';
import { labelPlaces, labelPoint, outline, pointFor, ring, SIZE } from './geometry';
import { pillarValues } from './pillars';

const GROW_MS = 300;
const RINGS = [25, 50, 75, 100];
const CENTRE = SIZE / 2;
const line = { stroke: COLORS.greys.veryDark, strokeWidth: 2.5, fill: 'none' };

/** The drawn values: they move from where they were to where they should be. */
function useGrowing(values: readonly number[]) {
  // Starts with zeros, so that the shape grows out of the centre when it first appears.
  const [drawn, setDrawn] = useState<readonly number[]>(() => values.map(() => 0));
  // Holds the same values as the state, but can be read by the effect without being one of its
  // dependencies. With the state as a dependency, each frame would restart the animation.
  const latest = useRef(drawn);
  // The caller passes a new array on each render. As a string, equal values compare as equal, and
  // the effect runs only when a number has really changed.
  const target = values.join();

  useEffect(() => {
    // Begins where the last animation got to, even if that was cut short, so a change halfway
    // doesn't make the shape jump.
    const from = latest.current;
    const to = target.split(',').map(Number);
    let frame = 0;
    let start: number | undefined;
    const step = (now: number) => {
      start = start ?? now;
      // Time is measured from the first frame and capped at 1, so the last step lands exactly on
      // the target. The movement slows towards its end: from 0 to 80, after 150 of 300 ms, the
      // share is 0.5, eased is 1 - 0.125 = 0.875, and 70 is drawn.
      const share = Math.min(1, (now - start) / GROW_MS);
      const eased = 1 - (1 - share) ** 3;
      latest.current = to.map((value, axis) => from[axis] + (value - from[axis]) * eased);
      setDrawn(latest.current);
      if (share < 1) frame = requestAnimationFrame(step);
    };
    frame = requestAnimationFrame(step);
    // Stops the pending frame on a new target or on unmount; otherwise two animations would write
    // to the same state.
    return () => cancelAnimationFrame(frame);
  }, [target]);
  return drawn;
}

function AxisLabel({
  axis,
  part,
  color,
  children,
}: {
  axis: number;
  part: 'name' | 'value';
  color: string;
  children: string;
}) {
  const { x, y } = labelPoint(axis);
  // Each place has either a start or an end. The wider type lets both be read, and whichever is
  // missing decides the anchor: on axis 0 the name ends 2.5 to the left of the axis and the value
  // begins 2.5 to its right.
  const place: { start?: number; end?: number } = labelPlaces[axis][part];
  return (
    <Label
      x={x + (place.start ?? place.end ?? 0)}
      y={y + labelPlaces[axis].down + 4}
      textAnchor={place.start === undefined ? 'end' : 'start'}
      fontSize={12}
      fontFamily={APP_FONTS.bold}
      fill={color}
    >
      {children}
    </Label>
  );
}

/** How far the path has led in the five pillars. */
export function LearningPathPentagram({ learningPath }: { learningPath?: LearningPath | RawLearningPath }) {
  const pillars = pillarValues(learningPath);
  const drawn = useGrowing(pillars.map(({ y }) => y));
  const shape = outline(drawn);
  const spoken = pillars.map(({ name, y }) => `${name} ${y}%`).join(', ');
  // Later shapes are painted over earlier ones, so the dots come last to lie on top of the
  // outline. To a screen reader the whole drawing is one image, described by the spoken text.
  return (
    <View accessible role="img" aria-label={spoken}>
      <Svg width={SIZE} height={SIZE}>
        {pillars.map(({ x, y }, axis) => {
          const end = pointFor(axis, 100);
          return (
            <Fragment key={x}>
              <AxisLabel axis={axis} part="name" color={COLORS.greys.medium}>
                {x}
              </AxisLabel>
              <AxisLabel axis={axis} part="value" color={COLORS.white}>
                {String(y)}
              </AxisLabel>
              <Line x1={CENTRE} y1={CENTRE} x2={end.x} y2={end.y} {...line} />
            </Fragment>
          );
        })}
        {RINGS.map((value) => (
          <Polygon key={value} points={ring(value)} {...line} />
        ))}
        <Polygon points={ring(100)} stroke={COLORS.greyV2} strokeWidth={1} fill="none" />
        <Polygon points={shape} fill={COLORS.blues.primary2} fillOpacity={0.3} />
        <Polygon points={shape} stroke={COLORS.blues.primary2} strokeWidth={3} fill="none" />
        {pillars.map(({ x, color }, axis) => {
          const { x: cx, y: cy } = pointFor(axis, drawn[axis]);
          return (
            <Circle
              key={x}
              cx={cx}
              cy={cy}
              r={6}
              fill={color}
              stroke={COLORS.greys.veryDark}
              strokeWidth={2}
            />
          );
        })}
      </Svg>
    </View>
  );
}
