import { use } from 'react';
import { Text, View } from 'react-native';

import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { useLevel } from '@/contexts/LevelContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { ShellContext } from '@/contexts/ShellContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { LoadState } from '@/v2/components/LoadState';
import { ReminderTimeSheet } from '@/v2/growth/ReminderTimeSheet';
import { buildLevelPlan, levelRequirements } from '@/v2/lib/levelPlan';
import { levelProgress, reqProgress } from '@/v2/lib/levelProgress';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { drawerColors } from './drawerColors';
import { LevelBar } from './LevelBar';
import { NextMilestone } from './NextMilestone';
import { RequirementRow } from './RequirementRow';
import { TopTierReward } from './TopTierReward';
import { useDailyReminder } from './useDailyReminder';

/** Shown until the member's level is known. */
const plan = buildLevelPlan({ dailyMissionsDone: 0, bestStreak: 0, duzeruDays: 0 });

/** The level, what it still asks for, and what the next one opens. */
export function GrowthPanel({ onNavigateReq }: { onNavigateReq: (key: string) => void }) {
  const styles = useStyles();
  const { say } = use(ShellContext);
  const { sendEvent } = use(AnalyticsContext);
  const firstName = use(ProfileContext).currentProfile?.firstName?.trim();
  const { state, requirements, isLoaded, refresh } = useLevel();
  const reminder = useDailyReminder();

  const level = state?.level ?? 1;
  const isTop = !!state && !state.nextLevel;
  const nextLevel = state?.nextLevel?.level ?? level + 1;
  const rows = state ? requirements : levelRequirements(plan, 1);
  const unlocks = state ? state.unlocks : plan[0].unlocks;
  const share = isTop ? 1 : state ? reqProgress(rows) : levelProgress(plan, 1);

  const told = (key: string, action: 'navigate' | 'cta') =>
    void sendEvent(EVENTS.level_requirement_tapped({ key, level, action }));

  return (
    <View>
      <Text role="heading" aria-level={2} style={styles.heading}>
        {firstName ? `${firstName}'s Growth` : 'Your Growth'}
      </Text>
      {!state && isLoaded ? (
        <LoadState isLoading={false} hasFailed retry={() => void refresh()} what="your level" />
      ) : (
        <>
          <LevelBar
            level={level}
            nextLevel={isTop ? undefined : nextLevel}
            percent={Math.round(share * 100)}
          />
          <ReminderTimeSheet {...reminder.sheet} />
          <View style={styles.rows}>
            {rows.map((requirement, index) => (
              <RequirementRow
                key={requirement.key}
                requirement={requirement}
                isFirst={index === 0}
                ctaText={requirement.key === 'streak2' && reminder.isSet ? 'Reminder set' : undefined}
                onOpen={() => {
                  told(requirement.key, 'navigate');
                  onNavigateReq(requirement.key);
                }}
                onPressCta={() => {
                  told(requirement.key, 'cta');
                  if (requirement.key === 'streak2') reminder.ask();
                  else say('Coming soon');
                }}
              />
            ))}
          </View>
          {isTop ? <TopTierReward /> : !!unlocks && <NextMilestone title={unlocks} level={nextLevel} />}
        </>
      )}
    </View>
  );
}

const useStyles = themed(({ scheme }) => {
  const colors = drawerColors(scheme);
  return {
    heading: {
      fontFamily: FONT_FAMILY_V2.bold,
      fontSize: 13,
      letterSpacing: 1.3,
      textTransform: 'uppercase',
      color: colors.title,
    },
    rows: { marginTop: 16, paddingTop: 6, borderTopWidth: 1, borderTopColor: colors.line },
  };
});
