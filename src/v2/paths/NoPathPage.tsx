import { View } from 'react-native';

import { LoadState } from '@/v2/components/LoadState';
import { themed } from '@/v2/theme/themed';

type Props = { what: string; isLoading: boolean; hasFailed: boolean; retry: () => void };

export function NoPathPage(load: Props) {
  const styles = useStyles();
  return (
    <View style={styles.page}>
      <LoadState {...load} emptyText="No growth paths available yet." />
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  page: { flex: 1, justifyContent: 'center', backgroundColor: palette.pathsBg },
}));
