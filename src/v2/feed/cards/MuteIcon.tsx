import { Path } from 'react-native-svg';

import { Drawing, round } from '@/theme/icons/Drawing';

/** A speaker with its sound, or with a cross. */
export const MuteIcon = ({ size, isMuted }: { size: number; isMuted: boolean }) => (
  <Drawing size={size} stroke="#FFFFFF" strokeWidth={1.9} {...round}>
    <Path d="M4 9.5v5h3.2L12 18.5v-13L7.2 9.5Z" />
    <Path d={isMuted ? 'M16 9.5l5 5M21 9.5l-5 5' : 'M15.5 9a4.2 4.2 0 0 1 0 6M18.3 6.3a8 8 0 0 1 0 11.4'} />
  </Drawing>
);
