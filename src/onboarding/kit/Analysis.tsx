/*
 * Plays a progress ring up to 100%, puts questions over it on the way, and hands the collected
 * answers to `onDone`. An interval passes the state through `advance`, which yields the next count
 * and, at times, an open question. Answering closes that question. At 100 the interval gives way
 * to a single timeout, which leaves the screen with its tick visible for a moment.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';

import { useNoWayBack } from '@/device/back';
import { Gradient } from '@/device/gradient/Gradient';
import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { COLORS } from '@/theme/colors';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { CHIN_HEIGHT_TRIMMED_STRICT, STATUS_BAR_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';
import { advance, type AnalysisQuestions, type Progress, type TitleLine } from './analysisProgress';
import { AnalysisQuestion } from './AnalysisQuestion';
import { AnalysisTitle } from './AnalysisTitle';
import type { Answer } from './AnswerIcon';
import { IS_SHORT_SCREEN } from './OnboardingKit';

const TICK_MS = 80;
const DONE_MS = 1500;

type Props = {
  lines: readonly TitleLine[];
  questions: AnalysisQuestions;
  /** Called once, a moment after everything is done. */
  onDone: (answers: readonly Answer[]) => void;
};

/** Builds the member's path before their eyes, and asks them on the way whether they mean it. */
export function Analysis({ lines, questions, onDone }: Props) {
  // `count` is the percentage; `open`, when set, is the place of the current question in
  // `questions`.
  const [progress, setProgress] = useState<Progress>({ count: 0 });
  const [answers, setAnswers] = useState<readonly Answer[]>([]);
  const isDone = progress.count >= 100;
  // An effect event sees the latest render, so the timeout hands over the full list of answers
  // although the effect doesn't depend on them.
  const leave = useEffectEvent(() => onDone(answers));
  // For the same reason a tick starts from the current progress; a plain closure would start from
  // the count at which the interval was set.
  const tick = useEffectEvent(() => setProgress(advance(progress, questions)));
  useNoWayBack();

  // Runs again when `isDone` flips, so one timer exists at a time. `clearTimeout` also stops an
  // interval, as both share their ids. Unmounting clears it too, and `onDone` is then not called.
  useEffect(() => {
    const timer = isDone ? setTimeout(leave, DONE_MS) : setInterval(tick, TICK_MS);
    return () => clearTimeout(timer);
  }, [isDone]);

  // Keeps the count and drops `open`, which takes the question off the screen. Answers are stored
  // in the order given.
  function onAnswer(answer: Answer) {
    setAnswers([...answers, answer]);
    setProgress(({ count }) => ({ count }));
  }

  return (
    <Gradient
      colors={[COLORS.blue, COLORS.blues.medium, COLORS.blues.veryDark]}
      locations={[0, 0.35, 1]}
      angle={180}
      style={styles.screen}
    >
      <View style={styles.title}>{!!lines.length && <AnalysisTitle lines={lines} />}</View>
      <ProgressRing
        size={RING}
        strokeWidth={14}
        progress={progress.count / 100}
        color={COLORS.blue}
        trackColor={COLORS.utility.darkBlueTransparentBackground}
        label="Building your path"
      >
        {isDone ? (
          <Animated.View entering={ZoomIn.duration(350)}>
            <CheckIcon size={84} color={COLORS.white} />
          </Animated.View>
        ) : (
          <Text style={styles.percent}>{`${progress.count}%`}</Text>
        )}
      </ProgressRing>
      {progress.open !== undefined && (
        <AnalysisQuestion question={questions[progress.open].question} onAnswer={onAnswer} />
      )}
    </Gradient>
  );
}

const RING = IS_SHORT_SCREEN ? 200 : 248;

/**
 * The title takes the height left over, which holds the ring at the lower end whatever the number
 * of lines.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    paddingTop: STATUS_BAR_HEIGHT + (IS_SHORT_SCREEN ? 32 : 64),
    paddingBottom: (CHIN_HEIGHT_TRIMMED_STRICT ?? 0) + (IS_SHORT_SCREEN ? 40 : 96),
    paddingHorizontal: 24,
  },
  title: { flex: 1, width: '100%', maxWidth: 480 },
  percent: {
    ...font.h0,
    fontSize: 56,
    letterSpacing: -1.5,
    fontVariant: ['tabular-nums'],
    color: COLORS.white,
  },
});
