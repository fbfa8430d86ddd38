/*
 * Shows a numeric field and reports its number together with the unit it is given in. Typed text
 * comes back from useTypedText and goes out as an answer, while a press in WeightPicker goes out
 * as a new unit without a number. Both take the same callback, and the new unit returns through
 * the answer prop.
 */
import { StyleSheet, Text, View } from 'react-native';

import { unitName } from '@/api/surveys/units';
import { surveyText } from '@/screens/LearningPath/survey/questionText';
import { COLORS } from '@/theme/colors';
import { FormTextInput } from './FormTextInput';
import type { FieldProps, ResponseProps } from './types';
import { useTypedText } from './useTypedText';
import { WeightPicker } from './WeightPicker';

/**
 * A response without units gets '0', just like one whose first unit is anything but 'dollar'.
 */
export const getInputPlaceholderBasedOnMeasurementUnit = (unit?: string) => (unit === 'dollar' ? 'USD' : '0');

/** An amount, with its unit where it has one. */
export function FormNumberedTextResponse({
  response,
  answer,
  onQuestionResponse,
  field,
  label,
  accessory,
}: ResponseProps & FieldProps) {
  const { key, description, maxTextLength, measurementUnit } = response;
  const { units = [], savedAs } = measurementUnit ?? {};
  // The unit picked earlier wins; until there is one, the amount is shown in the unit it is stored
  // in.
  const chosen = answer?.measurementUnit?.chosen ?? savedAs;

  const { text, setText, recordText } = useTypedText(field, answer, (typed) => {
    // A field left empty is recorded as '0', and that '0' then appears in the field, because
    // useTypedText follows the stored answer.
    const data = typed || '0';
    const displayedAs = unitName(response, chosen);
    // The first amount typed gets its unit from savedAs. Later ones keep the unit already on the
    // answer, so typing doesn't undo a choice made in WeightPicker.
    const unit =
      answer?.measurementUnit ??
      (savedAs && { chosen: savedAs, savedAs, displayedAs: displayedAs ?? '' }) ??
      undefined;
    // The old answer is spread first so that its other fields survive. With '70' typed and a unit
    // named 'lbs', data is '70' and display is '70 lbs'; without a unit name both are '70'.
    onQuestionResponse({
      answer: {
        ...answer,
        responseKey: key,
        data,
        display: displayedAs ? `${data} ${displayedAs}` : data,
        ...(unit && { measurementUnit: unit }),
      },
    });
  });

  return (
    <View style={styles.response}>
      {!!description && <Text style={surveyText.description}>{description}</Text>}
      <FormTextInput
        label={label}
        value={text}
        setValue={setText}
        placeholder={getInputPlaceholderBasedOnMeasurementUnit(units[0]?.value)}
        maxTextLength={maxTextLength}
        keyboardType="numeric"
        returnKeyType="done"
        inputAccessoryViewID={accessory.inputAccessoryViewID}
        onFocus={() => accessory.onFocus()}
        onBlur={() => {
          // Recording here doesn't wait for the pause of the typing timer.
          recordText();
          accessory.onBlur();
        }}
        right={
          chosen === 'dollar' ? (
            <Text style={styles.unit}>{unitName(response, 'dollar')}</Text>
          ) : (
            savedAs &&
            chosen && (
              <WeightPicker
                chosen={chosen}
                measurementUnits={units}
                modifyChosen={(value, displayedAs) =>
                  onQuestionResponse({
                    newMeasurementUnitForAllAnswers: { chosen: value, displayedAs, savedAs },
                  })
                }
              />
            )
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  response: { marginTop: 16, gap: 8 },
  unit: { marginRight: 20, fontSize: 20, color: COLORS.greys.medium },
});
