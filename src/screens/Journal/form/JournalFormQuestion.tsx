/*
 * Shows one journal question with an input for each answer of a type it knows, and passes typing,
 * leaving and submitting on to the shared `edits`. The texts come from the store in `edits`, so a
 * change goes out through `edits.change` and comes back as new text on the next render. Focus is
 * tracked by position: each input puts itself into `fields` under the index of its response, and
 * `enter`, `leave` and `submit` use that to find the following one. `nextFieldRef` belongs to the
 * caller and tells the form's button where to go.
 */
import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';
import { StyleSheet, Text, View, type TextInput } from 'react-native';

import type { JournalQuestion } from '@/api/journal/types';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { BalancedText } from '@/device/text/BalancedText';
import { lineOf, textOf, type createDayEdits } from '@/hooks/createDayEdits';
import { Quote } from '@/screens/Journal/Quote';
import { COLORS } from '@/theme/colors';
import { STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';
import { useStore } from '@/utils/createStore';
import { AnswerInput } from './AnswerInput';

/**
 * A press on the form's button takes the focus from the field before the press is handled. So the next field stays
 * known for this long.
 */
const PRESS_MS = 300;

type Props = {
  question: JournalQuestion;
  edits: ReturnType<typeof createDayEdits>;
  /** The field that the form's button leads to. Without one it leads to the next question. */
  nextFieldRef: RefObject<TextInput | undefined>;
  takesFocus: boolean;
  /** After the last answer. */
  onEnd: () => void;
};

/** One question with a field for each of its answers. */
export function JournalFormQuestion({ question, edits, nextFieldRef, takesFocus, onEnd }: Props) {
  const { text, extraData, responses } = question;
  const { texts } = useStore(edits.store, (state) => state);
  // Has the same indexes as `responses`. A response of another type draws no input, so its place
  // stays empty.
  const fields = useRef<(TextInput | null)[]>([]);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Runs once after mounting, so a later change of `takesFocus` doesn't pull the focus here.
  const open = useEffectEvent(() => takesFocus && fields.current[0]?.focus());
  useEffect(() => void open(), []);
  // The ref outlives this question, so a timer that is still pending must not empty it after
  // unmounting.
  useEffect(() => () => clearTimeout(leaving.current), []);

  function enter(index: number, isNumbered: boolean) {
    // Stops the timer of a field left just before, which would otherwise clear the value set on
    // the next line.
    clearTimeout(leaving.current);
    // Only a numbered answer offers a following field. With three of them, index 0 leads to field
    // 1, while index 2 finds nothing and gives undefined, so the button goes to the next question.
    nextFieldRef.current = (isNumbered && fields.current[index + 1]) || undefined;
  }
  function leave(responseKey: string) {
    edits.leave(lineOf(question, responseKey));
    leaving.current = setTimeout(() => (nextFieldRef.current = undefined), PRESS_MS);
  }
  // The keyboard's way on: from the last response to `onEnd`, from an earlier one to the input
  // after it. Unlike `enter`, it does so for free text as well.
  function submit(index: number) {
    if (index === responses.length - 1) onEnd();
    else fields.current[index + 1]?.focus();
  }

  return (
    <KeyboardScroll
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      bottomOffset={80}
      contentContainerStyle={styles.content}
    >
      <BalancedText role="heading" aria-level={1} style={styles.title}>
        {text}
      </BalancedText>
      {!!extraData.quoteText && <Quote text={`"${extraData.quoteText}"`} author={extraData.quoteAuthor} />}
      {responses.map(({ key: responseKey, type, description, placeholder }, index) => {
        const isNumbered = type === 'numberedText';
        if (!isNumbered && type !== 'freeText') return null;
        // Also handed to `edits.change` below, next to what was typed.
        const shown = textOf(question, responseKey, texts);
        const next = responses[index + 1];
        return (
          <View key={responseKey} style={[styles.answer, !isNumbered && !next && styles.lastFree]}>
            {!!description && <Text style={styles.description}>{description}</Text>}
            <AnswerInput
              ref={(input) => {
                fields.current[index] = input;
              }}
              label={description || `${text}${isNumbered ? ` ${index + 1}` : ''}`}
              number={isNumbered ? `${index + 1}.` : undefined}
              placeholder={placeholder || (isNumbered ? undefined : 'Start writing...')}
              text={shown}
              onChange={(typed) => edits.change(lineOf(question, responseKey), typed, shown)}
              onFocus={() => enter(index, isNumbered)}
              onBlur={() => leave(responseKey)}
              onSubmit={() => submit(index)}
            />
            {next && next.type !== type && <View style={styles.separator} />}
          </View>
        );
      })}
    </KeyboardScroll>
  );
}

const { font } = AppStylesCSS;

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    gap: 16,
    paddingTop: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE + 16,
    paddingHorizontal: 16,
    // The form's button floats over the end.
    paddingBottom: 130,
  },
  title: { ...font.h3, color: COLORS.white },
  answer: { gap: 8 },
  /** A touch anywhere below the text goes on with it. */
  lastFree: { flexGrow: 1 },
  description: { ...font.small, color: COLORS.white },
  separator: { height: 1, marginTop: 8, backgroundColor: COLORS.greys.darker, opacity: 0.3 },
});
