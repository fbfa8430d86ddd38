/*
 * Puts one snapshot's report together from top to bottom: heading, gauge with a one-sentence
 * verdict, momentum, pillars, suggestions and the next check-in. The overall score is computed
 * once here for the gauge and the band, while the sections below derive their own figures from the
 * same snapshot. The reader's name comes from the profile context and everything else from the
 * props.
 */
import { use } from 'react';
import { Text, View } from 'react-native';

import type { DiagnosticStats } from '@/api/diagnostic/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { BalancedText } from '@/device/text/BalancedText';
import type { DiagSnapshot } from '@/v2/lib/diagnostic/history';
import { diagBand, diagOverall, ordinal } from '@/v2/lib/diagnostic/scores';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { FounderLink } from './FounderLink';
import { Gauge } from './Gauge';
import { MomentumSection } from './MomentumSection';
import { NextCheckIn } from './NextCheckIn';
import { PillarsSection } from './PillarsSection';
import { useReportStyles } from './reportStyles';
import { StartHere, type ReportOpenings } from './StartHere';

/**
 * Returns the end of the sentence that starts with "You're" and the band, hence the leading comma.
 * It compares overall scores: 74 after 70 ends in ", and climbing.", 70 after 74 in ", and
 * slipping this quarter."
 */
function verdictFor({ scores, prev }: DiagSnapshot) {
  // Must come first, since the comparison below needs an earlier check-in.
  if (!prev) return ', your baseline snapshot.';
  const change = diagOverall(scores) - diagOverall(prev);
  if (change === 0) return ', holding steady.';
  return change > 0 ? ', and climbing.' : ', and slipping this quarter.';
}

type Props = {
  snap: DiagSnapshot;
  stats: DiagnosticStats;
  isLatest: boolean;
  /**
   * Handed on as the opening time, so it must be in the unit of `clock.now()`.
   */
  nextCheckIn: number;
  /**
   * The whole set goes to `StartHere`; the check-in line uses its `onRetake`.
   */
  openings: ReportOpenings;
  width: number;
};

/** One quarter's check-in. */
export function ReportPage({ snap, stats, isLatest, nextCheckIn, openings, width }: Props) {
  const styles = useStyles();
  const { bold } = useReportStyles();
  // Without a current profile both names are undefined, and the page still renders.
  const { firstName, lastName } = use(ProfileContext).currentProfile ?? {};
  // Missing or empty parts are dropped before joining, so one name alone gets no stray space. With
  // neither, the string is empty and the "Prepared for" line is left out.
  const preparedFor = [firstName, lastName].filter(Boolean).join(' ').trim();
  const overall = diagOverall(snap.scores);
  // Taken from the same number as the gauge, so that the word in the verdict matches the score
  // shown.
  const band = diagBand(overall);
  return (
    <>
      <Text style={styles.confidential}>CONFIDENTIAL</Text>
      <Text style={styles.kicker}>KELO · QUARTERLY CHECK-IN</Text>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={styles.quarter}>
          {snap.q}
        </Text>
        <Text style={styles.meta}>
          {preparedFor ? `Prepared for ${preparedFor}\n` : ''}
          {`${ordinal(snap.n)} snapshot · ${snap.date}`}
        </Text>
      </View>
      <View style={styles.hero}>
        <Gauge overall={overall} band={band} />
        <BalancedText style={styles.verdict}>
          {"You're "}
          <Text style={bold}>{band}</Text>
          {verdictFor(snap)}
        </BalancedText>
      </View>
      <MomentumSection snap={snap} />
      <PillarsSection
        snap={snap}
        stats={stats}
        isLatest={isLatest}
        firstName={firstName?.trim() || undefined}
        width={width}
      />
      <StartHere scores={snap.scores} openings={openings} />
      <NextCheckIn opensAt={nextCheckIn} onPress={openings.onRetake} />
      <FounderLink />
    </>
  );
}

/**
 * In the head, `quarter` may not shrink but `meta` may, so a long name wraps instead of squeezing
 * the title. The verdict's line height is rounded to a whole number: a font size of 15 would give
 * 22.5 and so 23.
 */
const useStyles = themed(({ palette, tokens }) => ({
  confidential: {
    alignSelf: 'flex-start',
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: palette.rpConfBorder,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpMicro,
    letterSpacing: 2.2,
    color: palette.rpConfText,
  },
  kicker: {
    marginTop: 22,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpMicro,
    letterSpacing: 1.2,
    color: palette.rpKicker,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 6,
  },
  quarter: {
    flexShrink: 0,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpTitle,
    letterSpacing: -0.4,
    color: palette.rpQTitle,
  },
  meta: {
    flexShrink: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: tokens.rpMicro,
    lineHeight: tokens.rpMicro + 6,
    textAlign: 'right',
    color: palette.rpQMeta,
  },
  hero: { alignItems: 'center', marginTop: 34 },
  verdict: {
    maxWidth: 290,
    marginTop: 20,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: tokens.rpLead,
    lineHeight: Math.round(tokens.rpLead * 1.5),
    textAlign: 'center',
    color: palette.rpVerdict,
  },
}));
