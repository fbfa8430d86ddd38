import type { StyleProp, ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';

type Props = { xml: string; width?: number; height?: number; style?: StyleProp<ViewStyle> };

/** A drawing given as text, in its natural size unless told otherwise. */
export const Markup = ({ xml, width, height, style }: Props) => (
  <SvgXml xml={xml} {...(width && { width })} {...(height && { height })} style={style} />
);
