/*
 * Draws an outlined card with the question, cut after three lines, and a lock beside a hint that
 * the session has to be heard first. It takes no taps and offers no options. Whether it is shown
 * at all is decided by the caller, which has to take it away once the session was heard.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { PollResults } from '@/api/lessonPolls';
import { LockIcon } from '@/components/icons';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { MemberCount } from './MemberCount';
import { pollStyles } from './pollStyles';

/**
 * `isSessionInProgress` changes only the hint, from completing the session to finishing it. Left
 * out, it counts as not begun.
 */
type Props = { results: PollResults; isSessionInProgress?: boolean };

/** Shows the question of the day until the session that leads to it was heard. */
export const DailyPollTeaserCard = ({ results, isSessionInProgress }: Props) => (
  <View style={styles.card}>
    <View style={pollStyles.top}>
      <Text style={pollStyles.eyebrow}>{"Today's question"}</Text>
      <MemberCount total={results.total} />
    </View>
    <BalancedText numberOfLines={3} style={styles.question}>
      {results.question}
    </BalancedText>
    <View style={styles.lock}>
      <LockIcon size={14} color={COLORS.greys.medium} />
      <BalancedText style={[pollStyles.note, styles.hint]}>
        {isSessionInProgress
          ? 'Finish today’s session to unlock the room and see where members stand.'
          : 'Complete today’s session to see where members stand.'}
      </BalancedText>
    </View>
  </View>
);

/**
 * The hint takes the width beside the lock, so a long text wraps there.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    marginTop: 16,
    padding: 20,
    borderWidth: 1,
    borderRadius: RADIUS.big,
    borderColor: 'rgba(255, 255, 255, 0.16)',
  },
  question: { ...font.h4Bold, marginVertical: 12, color: COLORS.white },
  lock: { flexDirection: 'row', gap: 8 },
  hint: { flex: 1 },
});
