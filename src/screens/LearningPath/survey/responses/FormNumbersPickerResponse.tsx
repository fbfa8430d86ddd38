/*
 * Shows the options of a scale as a row of radio buttons, with an extra 7 put among them. A press
 * on an option reports its value as the answer. A press on the 7 explains itself through
 * setDidPress7 or a toast, and then goes through the same report with null as its data. The
 * selection is read from the answer prop, so a cell lights up when the parent hands the answer
 * back.
 */
import { use } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { ToastContext } from '@/contexts/ToastContext';
import { FIREBASE_NEWLINE_STRING_REPLACEMENT, SURVEY_DID_PRESS_7_SHORT_TIP } from '@/defines';
import { choiceKeys } from '@/device/choiceKeys';
import { surveyText } from '@/screens/LearningPath/survey/questionText';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import type { ResponseProps } from './types';

/** People who would rather not decide answer "seven". So it stands in the row, but can't be chosen. */
const SEVEN = { value: undefined, text: '7' };
/**
 * Six options stand before the 7, which fits a scale that starts at 1 and leaves the 7 out of its
 * options. With 1 to 6 and 8 to 10 given, the row reads 1 to 10. With fewer than six options the 7
 * comes last.
 */
const BEFORE_SEVEN = 6;

/**
 * A parent that passes setDidPress7 takes over the explanation, and no toast is shown.
 */
type Props = ResponseProps & { setDidPress7?: () => void };

/** A number from one end of the scale to the other. */
export function FormNumbersPickerResponse({ response, answer, onQuestionResponse, setDidPress7 }: Props) {
  const { showToast } = use(ToastContext);
  const { key, options = [], description, minDescription, maxDescription } = response;
  const cells = [...options.slice(0, BEFORE_SEVEN), SEVEN, ...options.slice(BEFORE_SEVEN)];

  function press({ value, text }: (typeof cells)[number]) {
    // The missing value is what marks the 7, so an option needs a value to count as a choice.
    if (value === undefined) {
      if (setDidPress7) setDidPress7();
      else showToast(SURVEY_DID_PRESS_7_SHORT_TIP);
    }
    // A press on the 7 gets here too and reports null, which takes back a number chosen before:
    // hasData counts null as no answer.
    const data = value ?? null;
    // With null as data the display becomes null as well, so the text '7' isn't stored as if it
    // had been chosen.
    onQuestionResponse({ answer: { responseKey: key, data, display: data && text } });
  }

  return (
    <View>
      {!!description && (
        <Text style={[surveyText.description, surveyText.centred]}>
          {description.replaceAll('\\n', FIREBASE_NEWLINE_STRING_REPLACEMENT)}
        </Text>
      )}
      <View role="radiogroup" style={styles.row}>
        {cells.map((cell, index) => {
          // Options show their value rather than their text. The 7 has no value and falls back to
          // its text.
          const label = cell.value ?? cell.text;
          // Without the check for undefined the 7 would look chosen on an unanswered question,
          // where answer?.data is undefined too.
          const isSelected = cell.value !== undefined && answer?.data === cell.value;
          return (
            <Pressable
              key={index}
              role="radio"
              aria-checked={isSelected}
              aria-label={label}
              onPress={() => press(cell)}
              {...choiceKeys}
              style={[styles.cell, isSelected && styles.selected]}
            >
              {isSelected && (
                <View aria-hidden style={styles.bubble}>
                  <Text style={styles.large}>{label}</Text>
                </View>
              )}
              <Text style={[styles.label, label === '7' && styles.seven]}>{label}</Text>
            </Pressable>
          );
        })}
      </View>
      <View style={styles.ends}>
        <Text style={styles.end}>{minDescription || 'Strongly disagree'}</Text>
        <Text style={[styles.end, styles.right]}>{maxDescription || 'Strongly agree'}</Text>
      </View>
    </View>
  );
}

/**
 * Cells stand on the lower edge of the row, so the chosen one, at 60 against 48, rises 12 above
 * its neighbours.
 */
const CELL = 48;
const SELECTED = 60;
/**
 * This is the width alone. The bubble is 66 high and starts 65 above its cell, so the two overlap
 * by one and look like a single shape. The 72 of margin above the row leaves room for those 65.
 */
const BUBBLE = 56;

const styles = StyleSheet.create({
  // Room for the bubble, which stands above the row.
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 3, height: SELECTED, marginTop: 72 },
  cell: {
    flex: 1,
    height: CELL,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.small,
    backgroundColor: COLORS.veryDarkPurple,
  },
  selected: {
    height: SELECTED,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    backgroundColor: COLORS.white,
  },
  bubble: {
    position: 'absolute',
    top: -65,
    width: BUBBLE,
    height: 66,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.default,
    backgroundColor: COLORS.white,
  },
  large: { ...font.h1Bold, color: COLORS.black },
  label: { ...font.h4Bold, color: COLORS.white },
  seven: { color: COLORS.greys.prettyDark },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 12 },
  end: { ...font.small, width: 90, color: COLORS.greys.medium },
  right: { textAlign: 'right' },
});
