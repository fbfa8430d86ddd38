import { StyleSheet, View, type DimensionValue } from 'react-native';
import MaskedView from '@react-native-masked-view/masked-view';

import { Gradient } from '@/device/gradient/Gradient';
import type { FadeMaskComponent, FadeMaskProps } from './types';

const FADE_IN = ['transparent', 'black'];
const FADE_OUT = ['black', 'transparent'];

/** Its content fades out towards the edges that are given, whatever lies behind it. One direction at a time. */
export function FadeMask({ top = 0, bottom = 0, left = 0, right = 0, style, children }: FadeMaskProps) {
  const sideways = !!left || !!right;
  const [before, after] = sideways ? [left, right] : [top, bottom];
  const angle = sideways ? 90 : 180;
  const length = (size: DimensionValue) => (sideways ? { width: size } : { height: size });
  const mask = (
    <View style={[styles.mask, sideways && styles.row]}>
      {!!before && <Gradient colors={FADE_IN} angle={angle} style={length(before)} />}
      <View style={styles.whole} />
      {!!after && <Gradient colors={FADE_OUT} angle={angle} style={length(after)} />}
    </View>
  );
  return (
    <MaskedView style={style} maskElement={mask}>
      {children}
    </MaskedView>
  );
}

FadeMask satisfies FadeMaskComponent;

const styles = StyleSheet.create({
  mask: { flex: 1 },
  row: { flexDirection: 'row' },
  whole: { flex: 1, backgroundColor: 'black' },
});
