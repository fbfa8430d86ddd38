/*
 * Draws one mentor as a round portrait with a play disc over it and the name below. The whole tile
 * is a single button that hands its own mentor back through `onPress`, so a list can share one
 * handler between its tiles.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { MentorCardModel } from '@/contexts/ShellContext';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { initialsFor, mentorPicture } from '@/v2/catalogue/mentorLookups';
import { MentorPicture } from '@/v2/components/MentorPicture';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

const SIZE = 96;

type Props = { mentor: MentorCardModel; onPress: (mentor: MentorCardModel) => void };

/**
 * The memo skips a render only while `mentor` and `onPress` are the same references, so a handler
 * made anew on each render would defeat it.
 */
export const MentorHit = memo(function MentorHit({ mentor, onPress }: Props) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      onPress={() => onPress(mentor)}
      style={({ pressed }) => [styles.hit, pressed && styles.pressed]}
    >
      <View style={styles.portrait}>
        <MentorPicture
          uri={mentorPicture(mentor)}
          initials={initialsFor(mentor.name)}
          initialsSize={30}
          style={styles.picture}
        />
        <View style={styles.disc}>
          <PlayIcon size={13} />
        </View>
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {mentor.name}
      </Text>
    </Pressable>
  );
});

/**
 * The disc is absolute but has no offsets: the centring of `portrait` is what puts it in the
 * middle of the picture.
 */
const useStyles = themed(({ palette }) => ({
  hit: { width: SIZE, alignItems: 'center' },
  pressed: { opacity: 0.75 },
  portrait: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  disc: {
    position: 'absolute',
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: 'rgba(6,14,24,0.55)',
  },
  name: { marginTop: 9, fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.srSrowT },
}));
