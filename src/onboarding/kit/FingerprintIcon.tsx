/*
 * Draws a fingerprint as a single stroked path in the size and colour that the caller gives.
 */
import Svg, { G, Path } from 'react-native-svg';

/** Ridges of a fingertip, from the middle outwards. */
const RIDGES =
  'M24 25v6c0 4-1 7-2.6 9.6M19.5 37.5c1-2.2 1.5-4.6 1.5-7.5v-4.8a3 3 0 0 1 6 0v5.6c0 4.6-.8 8-2.2 11M15.4 35.2c.7-1.7 1-3.6 1-5.7v-4.1a7.6 7.6 0 0 1 12.3-6M31.5 23.3c.1.7.1 1.4.1 2.1v5.2c0 3.9-.5 7.1-1.4 10M11.9 31.9c.1-.9.2-1.8.2-2.8v-3.6A11.9 11.9 0 0 1 20.9 14M25.3 13.7A11.9 11.9 0 0 1 35.9 25.5v4.8c0 2.9-.3 5.5-.8 7.9M8.3 26.9v-1.4a15.7 15.7 0 0 1 5.5-12M17.6 11.2a15.7 15.7 0 0 1 22 12.9M39.7 28.2c0 2.2-.1 4.2-.4 6.1';

/**
 * The path's coordinates belong to the 48 by 48 view box, so the stroke grows with the icon: at
 * size 52 it is 2.3 * 52 / 48, about 2.5 wide.
 */
export const FingerprintIcon = ({ size, color }: { size: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 48 48" fill="none">
    <G stroke={color} strokeWidth={2.3} strokeLinecap="round" strokeLinejoin="round">
      <Path d={RIDGES} />
    </G>
  </Svg>
);
