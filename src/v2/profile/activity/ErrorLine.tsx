/*
 * Shows a message that something failed and, under it, a button to try again. It holds no state:
 * the caller hands in the words, decides by rendering it how long it stays, and does the retry
 * itself.
 */
import { Pressable, Text, View } from 'react-native';

import { LiveText } from '@/device/text/LiveText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Props = {
  text: string;
  /**
   * Read out instead of the visible word "Retry", so it should say by itself what is tried again.
   */
  retryLabel: string;
  onRetry: () => void;
};

/** Stands where something could not be read. */
export function ErrorLine({ text, retryLabel, onRetry }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <LiveText role="alert" style={styles.text}>
        {text}
      </LiveText>
      <Pressable
        role="button"
        aria-label={retryLabel}
        hitSlop={6}
        onPress={onRetry}
        style={({ pressed }) => [styles.retry, pressed && styles.pressed]}
      >
        <Text style={styles.retryText}>Retry</Text>
      </Pressable>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  line: { alignItems: 'center', gap: 14, paddingTop: 36, paddingHorizontal: 24 },
  text: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 15, color: palette.acEmpty },
  retry: {
    paddingVertical: 10,
    paddingHorizontal: 24,
    borderRadius: 20,
    backgroundColor: palette.acChipBg,
  },
  pressed: { opacity: 0.6 },
  retryText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: palette.acChipText },
}));
