/*
 * Draws the heading row of the member's notes, with the label on the left and a status text and
 * retry button on the right, and puts whatever it is given below that row. It holds no state, so
 * the caller decides what the status says and when a retry is offered.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, Text, View } from 'react-native';

import { LiveText } from '@/device/text/LiveText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/**
 * Passing `onRetry` is what makes the button appear; without it only the label and the status
 * stand in the row.
 */
type Props = PropsWithChildren<{ status?: string; onRetry?: () => void }>;

export function NotesFrame({ status, onRetry, children }: Props) {
  const styles = useStyles();
  return (
    <View>
      <View style={styles.head}>
        <Text style={styles.label}>MY NOTES</Text>
        <LiveText style={styles.status}>{status}</LiveText>
        {onRetry && (
          <Pressable role="button" hitSlop={10} onPress={onRetry}>
            <Text style={styles.retry}>Try again</Text>
          </Pressable>
        )}
      </View>
      {children}
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 10 },
  label: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12,
    letterSpacing: 1.1,
    color: palette.playerNotesLabel,
  },
  status: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12.5, color: palette.playerNotesLabel },
  retry: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12.5, color: palette.profileAllText },
}));
