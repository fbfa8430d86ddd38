/*
 * Shows a quote with its question and, below them, either the member's answer with an edit button
 * or a field to write one. The saved answer and the unsent text come from `useReflectionAnswer`;
 * the card itself only remembers whether an answer is being changed. `isAnswered` follows from
 * these three and decides between answer and field. Typing passes through `write` and sending
 * through `send`, and both also keep `isChanging` right, so the field should not be wired to the
 * hook directly.
 */
import { memo, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { getReflectionReplyCount } from '@/api/journal';
import { Gradient } from '@/device/gradient/Gradient';
import { BalancedText } from '@/device/text/BalancedText';
import { described } from '@/device/text/described';
import { useLoad } from '@/hooks/useLoad';
import { useReflectionAnswer } from '@/hooks/useReflectionAnswer';
import { PeopleIcon } from '@/theme/icons/LineIcons';
import { EditNoteIcon } from '@/theme/icons/ProfileIcons';
import type { RealReflection } from '@/v2/lib/realReflection';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { PILLAR_COLORS } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { MessageField } from './MessageField';
import { ReflectionQuote } from './ReflectionQuote';

type Props = {
  real: RealReflection;
  /** Any moment of the day that gets the answer: today, when left out. */
  date?: Date;
  /**
   * Handed on to the field as it is; the card that shows an answer has no use for it.
   */
  onRevealInput?: (distance: number) => void;
  /** It stands in the feed, among cards of one height. */
  feed?: boolean;
  /** With a height the card keeps to it. */
  height?: number;
  /** With a width it stands in a rail, without margins. */
  width?: number;
};

/** A quote, a question to it, and the member's answer. */
export const ReflectionCard = memo(function ReflectionCard({
  real,
  date,
  onRevealInput,
  feed = false,
  height,
  width,
}: Props) {
  const styles = useStyles();
  const { palette, scheme, tokens, bucket } = useV2Theme();
  // The quote may be missing, but `ReflectionQuote` reads its length and needs a text.
  const { quote = '', quoteAuthor, prompt } = real;
  const replies = useLoad(real.key, getReflectionReplyCount, real.key);
  // A loaded 0 counts as well, since `??` passes over only null and undefined. Until something is
  // loaded, the count that came with the question is shown.
  const replyCount = replies.data ?? real.replyCount ?? 0;
  // `answer` is empty when there is none. `typed` is the unsent text, which outlasts an unmount,
  // and is undefined when nothing was begun.
  const { answer, typed, type, submit } = useReflectionAnswer(real, date);
  // Set by the edit button and by `write`, and cleared by `send` alone: once opened for a change,
  // the field stays until something is sent or the card is mounted anew.
  const [isChanging, setChanging] = useState(false);
  // While the member writes, an answer from another device leaves the field alone.
  const isAnswered = answer !== '' && !typed?.trim() && !isChanging;

  // With `||` a card height of 0 also gives way to the least height for text cards. None of this
  // matters when `height` is given, which the card's style prefers.
  const minHeight = feed ? tokens.feedCardHeight || tokens.feedTextCardMinHeight : tokens.cardMinHeight;
  // The quote then takes its own height with wide padding, instead of growing into the room that
  // is left.
  const isLoose = feed && bucket === 'compact';

  // Spaces count as empty here just as in `isAnswered`. With the answer 'Sleep' and the text '  ',
  // `typed` alone would no longer hold the field open.
  function write(text: string) {
    // The field stays for whoever takes a kept text away to begin anew: the answer would come back into its place.
    if (answer !== '' && !text.trim()) setChanging(true);
    type(text);
  }

  // `submit` gives back an error or nothing, and the field wants to know whether it worked, so the
  // result is turned round: true for sent, false for refused.
  async function send(text: string) {
    // Before the wait, not after it: a member who presses Edit while the answer is on its way
    // would otherwise have the field closed again when the reply comes.
    setChanging(false);
    return !(await submit(text));
  }

  // The quote's key makes it start anew when answer and field change places or the card's size
  // changes. Its fit only shrinks, so without the key it would stay small where there is room
  // again. In the field, an emptied `typed` still goes before the answer, because '' is not
  // nullish.
  return (
    <Gradient
      colors={scheme === 'dark' ? PILLAR_COLORS.blue.darkGradient : ['#D1E8FB', '#AED6F3']}
      angle={180}
      style={[styles.card, height ? { height } : { minHeight }, !!width && [styles.inRail, { width }]]}
    >
      <View style={styles.top}>
        <Text style={styles.kicker}>REFLECTION</Text>
        <View style={[styles.mark, isAnswered && styles.marked]}>
          {isAnswered && <Text style={styles.tick}>✓</Text>}
        </View>
      </View>
      <ReflectionQuote
        key={`${isAnswered} ${width} ${height}`}
        quote={quote}
        author={quoteAuthor}
        largest={tokens.fsQuestion}
        isLoose={isLoose}
      />
      {!!prompt && <BalancedText style={styles.prompt}>{prompt}</BalancedText>}
      {isAnswered ? (
        <View style={styles.answerBox}>
          <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false} style={styles.answerArea}>
            <Text style={styles.answer}>{answer}</Text>
          </ScrollView>
          <Pressable
            role="button"
            aria-label="Edit"
            {...described(prompt)}
            hitSlop={10}
            onPress={() => setChanging(true)}
            style={styles.edit}
          >
            <EditNoteIcon size={18} color={palette.faceCmtTime} />
          </Pressable>
        </View>
      ) : (
        <MessageField
          large
          autoFocus={isChanging}
          placeholder="Add your answer…"
          label={prompt || undefined}
          sendLabel="Submit"
          initialText={typed ?? (isChanging ? answer : undefined)}
          onSend={send}
          onType={write}
          onRevealInput={onRevealInput}
        />
      )}
      <View style={styles.reflected}>
        <PeopleIcon size={16} color={palette.cardMembers} />
        <Text style={styles.reflectedText}>
          <Text style={styles.reflectedCount}>{replyCount.toLocaleString('en-US')}</Text>
          {' reflected'}
        </Text>
      </View>
    </Gradient>
  );
});

