import { use } from 'react';
import { Text, View } from 'react-native';

import { ProfileContext } from '@/contexts/ProfileContext';
import { FireIconAnimated } from '@/v2/growth/FireIconAnimated';
import { useRealProfileProgress } from '@/v2/growth/useRealProfileProgress';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { drawerColors } from './drawerColors';
import { WeekDays } from './WeekDays';
import { WeeklyObjective } from './WeeklyObjective';

/** Until the settings say otherwise. */
const WEEKLY_TARGET = 3;

/** The days in a row, this week's, and what the week asks for. */
export function StreakPanel({ igniteKey }: { igniteKey: number }) {
  const styles = useStyles();
  const { weeklyReps } = use(ProfileContext);
  const { dailyStreak = 0, progress } = useRealProfileProgress();
  return (
    <View style={styles.panel}>
      <FireIconAnimated size={64} igniteKey={igniteKey} />
      <Text role="heading" aria-level={2} style={styles.title}>
        <Text style={styles.days}>{dailyStreak}</Text>
        -day streak
      </Text>
      <View style={styles.box}>
        <WeekDays days={progress?.weekActivity} />
        <Text style={styles.rule}>
          {'Finish '}
          <Text style={styles.emphasis}>at least 1 session every day</Text>
          {' to extend your streak. Miss a day, and it resets to 0.'}
        </Text>
      </View>
      <WeeklyObjective count={weeklyReps?.count ?? 0} target={weeklyReps?.target ?? WEEKLY_TARGET} />
    </View>
  );
}

const useStyles = themed(({ scheme }) => {
  const colors = drawerColors(scheme);
  return {
    panel: { alignItems: 'center' },
    title: { marginTop: 10, fontFamily: FONT_FAMILY_V2.semibold, fontSize: 22, color: colors.title },
    days: { fontFamily: FONT_FAMILY_V2.bold },
    box: {
      alignSelf: 'stretch',
      gap: 14,
      marginTop: 18,
      padding: 16,
      borderWidth: 1,
      borderRadius: 20,
      borderColor: colors.line,
    },
    rule: {
      fontFamily: FONT_FAMILY_V2.regular,
      fontSize: 13.5,
      lineHeight: 20,
      textAlign: 'center',
      color: colors.text,
    },
    emphasis: { fontFamily: FONT_FAMILY_V2.bold, color: colors.gold },
  };
});
