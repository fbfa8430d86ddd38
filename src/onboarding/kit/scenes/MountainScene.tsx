/*
 * Draws a mountain at dawn and moves a two-part light along its trail. The `stage` prop picks an
 * index into a list of trail points, one shared value runs to that index, and both circles turn it
 * into the same x and y on each frame. A second shared value fades the light in. The landscape
 * itself is static: its gradients are defined first and then used by id, and the shapes are
 * painted from back to front, so their order decides what covers what.
 */
import { useEffect } from 'react';
import Animated, { interpolate, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import { Circle, Defs, Path, Rect } from 'react-native-svg';

import { Glow, Scene, SCENE, Shade, Stars } from './Scene';

/**
 * Made once, outside the component: a new component type on each render would mount the circles
 * afresh.
 */
const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/**
 * The drawn line starts at the lower edge, y 1700, and ends at 770, 1112, which is also the last
 * of the points below. The first point lies higher up, at 780, 1473. The points are a separate
 * copy of the curve, so a change to one needs the same change to the other.
 */
const TRAIL =
  'M820 1700C800 1640 700 1600 690 1540C680 1480 860 1470 880 1410C896 1360 720 1350 716 1296C712 1250 806 1244 806 1200C806 1166 770 1160 770 1112';
// Points of the trail, from its foot up to the summit.
const XS = [
  780, 808, 836, 861, 880, 870, 845, 817, 789, 761, 735, 717, 724, 748, 774, 798, 805, 792, 776, 770,
];
/**
 * Pairs with `XS` by index: both need the same length and order.
 */
const YS = [
  1473, 1462, 1450, 1434, 1411, 1385, 1370, 1359, 1348, 1337, 1323, 1300, 1272, 1254, 1239, 1221, 1193, 1166,
  1141, 1112,
];
/**
 * The input range for `interpolate`: rising, and as long as `XS` and `YS`.
 */
const POINTS = XS.map((_, index) => index);
/** Where the four answers stand on it. */
const STAGES = [0, 7, 13, 19];

/** The way up a mountain at dawn. A light goes to where the member says they are; with -1 it isn't lit. */
export function MountainScene({ stage }: { stage: number }) {
  // A position in the list of points, not in pixels. At 3.5 the light is halfway between points 3
  // and 4: x 870.5, y 1422.5.
  const place = useSharedValue(0);
  const light = useSharedValue(0);
  useEffect(() => {
    // Without an answer neither value is touched, so the light keeps its opacity of 0 from the
    // start.
    if (stage < 0) return;
    // Animating the index instead of x and y keeps the light on the bends. From stage 1 to stage 2
    // it runs from 7 to 13 and passes each point between them.
    place.set(withTiming(STAGES[stage], { duration: 900 }));
    light.set(withTiming(1, { duration: 300 }));
  }, [place, light, stage]);

  const halo = useAnimatedProps(() => ({
    cx: interpolate(place.get(), POINTS, XS),
    cy: interpolate(place.get(), POINTS, YS),
    opacity: light.get() * 0.45,
  }));
  // Same position as the halo, so the small white circle stays in its centre, but at full opacity.
  const flame = useAnimatedProps(() => ({
    cx: interpolate(place.get(), POINTS, XS),
    cy: interpolate(place.get(), POINTS, YS),
    opacity: light.get(),
  }));

  return (
    <Scene>
      <Defs>
        <Shade
          id="mountainSky"
          stops={[
            [0, '#040B1A'],
            [0.34, '#0B1433'],
            [0.5, '#262857'],
            [0.6, '#5D3F76'],
            [0.67, '#B5657C'],
            [0.72, '#F3A088'],
          ]}
        />
        <Glow
          id="mountainGlow"
          stops={[
            [0, '#FFD9A8', 0.75],
            [0.35, '#E98B8B', 0.4],
            [0.7, '#7A4A9A', 0.16],
            [1, '#3A3A8A', 0],
          ]}
        />
        <Shade
          id="mountainSun"
          stops={[
            [0, '#FFF3D6'],
            [1, '#FFC58F'],
          ]}
        />
        <Shade
          id="mountainFar"
          between={[1060, 1330]}
          stops={[
            [0, '#94597F'],
            [1, '#D07F84'],
          ]}
        />
        <Shade
          id="mountainPeak"
          between={[1050, 1560]}
          stops={[
            [0, '#4B3670'],
            [0.5, '#2E2757'],
            [1, '#191A40'],
          ]}
        />
        <Shade
          id="mountainSide"
          between={[1090, 1500]}
          stops={[
            [0, '#F0A08F', 0.55],
            [1, '#5A3F73', 0],
          ]}
        />
        <Shade
          id="mountainNear"
          between={[1400, 1700]}
          stops={[
            [0, '#15163A'],
            [1, '#070A1C'],
          ]}
        />
        <Shade
          id="mountainTrail"
          between={[1080, 1700]}
          stops={[
            [0, '#FFE0B4'],
            [0.45, '#F2A795'],
            [1, '#8A5F92'],
          ]}
        />
      </Defs>
      <Rect width={SCENE.width} height={SCENE.height} fill="url(#mountainSky)" />
      <Stars />
      <Circle cx={930} cy={1130} r={520} fill="url(#mountainGlow)" />
      <Circle cx={930} cy={1130} r={112} fill="url(#mountainSun)" />
      <Path
        d="M0 1250C120 1190 230 1175 330 1215C440 1258 520 1160 640 1175C760 1190 820 1235 930 1205C1050 1172 1120 1150 1230 1195C1350 1245 1450 1180 1600 1215V1700H0Z"
        fill="url(#mountainFar)"
      />
      <Path
        d="M180 1560C330 1470 470 1400 560 1320C640 1250 690 1180 742 1118C760 1096 784 1094 800 1114C850 1176 900 1236 980 1300C1090 1388 1240 1470 1420 1540V1700H180Z"
        fill="url(#mountainPeak)"
      />
      <Path
        d="M784 1099C790 1102 796 1108 800 1114C850 1176 900 1236 980 1300C1090 1388 1240 1470 1420 1540C1200 1500 1040 1440 950 1380C880 1332 852 1290 862 1244C870 1204 812 1168 784 1099Z"
        fill="url(#mountainSide)"
      />
      <Path
        d="M0 1480C180 1420 340 1440 520 1500C700 1560 860 1580 1060 1530C1260 1480 1420 1450 1600 1490V1700H0Z"
        fill="url(#mountainNear)"
      />
      <Path
        d={TRAIL}
        fill="none"
        stroke="url(#mountainTrail)"
        strokeWidth={9}
        strokeLinecap="round"
        strokeDasharray={[2, 20]}
      />
      <Path d="M770 1106V1052" stroke="#FFF3D6" strokeWidth={5} strokeLinecap="round" />
      <Path d="M772 1054L806 1065L772 1077Z" fill="#FEA194" />
      <AnimatedCircle animatedProps={halo} r={40} fill="#FFE3B8" />
      <AnimatedCircle animatedProps={flame} r={15} fill="#FFFFFF" />
    </Scene>
  );
}
