/*
 * Drawings in the browser, which draws them itself: there the bundler gives this file for `react-native-svg`. That
 * package brings along the phones' way of drawing, and makes a component with a touch machine of every line.
 */
import { createElement } from 'react';
// @ts-expect-error -- only the browser's toolkit has it
import { unstable_createElement as createStyled } from 'react-native';
import type { SvgProps, TextProps } from 'react-native-svg';

/** Only the frame takes the toolkit's styles. */
export default function Svg(props: SvgProps) {
  return props.style ? createStyled('svg', props) : createElement('svg', props as object);
}

/** The toolkit knows the names of faces. */
const words =
  (tag: string) =>
  ({ fontFamily, fontSize, fontWeight, ...rest }: TextProps) =>
    createStyled(tag, { ...rest, style: { fontFamily, fontSize, fontWeight } });

export const Text = words('text');
export const TSpan = words('tspan');

/** Animations add marks of their own, which the browser doesn't know. */
const animated = (tag: string) =>
  function Shape({ nativeID, forwardedRef, ...rest }: Record<string, unknown>) {
    return createElement(tag, rest);
  };

export const Circle = animated('circle');
export const Line = animated('line');
export const Path = animated('path');

export const Defs = 'defs';
export const G = 'g';
export const LinearGradient = 'linearGradient';
export const Mask = 'mask';
export const Polygon = 'polygon';
export const Polyline = 'polyline';
export const RadialGradient = 'radialGradient';
export const Rect = 'rect';
export const Stop = 'stop';

type Changes = Record<string, unknown>;

/** Animations change a shape by this method of the phones' toolkit. */
function setNativeProps(this: SVGElement, { style, ...changes }: Changes & { style?: Changes }) {
  for (const [name, value] of Object.entries({ ...changes, ...style }))
    this.setAttribute(name.replace(/[A-Z]/g, '-$&').toLowerCase(), String(value));
}
Object.assign(SVGElement.prototype, { setNativeProps });
