import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';

type Props = {
  /** Must be unique on the page: browsers look up a gradient by its id, whichever drawing it stands in. */
  id: string;
  color: string;
  /** Where its centre is and how far it reaches, on a box of 1 by 1. */
  transform: string;
  opacity: number;
  /** Nothing is left of it from here on. */
  end: number;
  style?: StyleProp<ViewStyle>;
};

/** A light that fades out from its centre, stretched to the shape of whatever holds it. */
export const Light = ({ id, color, transform, opacity, end, style }: Props) => (
  <Svg width="100%" height="100%" viewBox="0 0 1 1" preserveAspectRatio="none" style={style}>
    <Defs>
      <RadialGradient
        id={id}
        gradientUnits="userSpaceOnUse"
        cx={0}
        cy={0}
        fx={0}
        fy={0}
        r={1}
        gradientTransform={transform}
      >
        <Stop offset={0} stopColor={color} stopOpacity={opacity} />
        <Stop offset={end} stopColor={color} stopOpacity={0} />
      </RadialGradient>
    </Defs>
    <Rect width={1} height={1} fill={`url(#${id})`} />
  </Svg>
);
