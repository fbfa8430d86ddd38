import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextStyle } from 'react-native';

import type { FittingTextComponent, FittingTextProps } from './types';

const STEP = 0.05;

function fit(element: HTMLElement, size: number, least: number) {
  const { style } = element;
  const isCut = () =>
    element.scrollWidth > element.clientWidth || element.scrollHeight > element.clientHeight + 1;
  /** Whether a word was broken at the end of a line. The widths above are rounded to whole points and may miss that. */
  const isBroken = () => {
    style.overflowWrap = '';
    const broken = element.scrollHeight;
    style.overflowWrap = 'normal';
    return broken > element.scrollHeight;
  };
  // Words aren't broken while the size is tried out, so that a word wider than its line counts as cut.
  style.overflowWrap = 'normal';
  style.fontSize = `${size}px`;
  for (let scale = 1 - STEP; (isCut() || isBroken()) && scale > least - STEP / 2; scale -= STEP)
    style.fontSize = `${size * scale}px`;
  style.overflowWrap = '';
}

/** Shrinks until all of it fits its lines, which are about equally long. */
export function FittingText({ minimumFontScale, ...text }: FittingTextProps) {
  const element = useRef<Text>(null);
  const { fontSize = 14 } = StyleSheet.flatten(text.style) ?? {};
  const shrink = () => {
    const node = element.current as unknown as HTMLElement | null;
    if (node) fit(node, fontSize, minimumFontScale);
  };
  useLayoutEffect(shrink);
  return (
    <Text
      {...text}
      ref={element}
      onLayout={shrink}
      style={[text.numberOfLines > 1 && balanced, text.style]}
    />
  );
}

FittingText satisfies FittingTextComponent;

const balanced = { textWrap: 'balance' } as TextStyle;
