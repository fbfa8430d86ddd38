/*
 * Looks for the section's first group of the subtype `dailyKelo` and gives it, with its first
 * lesson, to `DailySession`. Without such a group nothing is drawn. Replay is offered for audio
 * lessons only, and opening a post leads to the network screen.
 */
import { useNavigation } from '@react-navigation/native';

import { DailySession } from '@/components/dailyPoll/DailySession';
import { Section } from '@/components/sections/Section';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import type { SectionProps } from '@/screens/Tabs/types';

/** The session of the day, at the top of the home. */
export function TodaysPicks({ section, onPress, onGoToContentGroup }: SectionProps) {
  const navigation = useNavigation();
  const { initializePlayer } = usePlayerNavigation();
  const group = section.list?.find(({ subType }) => subType === 'dailyKelo');
  if (!group) return null;

  // `undefined` for a group without lessons; the session is still drawn then, but without a
  // replay.
  const lesson = group.data.at(0);
  return (
    <Section>
      <DailySession
        group={group}
        lesson={lesson}
        onPress={onPress}
        onGoToContentGroup={onGoToContentGroup}
        onReplay={
          lesson?.mediaType === 'audio' ? () => void initializePlayer(lesson, 'home', group) : undefined
        }
        onOpenPost={(postId) => navigation.navigate('App', { screen: 'Network', params: { postId } })}
      />
    </Section>
  );
}
