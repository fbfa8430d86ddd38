/*
 * Lists a page's visible questions in a scroll area, with the button below. A control's report
 * goes through `SurveyQuestionItem` to the handler of `useSurveyFormPage`, which calls `save` once
 * for each answer. No answers are held here: what is shown, and whether the button is enabled,
 * follows from `page`, so the parent has to pass the updated page after each save.
 */
import { StyleSheet, View } from 'react-native';

import type { SurveyPage } from '@/api/surveys/types';
import type { AccessoryRecord } from '@/components/form/useProjectAccessoryView';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import type { AnswerReport } from '@/screens/LearningPath/survey/createSurveyRun';
import { replaceKeysOf } from '@/screens/LearningPath/survey/questionText';
import { SurveyItemTitleDescription } from '@/screens/LearningPath/survey/SurveyItemTitleDescription';
import { SurveyPageFooter } from '@/screens/LearningPath/survey/SurveyPageFooter';
import { questionsOf } from '@/screens/LearningPath/survey/surveyPages';
import { pageStyles } from './pageStyles';
import { SurveyQuestionItem } from './SurveyQuestionItem';
import { useSurveyFormPage } from './useSurveyFormPage';

type Props = {
  page: Extract<SurveyPage, { type: 'question' }>;
  onQuestionResponse: (report: AnswerReport) => void;
  onActionPress: () => void;
  /**
   * Its `showFooterButtons` decides whether the button is drawn, and the same record goes on to
   * the controls of each question.
   */
  accessory: AccessoryRecord;
};

/** Questions one under the other. */
export function SurveyFormMultipleQuestionsPage({
  page,
  onQuestionResponse: save,
  onActionPress,
  accessory,
}: Props) {
  // The prop is called `save` here so that the hook's handler can have its name. The items need
  // that handler: the bare prop would get neither the answer in its stored unit nor the change of
  // unit for the whole page.
  const { pageLayout, isContinueDisabled, onQuestionResponse } = useSurveyFormPage(page, save);
  const replaceKeys = replaceKeysOf(page);
  const { title, highlightedText, presentationText, callToActionButton } = page.data;
  // The last question has this margin as well: with amounts, its 16 and the padding of 24 leave 40
  // at the end of the list. For a single question the height is undefined, and there is no margin.
  const gap = { marginBottom: pageLayout.itemSeparatorHeight };
  return (
    <View style={pageStyles.page}>
      <KeyboardScroll
        bottomOffset={80}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={pageStyles.scroller}
        contentContainerStyle={[pageStyles.scrolled, styles.scrolled]}
      >
        {!!title && (
          <View style={gap}>
            <SurveyItemTitleDescription
              title={title}
              highlightedText={highlightedText}
              presentationText={presentationText}
              headerLayout={{ title: pageLayout.title }}
              replaceKeys={replaceKeys}
            />
          </View>
        )}
        {questionsOf(page.data)
          .filter(({ hide }) => !hide)
          .map((question) => (
            <View key={question.key} style={gap}>
              <SurveyQuestionItem
                item={question}
                onQuestionResponse={onQuestionResponse}
                layout={pageLayout.item}
                replaceKeys={replaceKeys}
                accessory={accessory}
              />
            </View>
          ))}
      </KeyboardScroll>
      {/* The keyboard takes its room. */}
      {accessory.showFooterButtons && (
        <SurveyPageFooter
          button={callToActionButton}
          onPress={onActionPress}
          isDisabled={isContinueDisabled}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ scrolled: { paddingBottom: 24 } });
