/*
 * Lays a mentor's texts and buttons over the portrait, with a shade between them that keeps white
 * text readable. One press area covers the whole card and opens the course, while saving and
 * playing have buttons of their own above it. Other cards wrap this one and hand in what belongs
 * in the corner. The mentor's courseId decides which of the buttons appear.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { MentorCardModel } from '@/contexts/ShellContext';
import { Gradient } from '@/device/gradient/Gradient';
import { BalancedText } from '@/device/text/BalancedText';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { initialsFor, mentorPicture, mentorPromise, mentorTitle } from '@/v2/catalogue/mentorLookups';
import { MentorPicture } from '@/v2/components/MentorPicture';
import { SaveCourseButton } from '@/v2/components/SaveCourseButton';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { RING_INSIDE } from '@/v2/theme/focusRing';
import { useMentorCardSizeV2 } from '@/v2/theme/useV2Theme';
import { SparkIcon } from './SparkIcon';

/** The handlers get the mentor. So all cards of a rail share one handler, and aren't redrawn. */
export type MentorCardProps = {
  /**
   * The card passes this same object back to both handlers, so they need no closure per card.
   */
  mentor: MentorCardModel;
  onPress: (mentor: MentorCardModel) => void;
  /** Without it, "Play" opens the course as well. */
  onPressPlay?: (mentor: MentorCardModel) => void;
  /** The member has begun the course. */
  resume?: boolean;
  /**
   * It has an effect just together with resume; 0 or nothing leaves the lesson out of the button's
   * text.
   */
  resumeLesson?: number;
};

/**
 * Colours and locations pair up by index, so both lists need the same length. The shade stays
 * clear up to 0.42, reaches 0.72 opacity at 0.74 and ends nearly black.
 */
const SHADE = {
  colors: ['rgba(5,10,17,0)', 'rgba(5,10,17,0.72)', 'rgba(5,10,17,0.94)'],
  locations: [0.42, 0.74, 1],
  angle: 180,
};

/**
 * A mentor with an authorId is judged by totalPlays, where a missing number counts as 0; others
 * need a views value that isn't empty. Either way the card then prints views, so totalPlays merely
 * decides whether the text appears.
 */
const hasLearners = ({ authorId, totalPlays = 0, views }: MentorCardModel) =>
  authorId ? totalPlays > 0 : !!views;

/** A mentor's course over the mentor's portrait, as tall as a poster. */
export function MentorCard({
  mentor,
  onPress,
  onPressPlay = onPress,
  resume,
  resumeLesson,
  corner,
}: MentorCardProps & { corner?: ReactNode }) {
  const { width, height, radius } = useMentorCardSizeV2();
  // The title can be the same as the mentor's name. Then the "with" line is dropped and the label
  // doesn't say the name twice.
  const title = mentorTitle(mentor);
  // With resume and lesson 4 this reads "Resume · Lesson 4", with resume alone "Resume", and
  // otherwise "Play".
  const playLabel = resume ? `Resume${resumeLesson ? ` · Lesson ${resumeLesson}` : ''}` : 'Play';
  // The order of the siblings matters. The press area lies over the picture and the shade but
  // under the save button and the body, so those two buttons get their own presses. As they are
  // siblings of the press area and not inside it, a press on "Play" doesn't also call onPress. A
  // courseId of null replaces "Play" with a note, while an undefined one keeps "Play" and merely
  // hides the save button.
  return (
    <View style={[styles.card, { width, height, borderRadius: radius }]}>
      <MentorPicture
        uri={mentorPicture(mentor)}
        initials={initialsFor(mentor.name)}
        initialsSize={76}
        style={StyleSheet.absoluteFill}
      />
      <Gradient {...SHADE} style={StyleSheet.absoluteFill} />
      <Pressable
        role="button"
        aria-label={title === mentor.name ? title : `${title}, with ${mentor.name}`}
        onPress={() => onPress(mentor)}
        style={({ pressed }) => [styles.target, { borderRadius: radius }, pressed && styles.pressed]}
      />
      <View style={styles.corner}>{corner}</View>
      {!!mentor.courseId && (
        <View style={styles.savePlace}>
          <SaveCourseButton
            courseId={mentor.courseId}
            title={title}
            iconSize={23.4}
            color="#C6D2DE"
            style={styles.save}
          />
        </View>
      )}
      <View style={styles.body}>
        <BalancedText numberOfLines={2} style={styles.title}>
          {title}
        </BalancedText>
        {title !== mentor.name && (
          <Text numberOfLines={1} style={styles.byLine}>
            {`with ${mentor.name}${hasLearners(mentor) ? ` · ${mentor.views} learners` : ''}`}
          </Text>
        )}
        <View style={styles.promise}>
          <View style={styles.spark}>
            <SparkIcon size={12} />
          </View>
          <Text numberOfLines={2} style={styles.promiseText}>
            {mentorPromise(mentor)}
          </Text>
        </View>
        {mentor.courseId === null ? (
          <Text style={styles.none}>No lessons yet</Text>
        ) : (
          <Pressable
            role="button"
            aria-label={`${playLabel}: ${title}`}
            onPress={() => onPressPlay(mentor)}
            style={({ pressed }) => [styles.play, pressed && styles.playPressed]}
          >
            <PlayIcon size={13} />
            <Text style={styles.playText}>{playLabel}</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

/**
 * The body covers much of the press area, so it is box-none and its texts are none: presses on
 * them fall through to the card, and "Play" still reacts. Without that, the lower part of the card
 * would not open the course. The note for a missing course has the same height and top margin as
 * the button, so the texts above stand equally high on both kinds of card. RING_INSIDE is spread
 * first, so the position and inset given here win.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', backgroundColor: '#0E1D2D' },
  target: { ...RING_INSIDE, position: 'absolute', inset: 0 },
  pressed: { backgroundColor: 'rgba(5,10,17,0.2)' },
  corner: { position: 'absolute', top: 14, left: 16, pointerEvents: 'none' },
  savePlace: { position: 'absolute', top: 14, right: 14 },
  save: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: 'rgba(6,14,24,0.55)',
  },
  body: {
    position: 'absolute',
    left: 14,
    right: 14,
    bottom: 14,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  title: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 22,
    lineHeight: 26,
    textAlign: 'center',
    color: '#FFFFFF',
    pointerEvents: 'none',
  },
  byLine: {
    marginTop: 6,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 13.5,
    color: 'rgba(255,255,255,0.82)',
    pointerEvents: 'none',
  },
  promise: { flexDirection: 'row', gap: 6, marginTop: 10, paddingHorizontal: 6, pointerEvents: 'none' },
  spark: { paddingTop: 3 },
  promiseText: {
    flexShrink: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 13,
    lineHeight: 18,
    color: 'rgba(255,255,255,0.78)',
  },
  play: {
    height: 40,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginTop: 14,
    borderRadius: 20,
    backgroundColor: COLORS_V2.blue,
  },
  playPressed: { opacity: 0.85, transform: [{ scale: 0.985 }] },
  playText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15, color: '#FFFFFF' },
  none: {
    height: 40,
    marginTop: 14,
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 14,
    lineHeight: 40,
    color: 'rgba(255,255,255,0.7)',
    pointerEvents: 'none',
  },
});
