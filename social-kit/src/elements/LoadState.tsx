import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable } from 'react-native';

import { useAnnounced } from '@/device/announce/useAnnounced';
import { BalancedText } from '@/device/text/BalancedText';
import type { Live } from '../data/liveQuery';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

type Props = {
  state: Live<unknown>['state'];
  retry: () => void;
  /** What was to be read: "Couldn't load <posts>. Tap to try again." */
  what: string;
  /** Stands in for the spinner. */
  waiting?: ReactNode;
};

/** What stands in the place of content that isn't there: on its way, gone, or not to be read. Nothing once it is. */
export function LoadState({ state, retry, what, waiting }: Props) {
  const styles = useStyles();
  const { primary } = useKitTheme();
  const failure = state === 'failed' ? `Couldn't load ${what}. Tap to try again.` : undefined;
  useAnnounced(failure);
  if (state === 'ready') return null;
  if (state === 'loading')
    return waiting ?? <ActivityIndicator aria-label="Loading" color={primary} style={styles.block} />;
  if (state === 'notFound')
    return (
      <BalancedText style={[styles.block, styles.text]}>This isn&apos;t available any more.</BalancedText>
    );
  return (
    <Pressable
      role="button"
      aria-live="polite"
      hitSlop={8}
      onPress={retry}
      style={({ pressed }) => [styles.block, pressed && styles.pressed]}
    >
      <BalancedText style={styles.text}>{failure}</BalancedText>
    </Pressable>
  );
}

const useStyles = themed((colors) => ({
  block: { marginVertical: 40, marginHorizontal: 32 },
  pressed: { opacity: 0.6 },
  text: {
    fontFamily: FONTS.medium,
    fontSize: 15,
    lineHeight: 23,
    textAlign: 'center',
    color: colors.quiet,
  },
}));
