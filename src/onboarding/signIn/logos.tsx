/*
 * Draws the logos as vectors of 22 by 22 with fixed colours, so no image has to be loaded.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';

/**
 * Each arc starts where the one before it ends: at 3.7 6.9, 3.7 15.1 and 16.9 17. Moving one end
 * alone opens a gap in the ring.
 */
export const GoogleLogo = () => (
  <Svg width={22} height={22} viewBox="0 0 22 22" fill="none" strokeWidth={3.6}>
    <Path d="M17.6 5.6A8.5 8.5 0 0 0 3.7 6.9" stroke="#EA4335" />
    <Path d="M3.7 6.9a8.5 8.5 0 0 0 0 8.2" stroke="#FBBC05" />
    <Path d="M3.7 15.1a8.5 8.5 0 0 0 13.2 1.9" stroke="#34A853" />
    <Path d="M16.9 17a8.5 8.5 0 0 0 2.6-6H11" stroke="#4285F4" />
  </Svg>
);

export const FacebookLogo = () => (
  <Svg width={22} height={22} viewBox="0 0 22 22">
    <Circle cx={11} cy={11} r={11} fill="#1877F2" />
    <Path
      d="M12.3 22v-8h2.7l.5-3.2h-3.2V8.9c0-1 .4-1.7 1.8-1.7h1.5V4.4c-.6-.1-1.4-.2-2.2-.2-2.5 0-4.1 1.5-4.1 4.2v2.4H6.5V14h2.8v8z"
      fill="white"
    />
  </Svg>
);

export const EmailLogo = () => (
  <Svg width={22} height={22} viewBox="0 0 22 22" fill="none" stroke="white" strokeWidth={1.8}>
    <Rect x={2} y={4.5} width={18} height={13} rx={3} />
    <Path d="M3 6.5l8 6 8-6" strokeLinecap="round" strokeLinejoin="round" />
  </Svg>
);
