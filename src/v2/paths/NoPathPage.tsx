/*
 * Stands in for the paths page when there is no path to draw, with the title above and the state
 * of loading in the middle. The button to all paths appears once loading is over, even after a
 * failure.
 */
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LoadState } from '@/v2/components/LoadState';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { AllPathsButton } from './AllPathsButton';

type Props = {
  /**
   * Spread as it is into `LoadState`, so the names must match that component's props.
   */
  load: { what: string; isLoading: boolean; hasFailed: boolean; retry: () => void };
  onPressAll: () => void;
};

export function NoPathPage({ load, onPressAll }: Props) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top + 14 }]}>
      <View style={styles.head}>
        <Text role="heading" aria-level={1} style={styles.title}>
          Growth paths
        </Text>
        {!load.isLoading && <AllPathsButton onPress={onPressAll} />}
      </View>
      <View style={styles.middle}>
        <LoadState {...load} isOneButton emptyText="No growth paths available yet." />
      </View>
    </View>
  );
}

/**
 * The head's minimum height equals the button's 40, so the title doesn't jump when the button
 * appears.
 */
const useStyles = themed(({ palette, bucket }) => ({
  page: { flex: 1, backgroundColor: palette.pathsBg },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 40, marginHorizontal: 20 },
  title: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: bucket === 'compact' ? 25 : 28,
    color: palette.networkTitle,
  },
  middle: { flex: 1, justifyContent: 'center', paddingBottom: 120 },
}));
