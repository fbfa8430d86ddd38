import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';

import type { FittingTextComponent, FittingTextProps } from './types';

const STEP = 0.05;

function fit(element: HTMLElement, least: number) {
  const { style } = element;
  style.fontSize = '';
  const size = parseFloat(getComputedStyle(element).fontSize);
  // A word that is wider than its line counts as cut, until nothing else helps.
  style.overflowWrap = 'normal';
  const isCut = () =>
    element.scrollWidth > element.clientWidth || element.scrollHeight > element.clientHeight + 1;
  for (let scale = 1 - STEP; isCut() && scale > least - STEP / 2; scale -= STEP)
    style.fontSize = `${size * scale}px`;
  style.overflowWrap = '';
}

/** Shrinks until all of it fits its lines. */
export function FittingText({ minimumFontScale, ...text }: FittingTextProps) {
  const element = useRef<Text>(null);
  const shrink = () => {
    const node = element.current as unknown as HTMLElement | null;
    if (node) fit(node, minimumFontScale);
  };
  useLayoutEffect(shrink);
  return <Text {...text} ref={element} onLayout={shrink} />;
}

FittingText satisfies FittingTextComponent;
