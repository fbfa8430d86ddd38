/*
 * Lists the questions that courseQA gives for a mentor's name, each with its asker and time. Below
 * a question stands either the mentor's answer or a count of those who also want to know,
 * depending on which the entry carries. The component keeps no state, so what it shows follows
 * from the name and the theme.
 */
import { Pressable, Text, View } from 'react-native';

import { courseQA, initialsFor } from '@/v2/catalogue/mentorLookups';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** The discussion of a sample course. */
export function SeedQuestions({ mentorName }: { mentorName: string }) {
  const styles = useStyles();
  // An entry is told apart by having the key "answer" at all, which also lets TypeScript know
  // which fields it may read. An entry with an empty answer would still count as answered. The
  // asker's name is the key of the row, so one person can't appear twice in a list. The badge
  // takes the part of the mentor's name before the first space: "First Last" becomes "FIRST
  // ANSWERED", and a name of one word is used whole.
  return (
    <View>
      {courseQA(mentorName).map((entry, place) => (
        <View key={entry.who} style={[styles.entry, place > 0 && styles.divided]}>
          <View style={styles.head}>
            <View style={styles.avatar}>
              <Text style={styles.initials}>{initialsFor(entry.who)}</Text>
            </View>
            <Text style={styles.who}>{entry.who}</Text>
            <Text style={styles.time}>{entry.time}</Text>
          </View>
          <Text style={styles.question}>{entry.question}</Text>
          {'answer' in entry ? (
            <View style={styles.answer}>
              <Text style={styles.badge}>{`${mentorName.split(' ')[0].toUpperCase()} ANSWERED`}</Text>
              <Text style={styles.answerText}>{entry.answer}</Text>
            </View>
          ) : (
            <Text style={styles.open}>
              {`${entry.wantToKnow} people want to know · `}
              <Text style={styles.openBold}>Be the first to answer</Text>
            </Text>
          )}
        </View>
      ))}
      <Pressable role="button" style={({ pressed }) => [styles.ask, pressed && styles.pressed]}>
        <Text style={styles.askText}>Ask a question</Text>
      </Pressable>
    </View>
  );
}

/**
 * The divider is a top border given to the rows after the first, so none stands above the first or
 * below the last. The radii are half the heights, 13 of 26 and 24 of 48, which makes the avatar a
 * circle and the button a pill; change them together. The bold part of an open question sets no
 * size, as nested text takes it from the text around it.
 */
const useStyles = themed(({ palette }) => ({
  entry: { gap: 10, paddingVertical: 18 },
  divided: { borderTopWidth: 1, borderTopColor: palette.coQaItemBorder },
  head: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  avatar: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: palette.coQaAvBg,
  },
  initials: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 10, color: palette.coQaAvText },
  who: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 13.5, color: palette.coQaWho },
  time: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 12.5, color: palette.coQaTime },
  question: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 15, lineHeight: 21, color: palette.coQaQuestion },
  answer: {
    gap: 7,
    padding: 14,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.coQaABorder,
    backgroundColor: palette.coQaABg,
  },
  badge: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 10.5, letterSpacing: 0.8, color: palette.coQaABadge },
  answerText: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 14, lineHeight: 20, color: palette.coQaAText },
  open: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13.5, color: palette.coQaOpen },
  openBold: { fontFamily: FONT_FAMILY_V2.bold, color: palette.coQaOpenBold },
  ask: {
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 8,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: palette.coAskBorder,
    backgroundColor: palette.coAskBg,
  },
  pressed: { opacity: 0.7 },
  askText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15, color: palette.coAskText },
}));
