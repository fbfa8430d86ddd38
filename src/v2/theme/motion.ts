import { cubicBezier, Easing } from 'react-native-reanimated';

/** For animations that a style describes: the browser and the phones run them without the script's help. */
export const curves = {
  easeOut: cubicBezier(0, 0, 0.58, 1),
  easeIn: cubicBezier(0.42, 0, 1, 1),
  turn: cubicBezier(0.33, 0, 0.2, 1),
  fill: cubicBezier(0.3, 0.8, 0.3, 1),
};

export const easeOut = Easing.bezier(0, 0, 0.58, 1);
