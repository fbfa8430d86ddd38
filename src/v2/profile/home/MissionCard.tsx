/*
 * Shows the daily missions with their progress, the hours left in the day and the number of
 * missions completed. MissionCard decides between the missions, a spinner and a retry button, and
 * DmItem draws one mission. The head and the foot are there in all three cases, so only the middle
 * of the card changes.
 */
import { ActivityIndicator, Text, View } from 'react-native';

import type { DailyMission, ProfileProgress } from '@/api/profileProgress/types';
import { useClock } from '@/device/clock/useClock';
import { MissionMinutesIcon, MissionSessionsIcon } from '@/theme/icons/ProfileIcons';
import { TryAgain } from '@/v2/components/TryAgain';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useCardStyles } from './cardStyles';
import { hoursLeftInDayLabel, missionPercentage } from './figures';

/**
 * hasLoaded matters only while there are no missions: false shows the spinner, true the retry
 * button.
 */
type Props = { progress?: ProfileProgress; hasLoaded: boolean; onRetry: () => void };

export function MissionCard({ progress, hasLoaded, onRetry }: Props) {
  const styles = useStyles();
  const cards = useCardStyles();
  const { palette } = useV2Theme();
  // The label function itself is passed, not its result, so that useClock can call it again as the
  // day goes on.
  const hoursLeft = useClock(hoursLeftInDayLabel);
  // Missing progress and an empty list come to the same here. A load that ended without any
  // mission therefore also offers another try.
  const missions = progress?.missions ?? [];
  // Missions that are there are shown whatever hasLoaded says, so they do not give way to a
  // spinner during a reload. The foot shows "–" while the count is unknown, but a real 0 as 0.
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={cards.heading}>
          Daily mission
        </Text>
        <View style={styles.chip}>
          <Text style={styles.chipText}>{hoursLeft}</Text>
        </View>
      </View>
      <View style={cards.card}>
        {missions.map((mission, index) => (
          <DmItem key={mission.id} mission={mission} isFirst={!index} />
        ))}
        {!missions.length && (
          <View style={styles.instead}>
            {hasLoaded ? (
              <TryAgain
                onPress={onRetry}
                sentence="Couldn’t load your missions right now. Tap to try again."
              />
            ) : (
              <ActivityIndicator aria-label="Loading" color={palette.profileDmBarFill} />
            )}
          </View>
        )}
        <View style={styles.foot}>
          <Text style={styles.footText}>
            {`${progress?.dailyMissionsCompletedCount ?? '–'} DAILY MISSIONS COMPLETED`}
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * isFirst is true for index 0 alone. Each later item draws the line above itself, so there is none
 * at the top of the card.
 */
function DmItem({ mission, isFirst }: { mission: DailyMission; isFirst: boolean }) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { title, targetType, progress, targetValue } = mission;
  // Any other target type falls to the sessions icon and its colours.
  const isMinutes = targetType === 'minutesLearned';
  // The count shows the raw numbers, such as "2/3", while the bar's width comes from
  // missionPercentage as a percentage of the track.
  return (
    <View style={[styles.item, !isFirst && styles.divided]}>
      <View
        style={[
          styles.icon,
          { backgroundColor: isMinutes ? palette.profileDmIconBBg : palette.profileDmIconABg },
        ]}
      >
        {isMinutes ? (
          <MissionMinutesIcon color={palette.profileDmIconBColor} />
        ) : (
          <MissionSessionsIcon color={palette.profileDmIconAColor} />
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.count}>{`${progress}/${targetValue}`}</Text>
        </View>
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${missionPercentage(mission)}%` }]} />
        </View>
      </View>
    </View>
  );
}

/**
 * The 230 of instead follows from the items: an icon of 44 with a padding of 16 above and below
 * makes 76, three of them 228, and the two dividing lines add 2. With titles of one line the card
 * thus keeps its height when three missions replace the spinner. A change to the icon size or the
 * padding has to be carried over to it. The track hides its overflow, so the fill cannot stick out
 * of the rounded ends.
 */
const useStyles = themed(({ palette, scheme }) => ({
  block: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  chip: {
    paddingVertical: 5,
    paddingHorizontal: 11,
    borderRadius: 12,
    backgroundColor: 'rgba(46,199,126,0.15)',
  },
  chipText: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 11.5,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: scheme === 'dark' ? '#3DD68C' : '#13804C',
  },
  item: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 16 },
  divided: { borderTopWidth: 1, borderTopColor: palette.profileDmDivider },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
  texts: { flex: 1, gap: 9 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  title: { flex: 1, fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15, color: palette.profileDmTitle },
  count: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 13.5, color: palette.profileDmCount },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: palette.profileDmBarTrack },
  fill: { height: '100%', borderRadius: 3, backgroundColor: palette.profileDmBarFill },
  // The room of three missions.
  instead: { minHeight: 230, justifyContent: 'center', padding: 20 },
  foot: { alignItems: 'center', paddingVertical: 12, backgroundColor: palette.profileDmFootBg },
  footText: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 11.5,
    letterSpacing: 0.8,
    color: palette.profileDmFootText,
  },
}));
