/*
 * Draws one note of the member as a card: its text in quotes, when it was last changed, and a
 * bottom row that names the lesson it was written on. Pressing that row calls onPlay. Nothing is
 * loaded or kept here, as the note, the lesson number and the action come from the parent.
 */
import { Pressable, Text, View } from 'react-native';

import type { Note } from '@/api/notes/types';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** "Mar 18, 2027 · 9:05 AM", as the device writes it. */
function writtenAt(date: Date) {
  // An invalid date has NaN as its time and would be written as "Invalid Date". The empty string
  // leaves the card's right corner blank instead.
  if (Number.isNaN(date.getTime())) return '';
  const day = date.toLocaleDateString(undefined, { month: 'short', day: 'numeric', year: 'numeric' });
  const time = date.toLocaleTimeString(undefined, { hour: 'numeric', minute: '2-digit' });
  return `${day} · ${time}`;
}

type Props = {
  note: Note;
  /**
   * Counted from 1. With the title "Budgeting" and the number 3 the bottom row reads "Budgeting ·
   * Lesson 3"; without a number it shows the title alone.
   */
  lessonNumber?: number;
  /** Left out where the note's lesson is not part of the course. */
  onPlay?: () => void;
};

/**
 * Without onPlay the bottom row is still drawn and names its source, but it is disabled and takes
 * no press.
 */
export function CourseNoteCard({ note, lessonNumber, onPlay }: Props) {
  const styles = useStyles();
  // A missing title becomes an empty string, so that the templates below do not print "undefined"
  // or "null".
  const source = note.linkedContentTitle ?? '';
  return (
    <View style={styles.card}>
      <View style={styles.stripe} />
      <View style={styles.head}>
        <Text style={styles.kicker}>NOTE</Text>
        <Text style={styles.date}>{writtenAt(note.updatedAtDate)}</Text>
      </View>
      <Text style={styles.text}>{`“${note.text}”`}</Text>
      <Pressable
        role="button"
        aria-label={`Play ${source}`}
        disabled={!onPlay}
        onPress={onPlay}
        style={({ pressed }) => [styles.source, pressed && styles.pressed]}
      >
        <View style={styles.badge}>
          <PlayIcon size={11} />
        </View>
        <Text numberOfLines={1} style={styles.sourceText}>
          {lessonNumber ? `${source} · Lesson ${lessonNumber}` : source}
        </Text>
      </Pressable>
    </View>
  );
}

/**
 * The left padding is 20 rather than 17 because the stripe covers the first 3 points, and the
 * card's hidden overflow cuts the stripe to the rounded corners.
 */
const useStyles = themed(({ palette }) => ({
  card: {
    padding: 17,
    paddingLeft: 20,
    borderWidth: 1,
    borderRadius: 18,
    overflow: 'hidden',
    borderColor: palette.acNoteBorder,
    backgroundColor: palette.acNoteBg,
  },
  stripe: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    width: 3,
    backgroundColor: palette.acNoteAccent,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  kicker: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 11, letterSpacing: 1.1, color: palette.acNoteAccent },
  date: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 12, color: palette.courseLsMeta },
  text: {
    marginTop: 10,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15,
    lineHeight: 22,
    color: palette.acNoteText,
  },
  source: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 14,
    paddingTop: 13,
    borderTopWidth: 1,
    borderTopColor: palette.acNoteSrcBorder,
  },
  pressed: { opacity: 0.6 },
  badge: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: '#1FA2F0',
  },
  sourceText: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 13.5,
    color: palette.acNoteSrcText,
  },
}));
