import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { LiveText } from '@/device/text/LiveText';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { TryAgain } from './TryAgain';

type Props = {
  /** Whether there is nothing to show yet, and why. What was read is drawn by the caller. */
  isLoading: boolean;
  hasFailed?: boolean;
  retry?: () => void;
  /** What was to be read: "Couldn't load <your list>." */
  what: string;
  /** The sentence itself is the button, as on an outcome's page. */
  isOneButton?: boolean;
  /** Said once it is known that there is nothing; left out while there is something. */
  emptyText?: string | false;
  /** Stands in for the spinner. */
  skeleton?: ReactNode;
  /** In a card of its own, not in the middle of a page. */
  isInCard?: boolean;
};

/** What a page, or a part of one, shows in the place of its content: loading, failed with a new try, or nothing there. */
export function LoadState({
  isLoading,
  hasFailed,
  retry,
  what,
  isOneButton = false,
  emptyText,
  skeleton,
  isInCard = false,
}: Props) {
  const styles = useStyles();
  const place = isInCard ? styles.inCard : styles.block;
  if (isLoading)
    return (
      skeleton ?? (
        <ActivityIndicator
          aria-label="Loading"
          color={COLORS_V2.blue}
          style={isInCard ? styles.inCard : styles.spinner}
        />
      )
    );
  if (hasFailed && isOneButton)
    return (
      <View style={place}>
        <TryAgain onPress={retry} sentence={`Couldn't load ${what}. Tap to try again.`} />
      </View>
    );
  if (hasFailed)
    return (
      <View style={[place, styles.failure]}>
        <LiveText style={styles.text}>{`Couldn't load ${what}.`}</LiveText>
        <TryAgain onPress={retry} />
      </View>
    );
  return emptyText ? <BalancedText style={[place, styles.text]}>{emptyText}</BalancedText> : null;
}

const useStyles = themed(({ palette }) => ({
  spinner: { marginTop: 36 },
  block: { marginTop: 40, marginHorizontal: 32 },
  inCard: { marginVertical: 12 },
  failure: { gap: 16 },
  text: {
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 15,
    lineHeight: 23,
    textAlign: 'center',
    color: palette.acEmpty,
  },
}));
