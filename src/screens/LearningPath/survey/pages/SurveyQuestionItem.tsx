/*
 * Draws a question's texts and below them a control for each response, looked up by the response's
 * type. No answers are kept here: a control gets the one whose `responseKey` is its response's
 * key, and its report goes up together with the question. The label repeats the question's text
 * with its placeholders filled.
 */
import { use } from 'react';
import { View } from 'react-native';

import type { FormQuestion } from '@/api/surveys/types';
import type { AccessoryRecord } from '@/components/form/useProjectAccessoryView';
import { ProfileContext } from '@/contexts/ProfileContext';
import type { HeaderLayout } from '@/screens/LearningPath/survey/pageLayout';
import { processReplaceKeysFromText, type ReplaceKeys } from '@/screens/LearningPath/survey/questionText';
import { FormFreeTextResponse } from '@/screens/LearningPath/survey/responses/FormFreeTextResponse';
import { FormNumberedTextResponse } from '@/screens/LearningPath/survey/responses/FormNumberedTextResponse';
import { FormNumbersPickerResponse } from '@/screens/LearningPath/survey/responses/FormNumbersPickerResponse';
import { FormRadioResponse } from '@/screens/LearningPath/survey/responses/FormRadioResponse';
import type { ResponseReport } from '@/screens/LearningPath/survey/responses/types';
import { SurveyItemTitleDescription } from '@/screens/LearningPath/survey/SurveyItemTitleDescription';

type Props = {
  item: FormQuestion;
  /**
   * The question goes along because several questions share one handler on a page.
   */
  onQuestionResponse: (question: FormQuestion, report: ResponseReport) => void;
  layout?: HeaderLayout;
  replaceKeys?: ReplaceKeys;
  accessory: AccessoryRecord;
};

/**
 * Both kinds of radio share a component. A response of a type that isn't listed is left out: the
 * cast at the lookup keeps TypeScript from noticing, so the check on `Control` has to stay.
 */
const controls = {
  freeText: FormFreeTextResponse,
  numberedText: FormNumberedTextResponse,
  radio: FormRadioResponse,
  inlineRadio: FormRadioResponse,
  numbersPickerWithout7: FormNumbersPickerResponse,
};

/** A question with everything that answers it. */
export function SurveyQuestionItem({ item, onQuestionResponse, layout, replaceKeys, accessory }: Props) {
  // For the label, a value from the profile wins over one in `replaceKeys`. One that is missing,
  // empty or zero there falls through to `replaceKeys`.
  const { currentProfile } = use(ProfileContext);
  const { key: questionKey, text, extraData, presentationText, responses, answers } = item;
  return (
    <View>
      <SurveyItemTitleDescription
        title={text}
        highlightedText={extraData?.highlightedText}
        presentationText={presentationText}
        headerLayout={layout}
        replaceKeys={replaceKeys}
      />
      {responses?.map((response) => {
        const Control = controls[response.type as keyof typeof controls];
        // Holds both keys, so that equal response keys in two questions still give different
        // fields. Question "a" with response "a-1" becomes "a/a-1".
        const field = `${questionKey}/${response.key}`;
        return (
          Control && (
            <Control
              // A page may change its question while it is open. The new question's field must not keep the former
              // text.
              key={field}
              field={field}
              label={processReplaceKeysFromText(text, currentProfile, replaceKeys) ?? ''}
              accessory={accessory}
              response={response}
              answer={answers?.find(({ responseKey }) => responseKey === response.key)}
              onQuestionResponse={(report) => onQuestionResponse(item, report)}
            />
          )
        );
      })}
    </View>
  );
}
