/*
 * Runs the survey from the first open statement to the finished scores. The survey hook holds the
 * answers and the active index; the rows report answers and jumps to it, and report their layout
 * here when they open so that the list can bring them to the middle. The active statement also
 * decides the colour of the glow. Once the hook yields scores, the analyzing view replaces the
 * list, and its end hands those scores to onFinish.
 */
import { useRef } from 'react';
import { ScrollView, Text, useWindowDimensions, View, type LayoutRectangle } from 'react-native';
import Animated, { LayoutAnimationConfig } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { moving } from '@/device/animation/moving';
import { useStable } from '@/hooks/useStable';
import { CrownLogo } from '@/theme/CrownLogo';
import { usePulse } from '@/v2/growth/usePulse';
import { DIAG_PILLARS } from '@/v2/lib/diagnostic/pillars';
import { DIAG_Q } from '@/v2/lib/diagnostic/statements';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { DiagnosticHeader, HEADER_HEIGHT } from './DiagnosticHeader';
import { PillarGlow } from './PillarGlow';
import { AnalyzingScreen } from './survey/AnalyzingScreen';
import { MomentumBanner } from './survey/MomentumBanner';
import { StatementRow } from './survey/StatementRow';
import { useSurvey } from './survey/useSurvey';
import type { DiagnosticSurveyScreenProps } from './types';

/** The fifty statements, one open at a time. */
export default function DiagnosticSurveyScreen({
  initialAnswers,
  onAnswersChange,
  onBack,
  onFinish,
}: DiagnosticSurveyScreenProps) {
  const styles = useStyles();
  const { pageMaxWidth } = useV2Theme();
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { answers, answered, active, refusedAt, message, scores, answer, jumpTo } = useSurvey(
    initialAnswers,
    onAnswersChange,
  );
  const list = useRef<ScrollView>(null);
  // The time of the message serves as the trigger, not its text, so two messages with the same
  // words still count as two.
  const pulse = usePulse(message && `${message.at}`, 1.18, 170, 170);

  // Takes the pillar that the active statement belongs to, so the glow changes when the survey
  // moves on to another pillar. The first pillar steps in if no key matches.
  const pillar = DIAG_PILLARS.find(({ key }) => key === DIAG_Q[active].p) ?? DIAG_PILLARS[0];
  const onAnswer = useStable(answer);
  const onJump = useStable(jumpTo);
  /** The statement that the list was last scrolled to. The first one needs no scrolling: the list begins with it. */
  const shown = useRef(active === 0 ? 0 : undefined);
  // Puts the middle of the opened row at half the window's height. A row at 1000 that is 200 high
  // in a window of 800 gives 1000 - 400 + 100 = 700, and rows near the top are held at 0. A
  // repeated report for the same row is ignored, so a mere change of its layout doesn't pull the
  // list back. When a survey resumes further down, the first scroll jumps without animation, and
  // later ones glide.
  const onOpened = useStable((index: number, { y, height: rowHeight }: LayoutRectangle) => {
    if (index === shown.current) return;
    const animated = shown.current !== undefined;
    shown.current = index;
    list.current?.scrollTo({ y: Math.max(0, y - height / 2 + rowHeight / 2), animated });
  });

  // The list's padding is a share of the window, 256 above and 368 below at a height of 800, which
  // gives the first and last rows room to stand near the middle. Rows present at the first drawing
  // skip their entering animation. The banner is keyed by the message's time, so a new message
  // mounts a new banner instead of changing the words of the old one.
  return (
    <View style={styles.page}>
      <PillarGlow color={pillar.c} />
      <View style={[styles.column, { maxWidth: pageMaxWidth('diagnostic') }]}>
        <DiagnosticHeader
          onBack={onBack}
          crown={
            <Animated.View style={pulse}>
              <CrownLogo size={22} color="#5BBDF8" strokeWidth={72} />
            </Animated.View>
          }
        >
          <Text style={styles.count}>{scores ? '' : `${answered} / ${DIAG_Q.length}`}</Text>
        </DiagnosticHeader>
        {scores ? (
          <AnalyzingScreen onDone={() => onFinish(scores)} />
        ) : (
          <>
            <View style={styles.track}>
              <Animated.View
                style={[styles.fill, filling, { width: `${(answered / DIAG_Q.length) * 100}%` }]}
              />
            </View>
            <ScrollView
              ref={list}
              showsVerticalScrollIndicator={false}
              contentContainerStyle={[
                styles.list,
                { paddingTop: height * 0.32, paddingBottom: height * 0.46 },
              ]}
            >
              <LayoutAnimationConfig skipEntering>
                {DIAG_Q.map((statement, index) => (
                  <StatementRow
                    key={statement.t}
                    index={index}
                    statement={statement}
                    answer={answers[index]}
                    isActive={index === active}
                    isRefused={index === refusedAt}
                    onAnswer={onAnswer}
                    onJump={onJump}
                    onOpened={onOpened}
                  />
                ))}
              </LayoutAnimationConfig>
            </ScrollView>
            {message && (
              <MomentumBanner key={message.at} message={message.text} top={top + HEADER_HEIGHT + 18} />
            )}
          </>
        )}
      </View>
    </View>
  );
}

/**
 * Lets the bar glide to its new width after an answer: 20 answered of 50 makes it 40% wide.
 */
const filling = moving({
  transitionProperty: 'width',
  transitionDuration: 300,
  transitionTimingFunction: 'ease-out',
});

/**
 * The track's margin of 14 and height of 4 add up to the 18 that the banner's top counts below the
 * header, so they belong together. Tabular figures keep the count from shifting as its digits
 * change.
 */
const useStyles = themed(({ palette }) => ({
  page: { flex: 1, backgroundColor: palette.diagBg },
  column: { flex: 1, width: '100%', alignSelf: 'center' },
  count: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 14,
    fontVariant: ['tabular-nums'],
    color: palette.diagCount,
  },
  track: {
    height: 4,
    marginTop: 14,
    marginHorizontal: 20,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: palette.diagAnalyzeRingTrack,
  },
  fill: { height: '100%', borderRadius: 2, backgroundColor: '#2EA6F0' },
  list: { paddingHorizontal: 24 },
}));
