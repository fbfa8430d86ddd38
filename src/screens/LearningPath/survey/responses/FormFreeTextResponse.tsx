/*
 * Shows a multiline field for one response and reports what is typed in it. The text lives in
 * useTypedText, which hands it back to the callback here after a pause, on blur or on unmount; the
 * callback passes it on through onQuestionResponse.
 */
import { StyleSheet, Text, View } from 'react-native';

import { surveyText } from '@/screens/LearningPath/survey/questionText';
import { FormTextInput } from './FormTextInput';
import type { FieldProps, ResponseProps } from './types';
import { useTypedText } from './useTypedText';

/** Words of the member's own. */
export function FormFreeTextResponse({
  response,
  answer,
  onQuestionResponse,
  field,
  label,
  accessory,
}: ResponseProps & FieldProps) {
  // Free text has no unit or option name, so what is stored and what is displayed are the same
  // string.
  const { text, setText, recordText } = useTypedText(field, answer, (data) =>
    onQuestionResponse({ answer: { responseKey: response.key, data, display: data } }),
  );
  return (
    <View style={styles.response}>
      {!!response.description && <Text style={surveyText.description}>{response.description}</Text>}
      <FormTextInput
        label={label}
        value={text}
        setValue={setText}
        placeholder={response.placeholder ?? ''}
        maxTextLength={response.maxTextLength}
        multiline
        blurOnSubmit
        autoCapitalize="sentences"
        inputAccessoryViewID={accessory.inputAccessoryViewID}
        onFocus={() => accessory.onFocus()}
        onBlur={() => {
          accessory.onBlur();
          // Leaving the field records at once. This also covers a field that was emptied, which
          // the pause timer in useTypedText skips.
          recordText();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ response: { marginTop: 16, gap: 8 } });
