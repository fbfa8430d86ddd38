import { useId } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';

type Props = { xml: string; width?: number; height?: number; style?: StyleProp<ViewStyle> };

/** A drawing given as text, in its natural size unless told otherwise. */
export function Markup({ xml, width, height, style }: Props) {
  // A browser finds gradients in the whole page, and one in a covered screen paints nothing: each drawing has its own.
  const id = useId().replace(/\W/g, '');
  const own = xml.replace(/id="|url\(#/g, `$&${id}`);
  return <SvgXml xml={own} {...(width && { width })} {...(height && { height })} style={style} />;
}
