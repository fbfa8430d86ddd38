/*
 * Draws one mentor as a wide card: the picture with a play badge on the left, and course title,
 * name, learners and an optional credential on the right. The whole card is one button, so a press
 * on the badge does the same as a press on the text: it calls onPress with the full mentor model.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { MentorCardModel } from '@/contexts/ShellContext';
import { BalancedText } from '@/device/text/BalancedText';
import { AwardIcon, PeopleIcon, PlayIcon } from '@/theme/icons/LineIcons';
import { initialsFor, mentorPicture, mentorTitle } from '@/v2/catalogue/mentorLookups';
import { MentorPicture } from '@/v2/components/MentorPicture';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

type Props = { mentor: MentorCardModel; onPress: (mentor: MentorCardModel) => void };

/**
 * memo skips a render when `mentor` and `onPress` are both the same references as before, so a
 * caller gains from it only by keeping them stable.
 */
export const MentorDirectoryCard = memo(function MentorDirectoryCard({ mentor, onPress }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The credential line is left out when there is no caption. The !! makes a plain boolean of the
  // caption, because React Native accepts no bare string directly inside a View.
  return (
    <Pressable
      role="button"
      onPress={() => onPress(mentor)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View>
        <MentorPicture
          uri={mentorPicture(mentor)}
          initials={initialsFor(mentor.name)}
          initialsSize={32}
          style={styles.picture}
        />
        <View style={styles.badge}>
          <PlayIcon size={18} />
        </View>
      </View>
      <View style={styles.texts}>
        <BalancedText numberOfLines={2} style={styles.course}>
          {mentorTitle(mentor)}
        </BalancedText>
        <Text numberOfLines={1} style={styles.name}>
          {mentor.name}
        </Text>
        <View style={styles.line}>
          <PeopleIcon size={13} color={palette.allMentorsName} />
          <Text numberOfLines={1} style={styles.learners}>
            <Text style={styles.bold}>{mentor.views}</Text>
            {' learners'}
          </Text>
        </View>
        {!!mentor.caption && (
          <View style={styles.line}>
            <AwardIcon size={13} color={palette.allMentorsCred} />
            <Text numberOfLines={2} style={styles.credential}>
              {mentor.caption}
            </Text>
          </View>
        )}
      </View>
    </Pressable>
  );
});

/**
 * The badge sits in the middle of the picture: (104 - 38) / 2 = 33 from the top and the left, and
 * its radius of 19 is half of 38, which makes it a circle. If the picture's size changes, these
 * offsets must follow. `texts` takes the width that the picture, gap and padding leave, so long
 * titles wrap or are cut instead of running out of the card.
 */
const useStyles = themed(({ palette }) => ({
  card: {
    flexDirection: 'row',
    gap: 14,
    padding: 12,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: palette.allMentorsCardBorder,
    backgroundColor: palette.allMentorsCardBg,
  },
  pressed: { opacity: 0.75 },
  picture: { width: 104, height: 104, borderRadius: 16 },
  badge: {
    position: 'absolute',
    top: 33,
    left: 33,
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 19,
    borderColor: 'rgba(255,255,255,0.55)',
    backgroundColor: 'rgba(6,14,24,0.5)',
  },
  texts: { flex: 1, justifyContent: 'center', gap: 4 },
  course: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 16,
    lineHeight: 20,
    color: palette.allMentorsCourse,
  },
  name: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13.5, color: palette.allMentorsName },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 6, marginTop: 1 },
  learners: { flex: 1, fontFamily: FONT_FAMILY_V2.regular, fontSize: 12.5, color: palette.allMentorsName },
  bold: { fontFamily: FONT_FAMILY_V2.bold, color: palette.allMentorsCourse },
  credential: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 12.5,
    lineHeight: 17,
    color: palette.allMentorsCred,
  },
}));