/**
 * `inRail` comes after `card` in the style list and so takes its margins away. The answer's area
 * shows four lines of 21 within its 88 and scrolls from the fifth on. The edit button is about one
 * line high, which keeps it beside the first line.
 */
const useStyles = themed(({ palette, tokens }) => ({
  card: {
    marginTop: 10,
    marginBottom: 22,
    marginHorizontal: tokens.cardMx,
    padding: tokens.cardPad,
    paddingBottom: tokens.cardPad - 2,
    borderRadius: tokens.cardRadius,
    overflow: 'hidden',
  },
  inRail: { marginTop: 0, marginHorizontal: 0 },
  top: { alignItems: 'center', gap: 12 },
  kicker: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 13,
    letterSpacing: 1.6,
    color: palette.cardMembers,
  },
  mark: {
    width: 22,
    height: 22,
    borderWidth: 1.5,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: palette.faceCmtBorder,
  },
  marked: { borderColor: COLORS_V2.blue, backgroundColor: COLORS_V2.blue },
  tick: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 12, lineHeight: 16, color: '#FFFFFF' },
  prompt: {
    marginBottom: 12,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 16,
    lineHeight: 22,
    color: palette.cardHeadline,
  },
  answerBox: {
    flexDirection: 'row',
    gap: 10,
    padding: 14,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.faceComposeBorder,
    backgroundColor: palette.faceComposeBg,
  },
  answerArea: { flex: 1, maxHeight: 88 },
  answer: {
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15,
    lineHeight: 21,
    color: palette.faceComposeText,
  },
  edit: { height: 22, justifyContent: 'center' },
  reflected: {
    marginTop: 18,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
  },
  reflectedText: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13.5, color: palette.cardMembers },
  reflectedCount: { fontFamily: FONT_FAMILY_V2.medium },
}));
