import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type LayoutRectangle } from 'react-native';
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

type Props = { lines: readonly LrcLine[]; playback: Playback; height: number };

/** The lesson's words. They move by themselves, so that what is said stays in its place. */
export function Transcript({ lines, playback, height }: Props) {
  const { palette } = useV2Theme();
  const current = useStore(playback, ({ position }) =>
    Math.max(0, getActiveLrcIndex(lines, position * 1000)),
  );
  const layouts = useRef(new Map<number, LayoutRectangle>());
  const pending = useRef<number>(undefined);
  const [offset, setOffset] = useState<number>();

  const follow = useStable(() => {
    const line = layouts.current.get(current);
    if (line) setOffset(Math.max(0, line.y - TOP));
  });
  // Many lines are laid out at once: they are looked at together.
  const onMeasured = useStable((index: number, layout: LayoutRectangle) => {
    layouts.current.set(index, layout);
    if (pending.current !== undefined) return;
    pending.current = requestAnimationFrame(() => {
      pending.current = undefined;
      follow();
    });
  });
  useEffect(() => follow(), [follow, current, height]);
  useEffect(
    () => () => {
      if (pending.current !== undefined) cancelAnimationFrame(pending.current);
    },
    [],
  );

  return (
    <FadeMask top={height * 0.05} bottom={height * 0.2} style={{ height }}>
      <Animated.View
        style={[
          styles.lines,
          // The first place is taken without a ride through the whole text.
          offset !== undefined && styles.gliding,
          { transform: [{ translateY: -(offset ?? 0) }] },
        ]}
      >
        {lines.map(({ text }, index) => (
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
        ))}
      </Animated.View>
    </FadeMask>
  );
}

const styles = StyleSheet.create({
  lines: { paddingTop: TOP },
  gliding: moving({
    transitionProperty: 'transform',
    transitionDuration: 600,
    transitionTimingFunction: curves.turn,
  }) as object,
});
