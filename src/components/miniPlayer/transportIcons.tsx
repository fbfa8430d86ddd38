/** The icons on a player's controls. */
import { Path, Text } from 'react-native-svg';

import { APP_FONTS } from '@/theme/fonts';
import { Drawing, lineIcon, round, type IconProps } from '@/theme/icons/Drawing';

/**
 * The chosen colour paints both the arrow's stroke and the digits' fill. The digits are fixed
 * text, so a different jump length would need a change here too.
 */
type JumpProps = IconProps & { direction: 'forward' | 'backward' };

/** Fifteen seconds on or back. */
export const JumpIcon = ({ direction, size = 28, color = '#fff' }: JumpProps) => (
  <Drawing size={size} stroke={color} strokeWidth={1.6} {...round}>
    <Path
      d={
        direction === 'forward'
          ? 'M12 4.5a8.5 8.5 0 1 0 8.5 8.5M12 1.5l3.5 3-3.5 3'
          : 'M12 4.5a8.5 8.5 0 1 1-8.5 8.5M12 1.5l-3.5 3 3.5 3'
      }
    />
    <Text
      x={12}
      y={16}
      fontSize={7.5}
      fontFamily={APP_FONTS.bold}
      textAnchor="middle"
      fill={color}
      stroke="none"
    >
      15
    </Text>
  </Drawing>
);

export const NextIcon = lineIcon('M6 5.5v13l10-6.5ZM18.5 5.5v13', 28, 1.8);
/**
 * `NextIcon` mirrored about x 12: its bar moves from 18.5 to 5.5 and the triangle's tip from 16 to
 * 8.
 */
export const PreviousIcon = lineIcon('M18 5.5v13L8 12ZM5.5 5.5v13', 28, 1.8);
/**
 * The box is open at the top between x 6.5 and 17.5, which leaves room for the arrow's shaft.
 */
export const ShareIcon = lineIcon('M12 14.5V3.5M8 7l4-3.5L16 7M6.5 11H5v9.5h14V11h-1.5', 24, 1.7);
