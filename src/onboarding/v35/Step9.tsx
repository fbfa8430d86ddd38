/*
 * Shows the lessons one card at a time and takes a yes or no for each. An answer passes two
 * stages: `choose` hands it up to `onAnswer`, which records and reports it and may save the lesson
 * to the profile, and then the card flies off. When it is gone, `onGone` shows the next lesson or,
 * after the last, saves the whole list and opens Step10. A card that has left does not return, so
 * the key of `Choice` mounts a new one for a new lesson or visit.
 */
import { use, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { ProfileContext } from '@/contexts/ProfileContext';
import { useFlyOut } from '@/device/animation/useFlyOut';
import { useStable } from '@/hooks/useStable';
import type { OnboardingScreenProps } from '@/navigation/routes';
import type { Answer } from '@/onboarding/kit/AnswerIcon';
import { IS_SHORT_SCREEN, OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { StepFrame } from '@/onboarding/kit/StepFrame';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { YesNo } from '@/onboarding/kit/YesNo';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { INTEREST_LESSONS, type InterestLesson } from './interestLessons';
import { LessonCard } from './LessonCard';
import { TOTAL_STEPS } from './texts';

const step = { route: 'NewOnboardingV35Step9', screenName: 'lesson-interest', tag: '[V35 STEP9]' } as const;

const LAST = INTEREST_LESSONS.length - 1;
/** The bookmark fills before the card goes. */
const BOOKMARK_MS = 400;

type Answers = Partial<Record<string, Answer>>;

/** `lessonIndex` counts from 1. */
const answerList = (answers: Answers) =>
  INTEREST_LESSONS.map(({ id, title }, index) => ({
    lessonIndex: index + 1,
    lessonId: id,
    lessonTitle: title,
    answer: answers[id],
  }));

export default function Step9({ navigation }: OnboardingScreenProps<'NewOnboardingV35Step9'>) {
  const { currentProfileRef, updateProfileSavedItems } = use(ProfileContext);
  const { goOn, save, report } = useOnboardingStep(step);
  const [index, setIndex] = useState(0);
  const [answers, setAnswers] = useState<Answers>({});
  // Part of the card's key; raising it brings up a fresh, unanswered card for the same lesson.
  const [visit, setVisit] = useState(0);
  const lesson = INTEREST_LESSONS[index];

  // The last card was thrown off. When the member comes back to this step, it is there again.
  useEffect(() => navigation.addListener('focus', () => setVisit((count) => count + 1)), [navigation]);

  function onAnswer(answer: Answer) {
    const isLast = index === LAST;
    // Keyed by lesson id, so answering a lesson again replaces its earlier answer.
    const given = { ...answers, [lesson.id]: answer };
    setAnswers(given);
    report({
      completed: isLast,
      selectedValue: answer,
      lessonIndex: index + 1,
      lessonId: lesson.id,
      lessonTitle: lesson.title,
      lessonCategory: lesson.category,
    });
    // Only a yes for a lesson not yet in the list is written, so repeating the step adds no
    // duplicate, and a no removes nothing. The update is not awaited, so the card leaves without
    // waiting for it.
    const saved = currentProfileRef.current?.savedItems ?? [];
    if (answer === 'yes' && !saved.includes(lesson.id)) void updateProfileSavedItems([...saved, lesson.id]);
  }

  const onGone = () =>
    goOn(async () => {
      // With three lessons LAST is 2: positions 0 and 1 just move on, and position 2 goes on to
      // the save.
      if (index < LAST) {
        setIndex(index + 1);
        return;
      }
      try {
        await save('lesson-interest', answerList(answers));
      } catch (error) {
        // After a failed save the member is still on this step but the card is gone, so a new one
        // is mounted to answer again. The error is thrown on to `goOn`, and the navigation below
        // is skipped.
        setVisit(visit + 1);
        throw error;
      }
      navigation.navigate('NewOnboardingV35Step10');
    });

  return (
    <StepFrame number={7} total={TOTAL_STEPS}>
      <Kit.ContentWrapper>
        <Text role="heading" aria-level={1} style={styles.title}>
          {'Are you interested\nin this '}
          <Kit.TitleHighlight>lesson</Kit.TitleHighlight>?
        </Text>
        <Choice key={`${lesson.id}-${visit}`} lesson={lesson} onAnswer={onAnswer} onGone={onGone} />
      </Kit.ContentWrapper>
    </StepFrame>
  );
}

type ChoiceProps = { lesson: InterestLesson; onAnswer: (answer: Answer) => void; onGone: () => void };

/** A card takes one answer, and then only leaves. */
function Choice({ lesson, onAnswer, onGone }: ChoiceProps) {
  // Undefined until the first press and not cleared afterwards. It fills the bookmark on a yes and
  // keeps the buttons busy until this instance is replaced.
  const [answer, setAnswer] = useState<Answer>();
  // Once the card is gone, the latest `onGone` has to run: only that one knows the answer that was just given.
  const { style, fly } = useFlyOut(useStable(onGone));

  function choose(next: Answer) {
    setAnswer(next);
    onAnswer(next);
    // A yes waits 400 ms so that the filled bookmark can be seen; a no has nothing to show and
    // leaves at once.
    if (next === 'yes') setTimeout(() => fly('right'), BOOKMARK_MS);
    else fly('left');
  }

  return (
    <>
      <View style={styles.area}>
        <Animated.View style={[styles.card, style]}>
          <LessonCard lesson={lesson} saved={answer === 'yes'} />
        </Animated.View>
      </View>
      <YesNo onAnswer={choose} isBusy={!!answer} />
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    ...font.h2,
    marginTop: IS_SHORT_SCREEN ? 20 : 36,
    lineHeight: 34,
    textAlign: 'center',
    color: COLORS.white,
  },
  area: { flex: 1, justifyContent: 'center' },
  card: { width: '100%' },
});
