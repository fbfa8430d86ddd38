import type { PropsWithChildren } from 'react';
import Svg, { LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

import { IS_ON_WIDE_SCREEN } from '@/theme/layout';

export const SCENE = { width: 1600, height: 1700 } as const;

/** A drawn landscape that fills the screen. Its foot always shows; a phone sees the middle, a tablet all of its width. */
export const Scene = ({ children }: PropsWithChildren) => (
  <Svg
    width="100%"
    // In a wide window the answers would hide what is in the middle: it moves down a little.
    height={IS_ON_WIDE_SCREEN ? '112%' : '100%'}
    style={{ flexShrink: 0 }}
    viewBox={`0 0 ${SCENE.width} ${SCENE.height}`}
    preserveAspectRatio="xMidYMax slice"
  >
    {children}
  </Svg>
);

type Stops = readonly (readonly [at: number, color: string, opacity?: number])[];

const drawn = (stops: Stops) =>
  stops.map(([at, color, opacity = 1]) => (
    <Stop key={at} offset={at} stopColor={color} stopOpacity={opacity} />
  ));

/**
 * A gradient from top to bottom: of the shape, or between two heights of the scene. Its id is unique among all scenes.
 */
export const Shade = ({ id, between, stops }: { id: string; between?: [number, number]; stops: Stops }) =>
  between ? (
    <LinearGradient id={id} x1={0} x2={0} y1={between[0]} y2={between[1]} gradientUnits="userSpaceOnUse">
      {drawn(stops)}
    </LinearGradient>
  ) : (
    <LinearGradient id={id} x1={0} x2={0} y1={0} y2={1}>
      {drawn(stops)}
    </LinearGradient>
  );

export const Glow = ({ id, stops }: { id: string; stops: Stops }) => (
  <RadialGradient id={id} cx="50%" cy="50%" r="50%">
    {drawn(stops)}
  </RadialGradient>
);

const SMALL =
  'M337 401h0M527 576h0M869 447h0M1307 109h0M1133 57h0M1094 443h0M1477 454h0M596 295h0M532 65h0M686 291h0M94 170h0M814 100h0M1454 40h0M551 622h0M824 86h0M454 171h0M532 340h0M1381 415h0M826 361h0M1503 295h0M402 222h0M124 81h0M1012 85h0M949 144h0M17 39h0M3 160h0M1186 350h0M381 223h0M598 124h0M783 23h0M1440 199h0M904 197h0M356 136h0M84 548h0M1143 36h0';
const BRIGHT =
  'M176 109h0M1101 44h0M1527 258h0M397 495h0M637 90h0M1419 165h0M994 202h0M1160 82h0M1012 613h0M319 85h0M796 338h0M715 101h0';

export const Stars = () => (
  <>
    <Path d={SMALL} stroke="#FFFFFF" strokeOpacity={0.35} strokeWidth={3} strokeLinecap="round" />
    <Path d={BRIGHT} stroke="#FFFFFF" strokeOpacity={0.7} strokeWidth={4.5} strokeLinecap="round" />
  </>
);
