/*
 * Leads through a day's questions page by page, beginning at the one asked for. All pages share
 * one set of edits and one ref to the next field, which the action button uses before it turns the
 * page. The index is worked out on each render from the page chosen, or else from the initial key.
 * Nothing but the container is drawn until there are questions.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';

import { PageRow } from '@/components/frame/PageRow';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { showAlert } from '@/device/dialogs';
import { useDayEdits } from '@/hooks/useDayEdits';
import type { RootScreenProps } from '@/navigation/routes';
import { useOnboardingCheckList } from '@/playback/useOnboardingCheckList';
import { isAnswered } from '@/screens/Journal/answers';
import { useDayQuestions } from '@/screens/Journal/useDayQuestions';
import { COLORS } from '@/theme/colors';
import { clock } from '@/utils/clock';
import { ActionButton } from './ActionButton';
import { FormProgressBar } from './FormProgressBar';
import { JournalFormQuestion } from './JournalFormQuestion';

/** A day's questions, one a page. What is typed is written by itself, and whichever way the form is left. */
export default function JournalForm({ navigation, route }: RootScreenProps<'JournalForm'>) {
  const { initialQuestionKey, comingFrom, date: given } = route.params ?? {};
  // Fixed on the first render, so a form opened without a date stays on its day past midnight.
  const [date] = useState(() => given ?? clock.date());
  const questions = useDayQuestions(date);
  const { updateChecklistItem } = useOnboardingCheckList();
  const edits = useDayEdits(date, comingFrom);
  // Undefined until the member first turns a page. Until then the initial question decides, and
  // only its page may take the focus.
  const [chosen, setChosen] = useState<number>();
  const nextFieldRef = useRef<TextInput>(undefined);

  // This is -1 while the questions are missing or the key is unknown. The page is then 0, but none
  // takes the focus, as no page stands at -1.
  const initial = questions.findIndex(({ key }) => key === initialQuestionKey);
  const index = chosen ?? Math.max(initial, 0);
  const isLast = index === questions.length - 1;

  // An effect event sees the edits of the latest render, though the effect below is set up only
  // once. Its cleanup runs as the form goes away, and the checklist is updated only if something
  // was touched.
  const left = useEffectEvent(() => {
    if (edits.store.get().isTouched) void updateChecklistItem('jurnalEntry');
  });
  useEffect(() => () => left(), []);

  function goTo(next: number) {
    // Covers both ends: -1 and the length of the list have no question, so a last answer that is
    // submitted leaves the form open.
    if (!questions[next]) return;
    // One unreadable response anywhere in the day stops every turn of the page, not only the one
    // to its own question.
    if (questions.every(({ responses }) => !responses.some((response) => response.hasInvalidStructure)))
      setChosen(next);
    else
      showAlert(
        'Update app',
        'You need to update your app in order to be able to respond to this question.',
        [{ text: 'Exit form', style: 'cancel', onPress: navigation.goBack }],
      );
  }

  function goOn() {
    // While another field waits on this page the button goes there and the keyboard stays up. Only
    // without one does it turn the page, or leave after the last.
    if (nextFieldRef.current) {
      nextFieldRef.current.focus();
      return;
    }
    Keyboard.dismiss();
    if (isLast) navigation.goBack();
    else goTo(index + 1);
  }

  function goBack() {
    Keyboard.dismiss();
    goTo(index - 1);
  }

  return (
    <ProjectScreenContainer
      backgroundColor={COLORS.greys.veryDark}
      hasSimpleDismiss
      onDismiss={navigation.goBack}
      hasSimpleBack={index > 0}
      onBack={index > 0 ? goBack : undefined}
    >
      {questions.length > 0 && (
        <>
          <PageRow
            items={questions}
            keyOf={({ key }) => key}
            index={index}
            render={(question, at) => (
              <JournalFormQuestion
                question={question}
                edits={edits}
                nextFieldRef={nextFieldRef}
                takesFocus={chosen === undefined && at === initial}
                onEnd={() => goTo(index + 1)}
              />
            )}
          />
          <FormProgressBar current={index + 1} questions={questions} />
          <ActionButton
            kind={!isLast ? 'forward' : isAnswered(questions[index]) ? 'finished' : 'unfinished'}
            onPress={goOn}
          />
        </>
      )}
    </ProjectScreenContainer>
  );
}
