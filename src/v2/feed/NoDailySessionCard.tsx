/*
 * Draws the card that stands in for today's session when there is none. Everything depends on
 * `catchUp`: with it, the card suggests a missed session and shows a button that plays it; without
 * it, the card only asks the member to come back. The card holds no state and finds no session
 * itself; the feed chooses one and supplies the press handler.
 */
import { Pressable, Text, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { CrownLogo } from '@/theme/CrownLogo';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Props = {
  /** The lesson that the member missed, if there is one. */
  catchUp?: { title?: string; onPress: () => void };
};

/** Leads the feed on a day without a session. */
export function NoDailySessionCard({ catchUp }: Props) {
  const styles = useStyles();
  // May be missing or empty although there is a session to catch up on. The button stays, and both
  // its text and its spoken label fall back to the general wording.
  const title = catchUp?.title;
  return (
    <View style={styles.card}>
      <CrownLogo size={40} color={COLORS_V2.blue} variant="brand" />
      <BalancedText role="heading" aria-level={2} style={styles.title}>
        {"No Today's Kelo Session"}
      </BalancedText>
      <BalancedText style={styles.line}>
        {catchUp ? 'Catch up on one you missed while you wait.' : 'Check back soon for today’s pick.'}
      </BalancedText>
      {catchUp && (
        <Pressable
          role="button"
          aria-label={title ? `Play ${title}` : 'Play a missed session'}
          onPress={catchUp.onPress}
          style={styles.button}
        >
          <Text numberOfLines={1} style={styles.buttonText}>
            {title ? `Play “${title}”` : 'Play a missed session'}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The minimum height follows the feed's other cards, and 540 takes over where the token is 0, so
 * the centred content still fills a card of its own. `maxWidth` on the button keeps a long title
 * inside the card, where its single line is cut off.
 */
const useStyles = themed(({ palette, tokens }) => ({
  card: {
    minHeight: tokens.feedCardHeight || 540,
    marginTop: 10,
    marginBottom: 22,
    marginHorizontal: tokens.cardMx,
    padding: 28,
    borderRadius: tokens.cardRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.pathsAllBtnBg,
  },
  title: {
    marginTop: 20,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 21,
    textAlign: 'center',
    color: palette.cardTitle,
  },
  line: {
    marginTop: 8,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15,
    lineHeight: 21,
    textAlign: 'center',
    color: palette.cardMembers,
  },
  button: {
    maxWidth: '100%',
    marginTop: 24,
    paddingVertical: 14,
    paddingHorizontal: 22,
    borderWidth: 1.5,
    borderRadius: 26,
    borderColor: COLORS_V2.blue,
  },
  buttonText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15, color: palette.profileAllText },
}));
