import { useLayoutEffect, useRef, type PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { moving } from '@/device/animation/moving';
import { Inert } from '@/device/inert/Inert';
import { useGivesWay } from '@/device/scrolling/useGivesWay';
import { footStore } from './footStore';

/** The bars that float over the tabs' lower edge. */
export function Foot({ isCovered, children }: PropsWithChildren<{ isCovered: boolean }>) {
  const bars = useRef<View>(null);
  const isAway = useGivesWay(bars);
  useLayoutEffect(() => footStore.set({ isAway }), [isAway]);
  return (
    <Inert when={isCovered} style={styles.area}>
      <View ref={bars} style={[styles.bars, isAway && styles.away]}>
        {children}
      </View>
    </Inert>
  );
}

// Only in browsers: on phones the bars never give way.
const sliding = moving({ transitionProperty: 'transform', transitionDuration: '200ms' }) as ViewStyle;

// Not `hidden`: when one of the hidden buttons gets the focus, the browser would scroll everything in here to show it.
// Phones ignore this style.
const cut = { overflowY: 'clip' } as object as ViewStyle;

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', ...cut },
  bars: { ...StyleSheet.absoluteFill, ...sliding, pointerEvents: 'box-none' },
  away: { transform: [{ translateY: '100%' }] },
});
