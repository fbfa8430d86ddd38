import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type LayoutRectangle } from 'react-native';
import Animated from 'react-native-reanimated';

import { getActiveLrcIndex, type LrcLine } from '@/api/lessons/lrc';
import { moving } from '@/device/animation/moving';
import { FadeMask } from '@/device/fadeMask/FadeMask';
import { useStable } from '@/hooks/useStable';
import { useStore } from '@/utils/createStore';
import { curves } from '@/v2/theme/motion';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import type { Playback } from './playback';
import { TranscriptLine } from './TranscriptLine';

/** Where the spoken line stands, below the window's top. */
const TOP = 28;

type Props = { lines: readonly LrcLine[]; playback: Playback };

/** The lesson's words. They move by themselves, so that what is said stays in its place. */
export function Transcript({ lines, playback }: Props) {
  const { palette } = useV2Theme();
  const current = useStore(playback, ({ position }) =>
    Math.max(0, getActiveLrcIndex(lines, position * 1000)),
  );
  const layouts = useRef(new Map<number, LayoutRectangle>());
  const pending = useRef<number>(undefined);
  // If the lesson goes on in its middle, the transcript is drawn from this line on. So it can be seen at once, without
  // being measured first. The lines before it are added above.
  const [first] = useState(current);
  const heightBefore = useRef(0);
  const [offset, setOffset] = useState(0);

  const follow = useStable(() => {
    const line = layouts.current.get(current);
    if (line) setOffset(current < first ? line.y - heightBefore.current : line.y - TOP);
  });
  // Many lines tell their place at the same time. They are looked at together, in the next picture.
  const onMeasured = useStable((index: number, layout: LayoutRectangle) => {
    layouts.current.set(index, layout);
    if (pending.current !== undefined) return;
    pending.current = requestAnimationFrame(() => {
      pending.current = undefined;
      follow();
    });
  });
  useEffect(() => follow(), [follow, current]);
  useEffect(
    () => () => {
      if (pending.current !== undefined) cancelAnimationFrame(pending.current);
    },
    [],
  );

  const rows = lines.map(({ text }, index) => (
    <TranscriptLine
      key={index}
      index={index}
      text={text}
      isCurrent={index === current}
      color={
        index === current
          ? palette.playerTranscriptNow
          : index < current
            ? palette.playerTranscriptPast
            : palette.playerTranscriptDim
      }
      onMeasured={onMeasured}
    />
  ));

  return (
    <FadeMask top="5%" bottom="20%" style={styles.window}>
      <Animated.View style={[styles.lines, { transform: [{ translateY: -offset }] }]}>
        <View
          onLayout={({ nativeEvent }) => {
            heightBefore.current = nativeEvent.layout.height;
          }}
          style={styles.before}
        >
          {rows.slice(0, first)}
        </View>
        {rows.slice(first)}
      </Animated.View>
    </FadeMask>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  lines: {
    paddingTop: TOP,
    ...(moving({
      transitionProperty: 'transform',
      transitionDuration: 600,
      transitionTimingFunction: curves.turn,
    }) as object),
  },
  /** The lines before the first one that was drawn: they end where that one begins. */
  before: { position: 'absolute', right: 0, bottom: '100%', left: 0, marginBottom: -TOP },
});
