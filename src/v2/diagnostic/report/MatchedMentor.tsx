/*
 * Presents one mentor as a card: a photo with name and course on top, then a sentence that ties
 * them to the member's strongest pillar, up to three points from the course and a start label. The
 * whole card is one button that calls onOpen. As soon as it is mounted it begins to fetch the
 * mentor's course, ahead of a press.
 */
import { use, useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { prefetchMentorCourse } from '@/v2/catalogue/mentorCourses';
import type { Mentor } from '@/v2/catalogue/mentorDirectory';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { PlayPill } from './PlayPill';
import { useReportStyles } from './reportStyles';

type Props = { mentor: Mentor; /** The strongest pillar. */ pillar: string; onOpen: () => void };

/** The mentor who suits the member's strength. The whole card leads to their course. */
export function MatchedMentor({ mentor, pillar, onOpen }: Props) {
  const styles = useStyles();
  const { card, lead, bold } = useReportStyles();
  const { palette } = useV2Theme();
  const { fetchAndUpdateSignedUrls } = use(SignedUrlContext);
  const { authorId, name, courseTitle, imageUrl, courseBulletPoints } = mentor;
  // Takes what stands before the first space; a name of one word stays whole.
  const [firstName] = name.split(' ');

  // Runs again if the mentor or the signing function changes. The arrow has no braces, so whatever
  // the prefetch returns goes to React as the effect's cleanup, and it must remain a function or
  // nothing.
  useEffect(
    () => prefetchMentorCourse(authorId, fetchAndUpdateSignedUrls),
    [authorId, fetchAndUpdateSignedUrls],
  );

  // Order matters in the photo: the gradient lies over the picture, and the texts come after both
  // so that they stay readable on top. Without any points the sentence ends at "pillar." and no
  // list follows; of five points the first three are shown. The start label gets no handler of its
  // own here, only a text and a height.
  return (
    <Pressable
      role="button"
      onPress={onOpen}
      style={({ pressed }) => [card, styles.card, pressed && styles.pressed]}
    >
      <View style={styles.photo}>
        <Picture source={imageUrl} style={StyleSheet.absoluteFill} />
        <Gradient
          colors={['transparent', palette.rpMentorScrim]}
          angle={180}
          style={StyleSheet.absoluteFill}
        />
        <Text style={styles.badge}>MATCHED MENTOR</Text>
        <View>
          <Text style={styles.name}>{name}</Text>
          <Text numberOfLines={1} style={styles.course}>
            {courseTitle}
          </Text>
        </View>
      </View>
      <View style={styles.body}>
        <Text style={lead}>
          {`We handpicked ${firstName} for your `}
          <Text style={bold}>{pillar}</Text>
          {` pillar.${courseBulletPoints.length ? " Here's what you'll learn:" : ''}`}
        </Text>
        {courseBulletPoints.slice(0, 3).map((point, index) => (
          <View key={index} style={styles.point}>
            <CheckIcon size={16} color={palette.rpUp} />
            <Text style={[lead, styles.pointText]}>{point}</Text>
          </View>
        ))}
        <View style={styles.start}>
          <PlayPill label={`Start with ${firstName}`} height={56} />
        </View>
      </View>
    </Pressable>
  );
}

/**
 * Picture and gradient are absolute, so the photo's space-between sees just the badge and the
 * names and puts them at the top and the bottom. The photo's dark background shows until the
 * picture covers it. The points' text takes the remaining width, so long lines wrap beside the
 * check mark and not under it.
 */
const useStyles = themed(({ palette, tokens }) => ({
  card: { marginTop: 34 },
  pressed: { opacity: 0.92 },
  photo: { height: 228, justifyContent: 'space-between', padding: 16, backgroundColor: '#13273A' },
  badge: {
    alignSelf: 'flex-start',
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpMicro,
    letterSpacing: 0.8,
    color: palette.rpMentorBadgeText,
    backgroundColor: palette.rpMentorBadgeBg,
  },
  name: { fontFamily: FONT_FAMILY_V2.bold, fontSize: tokens.rpLead + 5, color: palette.rpMentorName },
  course: {
    marginTop: 2,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: tokens.rpSmall,
    color: palette.rpMentorCourse,
  },
  body: { padding: 18 },
  point: { flexDirection: 'row', gap: 10, marginTop: 10 },
  pointText: { flex: 1 },
  start: { marginTop: 20 },
}));
