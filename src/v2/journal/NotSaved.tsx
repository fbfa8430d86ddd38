/*
 * Shows "Not saved" beside a "Try again" button that calls onRetry. It keeps no state and doesn't
 * know how the retry ends, so the caller has to mount it after a failure and take it away again.
 */
import { Pressable, Text, View } from 'react-native';

import { LiveText } from '@/device/text/LiveText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** Stands beside the title of what the member wrote and the backend did not take. */
export function NotSaved({ onRetry }: { onRetry: () => void }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <LiveText style={styles.text}>Not saved</LiveText>
      <Pressable role="button" hitSlop={10} onPress={onRetry}>
        <Text style={styles.retry}>Try again</Text>
      </Pressable>
    </View>
  );
}

/**
 * The text and the button share one size and differ in weight and colour.
 */
const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', gap: 10 },
  text: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12.5, color: palette.journalDow },
  retry: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12.5, color: palette.journalQCheck },
}));
