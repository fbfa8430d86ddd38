import Svg, { G, Path } from 'react-native-svg';

/** Ridges of a fingertip, from the middle outwards. */
const RIDGES =
  'M24 25v6c0 4-1 7-2.6 9.600M19.500 37.500c1-2.200 1.500-4.600 1.500-7.500v-4.800a3 3 0 0 1 6 0v5.600c0 4.600-.8 8-2.200 11M15.400 35.200c.7-1.700 1-3.600 1-5.700v-4.100a7.600 7.600 0 0 1 12.300-6M31.500 23.300c.1.700.1 1.400.1 2.100v5.200c0 3.900-.5 7.100-1.400 10M11.900 31.900c.1-.9.200-1.800.200-2.800v-3.600A11.900 11.900 0 0 1 20.900 14M25.300 13.700A11.900 11.900 0 0 1 35.900 25.500v4.800c0 2.900-.3 5.500-.8 7.900M8.300 26.900v-1.400a15.700 15.700 0 0 1 5.500-12M17.600 11.200a15.700 15.700 0 0 1 22 12.900M39.700 28.200c0 2.200-.1 4.200-.4 6.100';

export const FingerprintIcon = ({ size, color }: { size: number; color: string }) => (
  <Svg width={size} height={size} viewBox="0 0 48 48" fill="none">
    <G stroke={color} strokeWidth={2.3} strokeLinecap="round" strokeLinejoin="round">
      <Path d={RIDGES} />
    </G>
  </Svg>
);
