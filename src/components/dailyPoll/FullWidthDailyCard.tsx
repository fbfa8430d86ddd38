/*
 * Draws a content group as a large picture card with its title, description and play button. First
 * it decides whether the group is today's session; only then are the session's id, the number of
 * listeners, the progress and the poll's teaser used. The state of the session then chooses the
 * labels and whether progress is shown.
 */
import { memo, use } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { CardTitle } from '@/components/CardTitle';
import { CustomImage } from '@/components/CustomImage';
import { cardOf } from '@/components/groups/cardOf';
import type { CardProps } from '@/components/groups/cardProps';
import { CreatedByTag } from '@/components/groups/CreatedByTag';
import { PlayNowButton } from '@/components/PlayNowButton';
import { PressCard } from '@/components/PressCard';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { Gradient } from '@/device/gradient/Gradient';
import { BalancedText } from '@/device/text/BalancedText';
import { useDailyPlayCount } from '@/hooks/useDailyPlayCount';
import { useDailySessionPoll } from '@/hooks/useDailySessionPoll';
import { useToday } from '@/hooks/useToday';
import { COLORS } from '@/theme/colors';
import { PeopleIcon } from '@/theme/icons/LineIcons';
import { font } from '@/theme/text';
import { checkIsSameDay } from '@/utils/dateFormat';
import { DailyPollTeaserCard } from './DailyPollTeaserCard';
import { DailyProgress } from './DailyProgress';
import { useDailySessionState } from './useDailySessionState';

/** What stands under the title. */
function descriptionOf(group: ContentGroup, isDaily: boolean) {
  const { lesson, first } = cardOf(group);
  // The first takeaway wins, and an empty one counts as none. After that the group's description
  // is used, except for a group with a `lesson` that isn't the session of the day: that one gets
  // no text.
  return first?.keyTakeaways?.[0] || (isDaily || !lesson ? group.description : undefined);
}

/**
 * The session of the day as a picture from edge to edge. Other groups are drawn the same way, but without the poll and
 * the number of listeners.
 */
export const FullWidthDailyCard = memo(function FullWidthDailyCard({
  item,
  onPress,
  onGoToContentGroup,
}: CardProps) {
  const { fetchedAt } = use(TabsDataContext);
  // Without a connection the stored sections are shown. Their session of the day may be that of an earlier day.
  const today = useToday();
  // Without a time of fetching the sections count as today's. Sections fetched yesterday fail the
  // check, so their session is drawn like any other group, without poll, listeners or progress.
  const isOfToday = !fetchedAt || checkIsSameDay(fetchedAt, today);
  const isDaily = item.subType === 'dailyKelo' && isOfToday;
  const { lesson, first, title, imageUrl } = cardOf(item);
  // Hooks have to run on every render, so for other groups they are called with an undefined id
  // instead of being skipped.
  const session = isDaily ? first : undefined;
  const { label: members } = useDailyPlayCount(session?.id);
  const { results, isAnsweredToday } = useDailySessionPoll(session?.id, session?.rozadPostId);
  // `heard` is everything but the state and is spread into `DailyProgress`, so it has to keep
  // providing the percentage and the seconds left.
  const { state, ...heard } = useDailySessionState(session?.id, isAnsweredToday);
  const isBegun = isDaily && state === 'inProgress';

  const play = () => onPress?.(item);
  // With a `lesson`, a tap on the card plays, just as the button does. Without one, the card and
  // its title open the group, while the button still calls `onPress`.
  const open = lesson ? play : () => onGoToContentGroup?.(item);
  const dayLabel = isBegun ? "Complete today's session" : "Today's Kelo session";
  // Other groups show their own special title, and no label when that is empty.
  const label = isDaily ? dayLabel : item.specialTitle;
  const description = descriptionOf(item, isDaily);
  return (
    <View>
      <PressCard onPress={open}>
        <View style={styles.picture}>
          <CustomImage url={imageUrl} color={COLORS.black} style={StyleSheet.absoluteFill} />
          <Gradient
            colors={['#000e1600', '#000e16']}
            locations={[0.1, 1]}
            angle={180}
            style={StyleSheet.absoluteFill}
          />
          {!!label && <Text style={styles.label}>{label}</Text>}
          {isDaily && (
            <View style={styles.members}>
              <PeopleIcon size={14} color={COLORS.greys.dark} />
              <Text numberOfLines={1} style={styles.membersText}>
                {members}
              </Text>
            </View>
          )}
          <CardTitle title={title} onPress={open} style={styles.title} />
          {item.authorInfo && (
            <CreatedByTag name={item.authorInfo.name} imageUrl={item.authorInfo.imageUrl} />
          )}
          {!!description && (
            <BalancedText numberOfLines={2} style={styles.description}>
              {description}
            </BalancedText>
          )}
        </View>
        {isBegun && <DailyProgress {...heard} />}
        <PlayNowButton
          label={isBegun ? 'Continue listening' : 'Play now'}
          onPress={play}
          style={styles.play}
        />
      </PressCard>
      {isDaily && results && (isBegun || state === 'notStarted') && (
        <View style={styles.teaser}>
          <DailyPollTeaserCard results={results} isSessionInProgress={isBegun} />
        </View>
      )}
    </View>
  );
});

/**
 * The picture's content is pushed to the bottom, where the gradient is darkest, so that the texts
 * stay readable.
 */
const styles = StyleSheet.create({
  picture: {
    height: 460,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    paddingHorizontal: 20,
    paddingBottom: 20,
  },
  label: { ...font.smallBold, textTransform: 'uppercase', textAlign: 'center', color: COLORS.golds.dark },
  members: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  membersText: { ...font.small, flexShrink: 1, letterSpacing: 0.2, color: COLORS.greys.dark },
  title: { ...font.h2Bold, textAlign: 'center' },
  description: { ...font.paragraph, textAlign: 'center', color: COLORS.greys.dark },
  play: { marginHorizontal: 20, borderRadius: 24 },
  teaser: { marginHorizontal: 16 },
});
