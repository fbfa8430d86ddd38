import { StyleSheet, Text, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { ExpertiseIcon, GroupIcon } from '@/components/icons';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { groupInfo } from './groupInfo';

type Props = { item: ContentGroup; isTextDimmed?: boolean; marginTop?: number };

/** The small line at a card's title: what it is about, and how long it is. */
export function ContentInformation({ item, isTextDimmed = false, marginTop }: Props) {
  const info = groupInfo(item);
  if (!info) return null;
  const { text, icon } = info;
  return (
    <View style={[styles.line, { marginTop }]}>
      {icon && (
        <View style={styles.icon}>
          {icon === 'group' ? <GroupIcon /> : <ExpertiseIcon pillarExpertise={icon} />}
        </View>
      )}
      <Text numberOfLines={2} style={[styles.text, isTextDimmed && styles.dimmed]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  icon: { height: 12, justifyContent: 'center' },
  // The letters stand closer than in other small texts, so that the line fits under a narrow card.
  text: {
    ...font.smallBold,
    letterSpacing: 0.2,
    flexShrink: 1,
    textTransform: 'capitalize',
    color: COLORS.greys.medium,
  },
  dimmed: { ...font.small, letterSpacing: 0.2 },
});
