import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, RadialGradient, Rect, Stop } from 'react-native-svg';

/** Stands behind a favourite's picture: night, lit from above in the path's colour. */
export const FavGlow = ({ color }: { color: string }) => (
  <Svg width="100%" height="100%" preserveAspectRatio="none" style={StyleSheet.absoluteFill}>
    <Defs>
      <LinearGradient id="favourite-night" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#13273A" />
        <Stop offset="1" stopColor="#0C1826" />
      </LinearGradient>
      <RadialGradient id="favourite-glow" cx="0.5" cy="0" fx="0.5" fy="0" r="0.84">
        <Stop offset="0" stopColor={color} stopOpacity={0.45} />
        <Stop offset="1" stopColor={color} stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Rect width="100%" height="100%" fill="url(#favourite-night)" />
    <Rect width="100%" height="100%" fill="url(#favourite-glow)" />
  </Svg>
);
