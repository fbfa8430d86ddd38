/*
 * Gives a whole page to one question, with its texts at the top and its scale at the bottom, above
 * the button. A choice on the scale goes through `useSurveyFormPage` to `save`, and comes back as
 * an answer in `page`. The only state held here is whether the picker has called for the tip above
 * the scale.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { SurveyPage } from '@/api/surveys/types';
import { SURVEY_DID_PRESS_7_TIP } from '@/defines';
import { LiveText } from '@/device/text/LiveText';
import type { AnswerReport } from '@/screens/LearningPath/survey/createSurveyRun';
import { replaceKeysOf, surveyText } from '@/screens/LearningPath/survey/questionText';
import { FormNumbersPickerResponse } from '@/screens/LearningPath/survey/responses/FormNumbersPickerResponse';
import { SurveyItemTitleDescription } from '@/screens/LearningPath/survey/SurveyItemTitleDescription';
import { SurveyPageFooter } from '@/screens/LearningPath/survey/SurveyPageFooter';
import { questionsOf } from '@/screens/LearningPath/survey/surveyPages';
import { pageStyles } from './pageStyles';
import { useSurveyFormPage } from './useSurveyFormPage';

type Props = {
  page: SurveyPage;
  onQuestionResponse: (report: AnswerReport) => void;
  onActionPress: () => void;
};

/** One question with its scale, and the whole page to think about it. */
export function SurveyShowcaseQuestionPage({ page, onQuestionResponse: save, onActionPress }: Props) {
  const { pageLayout, isContinueDisabled, onQuestionResponse } = useSurveyFormPage(page, save);
  // Nothing sets it back to false, so the tip stays for as long as the component is mounted.
  const [didPress7, setDidPress7] = useState(false);
  // The page must have a question, which `SurveyFormPage` checks before it chooses this component.
  // With an empty list the next line would throw.
  const [question] = questionsOf(page.data);
  // Only the first response gets a control, while the button waits for an answer to every
  // response. The question should therefore have just one.
  const [response] = question.responses ?? [];
  // Lets the tip follow the presentation text. That is centred for this scale unless the page has
  // a title of its own.
  const isCentred = pageLayout.item?.presentationText?.alignCenter;
  return (
    <View style={pageStyles.page}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={pageStyles.scroller}
        contentContainerStyle={[pageStyles.scrolled, styles.question]}
      >
        <SurveyItemTitleDescription
          title={question.text}
          highlightedText={question.extraData?.highlightedText}
          presentationText={question.presentationText}
          headerLayout={pageLayout.item}
          replaceKeys={replaceKeysOf(page)}
        />
        <View>
          {didPress7 && (
            <LiveText style={[surveyText.description, isCentred && surveyText.centred]}>
              {SURVEY_DID_PRESS_7_TIP}
            </LiveText>
          )}
          {response && (
            <FormNumbersPickerResponse
              response={response}
              answer={question.answers?.[0]}
              onQuestionResponse={(report) => onQuestionResponse(question, report)}
              setDidPress7={() => setDidPress7(true)}
            />
          )}
        </View>
      </ScrollView>
      <SurveyPageFooter
        button={page.data.callToActionButton}
        onPress={onActionPress}
        isDisabled={isContinueDisabled}
      />
    </View>
  );
}

/**
 * `flexGrow` stretches short content to the full height, and only then can `space-between` push
 * the scale down. Longer content scrolls, with the gap of 24 kept between text and scale.
 */
const styles = StyleSheet.create({
  question: { flexGrow: 1, justifyContent: 'space-between', gap: 24, paddingBottom: 32 },
});
