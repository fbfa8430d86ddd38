/*
 * Shows an icon beside a line such as "1 member answered" or "12 members answered". The wording
 * and the plural come from `formatPollMemberCountLabel`, and icon and text share one grey.
 */
import { StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { PeopleIcon } from '@/theme/icons/LineIcons';
import { font } from '@/theme/text';
import { formatPollMemberCountLabel } from './pollTexts';

/** How many have answered. */
export const MemberCount = ({ total }: { total: number }) => (
  <View style={styles.row}>
    <PeopleIcon size={14} color={COLORS.greys.medium} />
    <Text style={styles.text}>{formatPollMemberCountLabel(total)}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { ...font.small, letterSpacing: 0.2, color: COLORS.greys.medium },
});
