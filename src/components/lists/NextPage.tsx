import { Pressable, StyleSheet } from 'react-native';

import { LoadingMore } from '@/components/states/indicators';
import { useAnnounced } from '@/device/announce/useAnnounced';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

const FAILURE = "Couldn't load more. Tap to try again.";

type Props = { hasFailed: boolean; onRetry: () => void };

/** Below the last item of a list that goes on: the next page is on its way, or can be asked for again. */
export function NextPage({ hasFailed, onRetry }: Props) {
  useAnnounced(hasFailed ? FAILURE : undefined);
  if (!hasFailed) return <LoadingMore />;
  return (
    <Pressable
      role="button"
      aria-live="polite"
      onPress={onRetry}
      style={({ pressed }) => [styles.failed, pressed && styles.pressed]}
    >
      <BalancedText style={styles.text}>{FAILURE}</BalancedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // As high as what stands there while it loads: a list whose length changes asks again at once.
  failed: { height: 125, alignItems: 'center', paddingTop: 24, paddingHorizontal: 16 },
  text: { ...font.paragraphMedium, textAlign: 'center', color: COLORS.blues.light },
  pressed: { opacity: 0.6 },
});
