/*
 * Draws the first question of the queue in a modal window, with its title, text, own body and
 * buttons. Pressing a button or leaving by the back action hands the question's id to `answer`,
 * which takes it off the queue; then the next question is drawn or the window fades. `question` is
 * what the queue holds now, while `shown` outlives it until another comes, so the card keeps its
 * content during the fade.
 */
import { use, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { useSystemBack } from '@/device/back';
import { fontFamily } from '@/device/fonts';
import { Modal } from '@/device/modal/Modal';
import { BalancedText } from '@/device/text/BalancedText';
import { FilledText } from '@/device/text/FilledText';
import { useStore } from '@/utils/createStore';
import { DialogScheme, type Scheme } from './DialogScheme';
import { answer, questions, wayOut, type Question } from './queue';
import type { DialogButton } from './types';

/**
 * Eight digits carry the opacity in the last two: `#FFFFFF14` is white at 0x14 of 0xFF, about 8 %.
 */
const LOOKS = {
  dark: {
    card: '#161D2E',
    edge: '#FFFFFF14',
    title: '#FFFFFF',
    text: '#AEB9CB',
    quiet: '#FFFFFF12',
    label: '#E6ECF5',
    danger: '#FF8A80',
    dangerTint: '#FF8A801F',
  },
  light: {
    card: '#FFFFFF',
    edge: '#0A0C2110',
    title: '#0E1A2B',
    text: '#55627A',
    quiet: '#0E1A2B0D',
    label: '#0E1A2B',
    danger: '#C62828',
    dangerTint: '#C6282814',
  },
} as const;

const ACCENT = '#0B7FB8';

/** The id of the text that `aria-describedby` names. */
const REASON = 'reason';

/** Two buttons stand side by side if their texts are no longer than this. */
const MOST_LETTERS_IN_A_ROW = 14;

/** The button that is drawn as the main one. With several choices there is none. */
function isMain(buttons: readonly DialogButton[], button: DialogButton) {
  // A button without a style counts as a choice. Beside a cancelling button a lone "Go" is the
  // main one; with a plain "Yes" and "No" two are left, and neither is.
  const choices = buttons.filter(({ style }) => style !== 'cancel' && style !== 'destructive');
  return choices.length === 1 && choices[0] === button;
}

/** In a column the cancelling button stands last. */
const cancelLast = (buttons: readonly DialogButton[]) => [
  ...buttons.filter(({ style }) => style !== 'cancel'),
  ...buttons.filter(({ style }) => style === 'cancel'),
];

/**
 * Draws the questions of `showAlert` and `showDialog` above everything else. The application has one, outside all
 * screens.
 */
export function DialogHost({ scheme }: { scheme: Scheme }) {
  const question = useStore(questions, ({ list }) => list[0]);
  // Keeps the question while its dialog fades away.
  const [shown, setShown] = useState<Question>();
  // Set while rendering, so React draws again at once, before the old card could appear for the
  // new question. The comparison keeps this from looping, and an empty queue leaves `shown` as it
  // was.
  if (question && question !== shown) setShown(question);

  const leave = () => {
    // Without a way out `button` is undefined and the dialog stays. Otherwise leaving counts as
    // pressing that button, and its `onPress` runs too.
    const button = question && wayOut(question.buttons);
    if (button) answer(question.id, button);
  };
  // `onRequestClose` below calls `leave` as well. If both run for one press before the next
  // drawing, the second brings an id that `answer` no longer finds, and nothing more happens.
  useSystemBack(leave, !!question);

  return (
    <Modal
      // react-native-web puts windows above each other in the order in which they were made. A new key makes a new
      // window, above all that are open by then.
      key={shown?.id}
      transparent
      visible={!!question}
      animationType="fade"
      statusBarTranslucent
      onRequestClose={leave}
      aria-label={shown?.title}
      aria-describedby={shown?.text && REASON}
    >
      <DialogScheme value={scheme}>{shown && <Card question={shown} />}</DialogScheme>
    </Modal>
  );
}

function Card({ question }: { question: Question }) {
  const look = LOOKS[use(DialogScheme)];
  const { id, title, text, body, buttons } = question;
  // "Cancel" (6 letters) and "Continue" (8) stand in a row, in the order given. A text of 15
  // letters or a third button makes a column, with the cancelling button last.
  const inRow =
    buttons.length === 2 && buttons.every((button) => button.text.length <= MOST_LETTERS_IN_A_ROW);

  const labelColor = (button: DialogButton) => {
    if (button.style === 'destructive') return look.danger;
    return isMain(buttons, button) ? '#FFFFFF' : look.label;
  };
  const buttonColor = (button: DialogButton) => {
    if (button.style === 'destructive') return look.dangerTint;
    return isMain(buttons, button) ? ACCENT : look.quiet;
  };

  // The buttons lie outside the scrolling part, so a long text can't push them out of reach.
  // Closing from `body` gives `answer` no button, so no `onPress` runs. Button texts serve as keys
  // and must differ within a question.
  return (
    <View style={styles.shade}>
      <View style={[styles.card, { backgroundColor: look.card, borderColor: look.edge }]}>
        <ScrollView style={styles.words} contentContainerStyle={styles.wordsInside}>
          <BalancedText role="heading" style={[styles.title, { color: look.title }]}>
            {title}
          </BalancedText>
          {!!text && (
            <FilledText id={REASON} style={[styles.text, { color: look.text }]}>
              {text}
            </FilledText>
          )}
          {body?.(() => answer(id))}
        </ScrollView>
        <View style={[styles.buttons, inRow && styles.row]}>
          {(inRow ? buttons : cancelLast(buttons)).map((button) => (
            <Pressable
              key={button.text}
              role="button"
              onPress={() => answer(id, button)}
              style={({ pressed }) => [
                styles.button,
                inRow && styles.shared,
                { backgroundColor: buttonColor(button) },
                pressed && styles.pressed,
              ]}
            >
              <Text style={[styles.label, { color: labelColor(button) }]}>{button.text}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  shade: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: '#03060FB8',
  },
  card: {
    width: '100%',
    maxWidth: 340,
    maxHeight: '88%',
    padding: 20,
    borderRadius: 24,
    borderWidth: 1,
    boxShadow: '0px 24px 60px rgba(0, 0, 0, 0.35)',
  },
  words: { flexGrow: 0 },
  wordsInside: { gap: 8, paddingVertical: 4 },
  title: {
    fontFamily: fontFamily('EuclidCircularB-Semibold'),
    fontSize: 19,
    lineHeight: 25,
    textAlign: 'center',
  },
  text: {
    fontFamily: fontFamily('EuclidCircularB-Regular'),
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
  },
  buttons: { marginTop: 16, gap: 8 },
  row: { flexDirection: 'row' },
  button: {
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  shared: { flex: 1, paddingHorizontal: 8 },
  pressed: { opacity: 0.75 },
  label: { fontFamily: fontFamily('EuclidCircularB-Semibold'), fontSize: 16, textAlign: 'center' },
});
