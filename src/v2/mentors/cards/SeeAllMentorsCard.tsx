/*
 * Draws a wide button that leads to the full list of mentors. A few overlapping portraits stand on
 * the left, followed by a bubble with the number of those not shown, two lines of text and an
 * arrow. The whole card is one press target, and its colours come from the theme's palette.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { MentorCardModel } from '@/contexts/ShellContext';
import { Gradient } from '@/device/gradient/Gradient';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { initialsFor, mentorPicture } from '@/v2/catalogue/mentorLookups';
import { MentorPicture } from '@/v2/components/MentorPicture';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/**
 * Both the portraits and the number in the bubble go by this, so together they add up to the whole
 * list.
 */
const SHOWN = 3;

type Props = { mentors: readonly MentorCardModel[]; onPress: () => void };

/** The way to every mentor. */
export const SeeAllMentorsCard = memo(function SeeAllMentorsCard({ mentors, onPress }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // Ten mentors give "+7". With three or fewer this is 0 or negative, and the bubble is left out.
  const more = mentors.length - SHOWN;
  // The gradient comes first, so it lies behind the rest. The button has no label of its own, so
  // its name for screen readers comes from the texts inside. A portrait's key is the authorId or
  // else the name, which must therefore differ among the mentors shown.
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Gradient colors={palette.seeAllBtnBg} angle={180} style={styles.ground} />
      <View style={styles.avatars}>
        {mentors.slice(0, SHOWN).map((mentor, place) => (
          <MentorPicture
            key={mentor.authorId ?? mentor.name}
            uri={mentorPicture(mentor)}
            initials={initialsFor(mentor.name)}
            style={[styles.avatar, place > 0 && styles.overlapping]}
          />
        ))}
        {more > 0 && (
          <View style={[styles.avatar, styles.overlapping, styles.more]}>
            <Text style={styles.moreText}>{`+${more}`}</Text>
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>See all mentors</Text>
        <Text style={styles.line}>{`Explore all ${mentors.length} experts`}</Text>
      </View>
      <NavChevronIcon dir={1} size={20} color={palette.seeAllBtnText} />
    </Pressable>
  );
});

/**
 * The ground is placed absolutely, which takes it out of the row, and the card's overflow clips it
 * to the round corners. Each overlapping circle moves 13 to the left, so three portraits and the
 * bubble take 40 + 3 × 27 = 121. The border in its own colour keeps neighbours apart where they
 * overlap. The texts take up the remaining width and so push the arrow to the right edge.
 */
const useStyles = themed(({ palette }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: 20,
    paddingVertical: 16,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 18,
    overflow: 'hidden',
    borderColor: palette.seeAllBtnBorder,
  },
  pressed: { opacity: 0.75 },
  ground: { position: 'absolute', inset: 0 },
  avatars: { flexDirection: 'row' },
  avatar: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 20,
    borderColor: palette.seeAllAvatarBorder,
  },
  overlapping: { marginLeft: -13 },
  more: { backgroundColor: palette.seeAllMoreBg },
  moreText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12.5, color: palette.seeAllMoreText },
  texts: { flex: 1, gap: 3 },
  title: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 15.5, color: palette.seeAllBtnText },
  line: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13, color: palette.seeAllSub },
}));
