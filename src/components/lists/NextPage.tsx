import { StyleSheet } from 'react-native';

import { FailedCell } from '@/components/states/FailedCell';
import { LoadingMore } from '@/components/states/indicators';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = { hasFailed: boolean; onRetry: () => void };

/** Below the last item of a list that goes on: the next page is on its way, or can be asked for again. */
export const NextPage = ({ hasFailed, onRetry }: Props) =>
  hasFailed ? (
    <FailedCell what="more" onRetry={onRetry} style={styles.failed} textStyle={styles.text} />
  ) : (
    <LoadingMore />
  );

const styles = StyleSheet.create({
  // As high as `LoadingMore`. React Native calls `onEndReached` whenever the length of a list has changed, so a page
  // that failed would be asked for again and again.
  failed: {
    minHeight: 125,
    height: 125,
    justifyContent: 'flex-start',
    paddingTop: 24,
    paddingHorizontal: 16,
  },
  text: { ...font.paragraphMedium, color: COLORS.blues.light },
});
