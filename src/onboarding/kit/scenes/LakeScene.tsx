import { Circle, Defs, G, Path, Rect } from 'react-native-svg';

import { Glow, Scene, SCENE, Shade, Stars } from './Scene';

/** The sun's path on the water: left edge, top and width of each glint. */
const GLINTS = [
  [706, 1338, 188],
  [730, 1356, 150],
  [712, 1376, 164],
  [744, 1398, 128],
  [724, 1422, 140],
  [756, 1448, 104],
  [738, 1476, 112],
  [764, 1506, 80],
  [752, 1538, 84],
  [774, 1572, 56],
] as const;

/** A still lake that mirrors the morning: a picture for "who are you?". */
export const LakeScene = () => (
  <Scene>
    <Defs>
      <Shade
        id="lakeSky"
        stops={[
          [0, '#040B1A'],
          [0.36, '#0C1838'],
          [0.55, '#2B2E62'],
          [0.66, '#74507F'],
          [0.73, '#D88288'],
          [0.78, '#FBBF98'],
        ]}
      />
      <Glow
        id="lakeGlow"
        stops={[
          [0, '#FFE2B4', 0.8],
          [0.35, '#F0A08F', 0.4],
          [0.7, '#7A4A9A', 0.14],
          [1, '#3A3A8A', 0],
        ]}
      />
      <Shade
        id="lakeSun"
        stops={[
          [0, '#FFF6E0'],
          [1, '#FFD09E'],
        ]}
      />
      <Shade
        id="lakeFar"
        between={[1180, 1330]}
        stops={[
          [0, '#8C5A82'],
          [1, '#C67C88'],
        ]}
      />
      <Shade
        id="lakeShore"
        between={[1200, 1330]}
        stops={[
          [0, '#45376E'],
          [1, '#5B4178'],
        ]}
      />
      <Shade
        id="lakeWater"
        between={[1330, 1700]}
        stops={[
          [0, '#D98C8E'],
          [0.18, '#8C5A85'],
          [0.5, '#34305F'],
          [1, '#0A0D24'],
        ]}
      />
      <Shade
        id="lakeMirror"
        between={[1330, 1480]}
        stops={[
          [0, '#4B3A70', 0.85],
          [1, '#3A3264', 0],
        ]}
      />
      <Shade
        id="lakeGlint"
        between={[1330, 1660]}
        stops={[
          [0, '#FFE6C0', 0.95],
          [1, '#FFC9A0', 0],
        ]}
      />
    </Defs>
    <Rect width={SCENE.width} height={SCENE.height} fill="url(#lakeSky)" />
    <Stars />
    <Circle cx={800} cy={1250} r={520} fill="url(#lakeGlow)" />
    <Circle cx={800} cy={1250} r={96} fill="url(#lakeSun)" />
    <Path
      d="M0 1270C110 1215 210 1220 320 1250C430 1280 520 1235 640 1262C740 1284 860 1290 960 1262C1080 1228 1180 1240 1290 1262C1400 1284 1490 1230 1600 1250V1332H0Z"
      fill="url(#lakeFar)"
    />
    <Path
      d="M0 1250C90 1220 170 1228 260 1262C360 1300 460 1300 560 1316L640 1332H0ZM1600 1228C1500 1196 1420 1210 1330 1250C1230 1294 1140 1300 1040 1318L960 1332H1600Z"
      fill="url(#lakeShore)"
    />
    <Rect y={1330} width={SCENE.width} height={370} fill="url(#lakeWater)" />
    <Path
      d="M0 1412C90 1442 170 1434 260 1400C360 1362 460 1362 560 1346L640 1330H0ZM1600 1434C1500 1466 1420 1452 1330 1412C1230 1368 1140 1362 1040 1344L960 1330H1600Z"
      fill="url(#lakeMirror)"
    />
    <G fill="url(#lakeGlint)">
      {GLINTS.map(([x, y, width]) => (
        <Rect key={y} x={x} y={y} width={width} height={8} rx={4} />
      ))}
    </G>
    <Path
      d="M980 1318V1384M980 1322C1004 1342 1014 1360 1016 1376H980ZM972 1340C962 1354 954 1366 950 1376H972Z"
      fill="#FFEBD0"
    />
    <Path d="M938 1384H1030C1024 1398 1014 1404 1002 1404H962C950 1404 942 1396 938 1384Z" fill="#2A2553" />
    <Path
      d="M962 1412H1002M970 1424H994"
      stroke="#2A2553"
      strokeOpacity={0.5}
      strokeWidth={5}
      strokeLinecap="round"
    />
  </Scene>
);
