/*
 * Draws one answered reflection from its props alone: the quote, if there is one, over a dividing
 * line, then the question beside an icon and the answer below. The frame comes from the shared
 * card styles.
 */
import { Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { QuoteIcon } from '@/theme/icons/ProfileIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import type { ActivityReflection } from './activityDay';
import { useCardStyles } from './cardStyles';

/** A question with the member's answer, under the quote that it came from. */
export function AnsweredReflectionCard({ question, answer, quote, quoteAuthor }: ActivityReflection) {
  const styles = useStyles();
  const card = useCardStyles();
  const { palette } = useV2Theme();
  // An author of spaces only counts as none. The name stands inside the quote's block, so without
  // a quote it is not shown either.
  const author = quoteAuthor?.trim();
  // A quote of spaces trims to an empty string, and `!!` makes that false: React Native does not
  // accept a bare string outside a `Text`.
  return (
    <View style={card.card}>
      {!!quote?.trim() && (
        <View style={styles.quoted}>
          <Text style={styles.quote}>{`“${quote.trim()}”`}</Text>
          {!!author && <Text style={styles.author}>{author}</Text>}
        </View>
      )}
      <View style={styles.asked}>
        <View style={styles.icon}>
          <QuoteIcon size={14} color={palette.acReflAccent} />
        </View>
        <BalancedText style={styles.question}>{question}</BalancedText>
      </View>
      <Text style={styles.answer}>{answer}</Text>
    </View>
  );
}

/**
 * The icon's box is as high as one line of the question, 20, which centres the icon on the first
 * line when the question wraps. Change both together.
 */
const useStyles = themed(({ palette }) => ({
  quoted: { marginBottom: 14, paddingBottom: 14, borderBottomWidth: 1, borderColor: palette.acReflBorder },
  quote: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 14.5, lineHeight: 21, color: palette.acReflQ },
  author: { marginTop: 6, fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12.5, color: palette.acReflTime },
  asked: { flexDirection: 'row', gap: 9 },
  icon: { height: 20, justifyContent: 'center' },
  question: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 14,
    lineHeight: 20,
    color: palette.acReflQ,
  },
  answer: {
    marginTop: 8,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15.5,
    lineHeight: 23,
    color: palette.acReflA,
  },
}));
