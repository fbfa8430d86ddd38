import { useId } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';

type Props = { xml: string; width?: number; height?: number; style?: StyleProp<ViewStyle> };

/** A drawing given as text, in its natural size unless told otherwise. */
export function Markup({ xml, width, height, style }: Props) {
  // Browsers look up a gradient by its id in the whole page, and one in a hidden screen paints nothing. So each drawing
  // gets ids of its own.
  const id = useId().replace(/\W/g, '');
  const own = xml.replace(/id="|url\(#/g, `$&${id}`);
  return <SvgXml xml={own} {...(width && { width })} {...(height && { height })} style={style} />;
}
