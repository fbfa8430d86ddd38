import { Pressable, StyleSheet, Text } from 'react-native';

import { LoadingMore } from '@/components/states/indicators';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = { hasFailed: boolean; onRetry: () => void };

/** Below the last item of a list that goes on: the next page is on its way, or can be asked for again. */
export const NextPage = ({ hasFailed, onRetry }: Props) =>
  hasFailed ? (
    <Pressable
      role="button"
      onPress={onRetry}
      style={({ pressed }) => [styles.failed, pressed && styles.pressed]}
    >
      <Text style={styles.text}>{"Couldn't load more. Tap to try again."}</Text>
    </Pressable>
  ) : (
    <LoadingMore />
  );

const styles = StyleSheet.create({
  // As high as what stands there while it loads: a list whose length changes asks again at once.
  failed: { height: 125, alignItems: 'center', paddingTop: 24, paddingHorizontal: 16 },
  text: { ...font.paragraphMedium, textAlign: 'center', color: COLORS.blues.light },
  pressed: { opacity: 0.6 },
});
