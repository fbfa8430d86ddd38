/*
 * A centred line of text that is one large button. Before `opensAt` it names the opening date and
 * offers a retake, and from then on it says that the check-in is open. A press calls the same
 * `onPress` in both states; only the wording differs.
 */
import { Pressable, Text } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { useClock } from '@/device/clock/useClock';
import { clock } from '@/utils/clock';
import { formatDiagDate } from '@/v2/lib/diagnostic/quarters';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** When the next quarter's survey opens. Whoever doesn't want to wait may take it now. */
export function NextCheckIn({ opensAt, onPress }: { opensAt: number; onPress: () => void }) {
  const styles = useStyles();
  // `opensAt` must be in the same unit as `clock.now()`. The exact opening moment already counts
  // as open.
  const isOpen = useClock(() => clock.now() >= opensAt);
  return (
    <Pressable role="button" hitSlop={8} onPress={onPress} style={styles.line}>
      <BalancedText style={styles.text}>
        {isOpen ? (
          <Text style={styles.link}>Your next check-in is open · Take it now ›</Text>
        ) : (
          <>
            {`Next quarter's check-in opens ${formatDiagDate(opensAt)} · `}
            <Text style={styles.link}>Retake now ›</Text>
          </>
        )}
      </BalancedText>
    </Pressable>
  );
}

const useStyles = themed(({ palette, tokens }) => ({
  line: { marginTop: 36, paddingVertical: 6 },
  text: {
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: tokens.rpSmall,
    lineHeight: 20,
    textAlign: 'center',
    color: palette.rpQMeta,
  },
  link: { fontFamily: FONT_FAMILY_V2.bold, color: palette.rpUp },
}));
