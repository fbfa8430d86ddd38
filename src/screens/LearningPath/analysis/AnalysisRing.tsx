import { StyleSheet, Text } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = { ring: number; progress: number; isDone: boolean };

/** Counts while the path is made, and ends with a tick. */
export const AnalysisRing = ({ ring, progress, isDone }: Props) => (
  <ProgressRing
    size={200}
    strokeWidth={8}
    progress={ring / 100}
    color={COLORS.blue}
    trackColor={COLORS.greys.veryDark}
    label="Your growth path"
  >
    {isDone ? (
      <Svg width={72} height={72} viewBox="0 0 72 72" fill="none">
        <Path
          d="M16 38l14 14 27-30"
          stroke={COLORS.blue}
          strokeWidth={7}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    ) : (
      <Text style={styles.count}>{`${progress}%`}</Text>
    )}
  </ProgressRing>
);

const styles = StyleSheet.create({
  count: { ...font.h0, fontVariant: ['tabular-nums'], color: COLORS.greys.medium },
});
