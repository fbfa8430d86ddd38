/*
 * SVG for the browser, which can draw it by itself. `metro.config.js` gives this file in place of `react-native-svg`:
 * that package is big, and makes a component with touch handling of every line.
 */
import { createElement } from 'react';
// @ts-expect-error -- only react-native-web has it
import { unstable_createElement as createStyled } from 'react-native';
import type { SvgProps, TextProps } from 'react-native-svg';

/** Only the outermost element takes a `style` as React Native has it. */
export default function Svg(props: SvgProps) {
  return props.style ? createStyled('svg', props) : createElement('svg', props as object);
}

/** Goes through react-native-web for `fontFamily`: it turns our names of faces into the browser's. */
const words =
  (tag: string) =>
  ({ fontFamily, fontSize, fontWeight, ...rest }: TextProps) =>
    createStyled(tag, { ...rest, style: { fontFamily, fontSize, fontWeight } });

export const Text = words('text');
export const TSpan = words('tspan');

/** Reanimated adds properties that are no attributes of an SVG element: they are left out. */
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

/** Reanimated changes a shape by this method of React Native, which SVG elements lack. */
function setNativeProps(this: SVGElement, { style, ...changes }: Changes & { style?: Changes }) {
  for (const [name, value] of Object.entries({ ...changes, ...style }))
    this.setAttribute(name.replace(/[A-Z]/g, '-$&').toLowerCase(), String(value));
}
Object.assign(SVGElement.prototype, { setNativeProps });
