/*
 * Draws the two cards for what the member has written: notes, and answers to reflection questions.
 * Both only lay out the entry they are given, without loading or handling presses, and take their
 * look from the same themed styles. Optional parts are left out together with their divider, so a
 * card has no line with nothing next to it.
 */
import { Text, View } from 'react-native';

import type { ReflectionEntry } from '@/api/journal/types';
import type { Note } from '@/api/notes/types';
import { BalancedText } from '@/device/text/BalancedText';
import { QuoteIcon } from '@/theme/icons/ProfileIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

const AMBER = '#E0A85A';
/** A preview: the whole note stands in the member's activity. */
const NOTE_LINES = 6;

/** A note of the member's, and what it was taken on. */
export function RecentNoteCard({ note }: { note: Note }) {
  // The text is trimmed before the quotation marks go round it, so no blank or line break stands
  // between mark and word.
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Text numberOfLines={NOTE_LINES} style={styles.text}>{`“${note.text.trim()}”`}</Text>
      {!!note.linkedContentTitle && (
        <View style={styles.foot}>
          <Text numberOfLines={1} style={styles.source}>
            {note.linkedContentTitle}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * Unlike the note, nothing is cut to a number of lines here: quote, question and answer show in
 * full, so the height of the card follows the entry.
 */
export function RecentReflectionCard({ reflection }: { reflection: ReflectionEntry }) {
  const styles = useStyles();
  // A quote of blanks trims to an empty string and counts as absent. The `!!` below turns that
  // string into false, since React Native accepts text only inside a `Text`.
  const quote = reflection.quote?.trim();
  // Shown only within the block of the quote. An author without a quote doesn't appear.
  const author = reflection.quoteAuthor?.trim();
  return (
    <View style={styles.card}>
      {!!quote && (
        <View style={styles.quote}>
          <Text style={styles.text}>{`“${quote}”`}</Text>
          {!!author && <Text style={styles.source}>{author}</Text>}
        </View>
      )}
      <View style={styles.question}>
        <View style={styles.icon}>
          <QuoteIcon color={AMBER} />
        </View>
        <BalancedText style={styles.questionText}>{reflection.question}</BalancedText>
      </View>
      <Text style={styles.answer}>{reflection.answer}</Text>
    </View>
  );
}

/**
 * `foot` draws its line above itself and `quote` below itself, so each divider comes and goes with
 * its optional part.
 */
const useStyles = themed(({ palette }) => ({
  card: {
    padding: 17,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: palette.profileNoteBorder,
    backgroundColor: palette.profileNoteBg,
  },
  text: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 15, lineHeight: 22, color: palette.profileNoteText },
  foot: { marginTop: 13, paddingTop: 12, borderTopWidth: 1, borderTopColor: palette.profileNoteSrcBorder },
  source: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.profileNoteSrcText },
  quote: {
    gap: 6,
    marginBottom: 14,
    paddingBottom: 14,
    borderBottomWidth: 1,
    borderBottomColor: palette.profileNoteSrcBorder,
  },
  question: { flexDirection: 'row', gap: 9 },
  icon: { paddingTop: 2 },
  questionText: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 14,
    lineHeight: 20,
    color: palette.profileReflQ,
  },
  answer: {
    marginTop: 8,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 15.5,
    lineHeight: 22,
    color: palette.profileReflA,
  },
}));
