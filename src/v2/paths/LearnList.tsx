/*
 * Draws the points as a list, each with a tick beside its text. The text itself is the key, so no
 * two points of one list may be the same.
 */
import { View } from 'react-native';

import { FilledText } from '@/device/text/FilledText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { DONE } from './looks';
import { TickIcon } from './TickIcon';

/** What the member will have learnt at the end. */
export function LearnList({ points }: { points: readonly string[] }) {
  const styles = useStyles();
  return (
    <View role="list" style={styles.list}>
      {points.map((point) => (
        <View key={point} role="listitem" style={styles.point}>
          <View style={styles.tick}>
            <TickIcon size={16} color={DONE} />
          </View>
          <FilledText style={styles.text}>{point}</FilledText>
        </View>
      ))}
    </View>
  );
}

/**
 * The tick's box is as high as one line of text, 21, so the tick stays centred on the first line
 * when a point wraps.
 */
const useStyles = themed(({ palette }) => ({
  list: { gap: 9 },
  point: { flexDirection: 'row', gap: 10 },
  tick: { height: 21, justifyContent: 'center' },
  text: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15,
    lineHeight: 21,
    color: palette.pathsLearnPoint,
  },
}));
