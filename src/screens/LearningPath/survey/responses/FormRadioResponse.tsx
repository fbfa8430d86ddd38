/*
 * Lists the options of a response as radio buttons and reports the pressed one as the answer.
 * Which button is selected follows from the answer prop, so nothing is kept here. The type
 * 'inlineRadio' differs only in its small buttons.
 */
import { StyleSheet, Text, View } from 'react-native';

import { ProjectRadioInput } from '@/components/form/ProjectRadioInput';
import { surveyText } from '@/screens/LearningPath/survey/questionText';
import type { ResponseProps } from './types';

/**
 * Stands in for a missing or empty text, both on the button and in the display of the recorded
 * answer.
 */
const NO_TEXT = 'Invalid choice';

/** One answer out of a few. */
export const FormRadioResponse = ({ response, answer, onQuestionResponse }: ResponseProps) => (
  <View role="radiogroup" style={styles.response}>
    {!!response.description && <Text style={surveyText.description}>{response.description}</Text>}
    {response.options?.map(({ value, text }, index) => (
      <ProjectRadioInput
        key={value ?? index}
        label={text || NO_TEXT}
        isSelected={answer?.data === value}
        isSmall={response.type === 'inlineRadio'}
        onPress={() =>
          onQuestionResponse({
            answer: { responseKey: response.key, data: String(value ?? '0'), display: text || NO_TEXT },
          })
        }
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ response: { marginTop: 16, gap: 8 } });
