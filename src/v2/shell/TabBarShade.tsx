import { StyleSheet, View } from 'react-native';

import { FadeMask } from '@/device/fadeMask/FadeMask';
import { useShownTabGround } from '@/v2/theme/tabGround';

type Props = { color: string; barHeight: number; side: number; bottom: number; corner: number };

/**
 * Behind its border the bar blurs nothing, so the shade reaches under the border: otherwise the page would show there
 * as a torn line.
 */
const BORDER = 1;

/** Lets the page end softly below and beside the floating bar. What lies behind the bar stays, since the bar blurs it. */
export function TabBarShade({ color, barHeight, side, bottom, corner }: Props) {
  const ground = useShownTabGround() ?? color;
  return (
    <View style={[styles.shade, { height: barHeight + bottom }]}>
      <FadeMask top={barHeight} style={styles.fill}>
        <View
          style={{
            height: barHeight - 2 * BORDER,
            marginTop: BORDER,
            marginHorizontal: side + BORDER,
            borderRadius: corner - BORDER,
            // It covers what is around this shape, and nothing within it.
            boxShadow: `0 0 0 ${corner + bottom}px ${ground}`,
          }}
        />
      </FadeMask>
    </View>
  );
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden', pointerEvents: 'none' },
  fill: { flex: 1 },
});
