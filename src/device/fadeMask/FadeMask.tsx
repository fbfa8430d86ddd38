/*
 * Draws the content through a mask: it shows where the mask is opaque and vanishes where the mask
 * is transparent.
 */
import { StyleSheet, View } from 'react-native';
import MaskedView from '@react-native-masked-view/masked-view';

import { Gradient } from '@/device/gradient/Gradient';
import type { FadeMaskComponent, FadeMaskProps } from './types';

/** Its content fades out towards its upper and lower edge, whatever lies behind it. */
export function FadeMask({ top = 0, bottom = 0, style, children }: FadeMaskProps) {
  // With `top` 20 and `bottom` 0 the mask is a gradient 20 points high, then solid black to the
  // end. Without the solid part nothing between the edges would show.
  const mask = (
    <View style={styles.mask}>
      {!!top && <Gradient colors={['transparent', 'black']} angle={180} style={{ height: top }} />}
      <View style={styles.whole} />
      {!!bottom && <Gradient colors={['black', 'transparent']} angle={180} style={{ height: bottom }} />}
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
  whole: { flex: 1, backgroundColor: 'black' },
});
