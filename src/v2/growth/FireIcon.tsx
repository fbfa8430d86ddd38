/*
 * Draws a two-tone-free flame in one fixed colour, at any size.
 */
import { Path } from 'react-native-svg';

import { Drawing } from '@/theme/icons/Drawing';

/**
 * Two closed outlines: with the even-odd fill the inner one becomes a hole in the flame.
 */
const FLAME =
  'M12.6 1.8c.5 3.2-.9 5-2.6 6.9C8.2 10.7 5.6 12.3 5.6 16a6.4 6.4 0 0 0 12.8 0c0-2.3-.9-4.2-2.1-5.7-.3 1.2-.9 2-1.9 2.5.7-4-.2-8.4-1.8-11Zm-.5 12.3c1.7 1.2 2.7 2.3 2.7 4a2.8 2.8 0 0 1-5.6 0c0-1.7 1.5-2.5 2.9-4Z';

export function FireIcon({ size = 20 }: { size?: number }) {
  return (
    <Drawing size={size}>
      <Path d={FLAME} fill="#E0A85A" fillRule="evenodd" />
    </Drawing>
  );
}
