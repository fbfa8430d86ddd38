/*
 * Takes the lessons of the section's first group, has `missedSessions` sift them against the
 * profile and hands what remains to `CardStack`. With nothing left the whole section goes, heading
 * included.
 */
import { use } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { Section } from '@/components/sections/Section';
import { ProfileContext } from '@/contexts/ProfileContext';
import type { SectionProps } from '@/screens/Tabs/types';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { CardStack } from './CardStack';
import { missedSessions } from './missedSessions';

/** An invitation to catch up on the sessions of the last days. */
export function MissedSessionsStack({ section }: Pick<SectionProps, 'section'>) {
  const navigation = useNavigation();
  const { currentProfile } = use(ProfileContext);
  // A section without a list, or with an empty one, yields no lessons. Without a profile
  // `missedSessions` returns its input uncut, so the title can then count more than the five it
  // otherwise stops at.
  const lessons = missedSessions(section.list?.at(0)?.data ?? [], currentProfile);
  if (!lessons.length) return null;
  return (
    <Section
      title={
        section.title || `Catch up on ${lessons.length} ${lessons.length === 1 ? 'session' : 'sessions'}`
      }
      cellType="listCard"
      onSeeAll={() => navigation.navigate('DailyKelo')}
    >
      <Text style={styles.description}>
        {section.description || "Don't miss the breakthroughs others are applying"}
      </Text>
      <CardStack lessons={lessons} />
    </Section>
  );
}

const styles = StyleSheet.create({
  description: {
    ...font.smallMedium,
    letterSpacing: 0.2,
    marginTop: 4,
    marginBottom: 16,
    marginHorizontal: 16,
    color: COLORS.greys.medium,
  },
});
