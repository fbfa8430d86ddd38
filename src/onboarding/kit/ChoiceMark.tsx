import Svg, { Circle, Path } from 'react-native-svg';

import { COLORS } from '@/theme/colors';

/** An empty ring, or the tick of the chosen answer. */
export const ChoiceMark = ({ isChosen }: { isChosen: boolean }) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
    {isChosen ? (
      <>
        <Circle cx={12} cy={12} r={11} fill={COLORS.white} />
        <Path
          d="M7 12.4l3.4 3.4L17 9"
          stroke={COLORS.blues.primary2}
          strokeWidth={2.4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </>
    ) : (
      <Circle cx={12} cy={12} r={10} stroke="#B9C3CC" strokeWidth={2} />
    )}
  </Svg>
);
