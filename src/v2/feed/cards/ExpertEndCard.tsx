/*
 * Covers its parent with a blurred, darkened panel that offers three ways on: opening the expert's
 * course, playing its first lesson, or watching again. Data comes from `expert` and the optional
 * `course`: the course's own title and play count win where they exist, and the expert's fields
 * fill in otherwise. The component keeps no state, so each press is simply handed to a callback of
 * the parent.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import type { PlayContext } from '@/api/contentGroup/types';
import type { ExpertVideo } from '@/api/homeFeed/types';
import type { Lesson } from '@/api/lessons/types';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { BlurView } from '@/device/blur/BlurView';
import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import { BalancedText } from '@/device/text/BalancedText';
import { PeopleIcon, PlayIcon } from '@/theme/icons/LineIcons';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import type { MentorCourse } from '@/v2/catalogue/mentorCourses';
import { formatCount } from '@/v2/lib/formatCount';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { firstLessonOf } from './expertRules';
import { CTA } from './looks';

/**
 * The most bullet points shown. A course with five shows its first three, one with two shows both.
 */
const POINTS = 3;

type Props = {
  expert: ExpertVideo;
  /**
   * May be left out, and the card still works: the title falls back to the expert's name, no
   * points are listed and the play button is disabled.
   */
  course?: MentorCourse;
  thumbnail?: string;
  onOpenCourse?: (expert: ExpertVideo) => void;
  /**
   * Gets the lesson together with the content group and the full lesson list it was picked from,
   * so the receiver doesn't have to look the course up again.
   */
  onPlayFirstLesson?: (lesson: Lesson, context: PlayContext) => void;
  onWatchAgain: () => void;
};

/** What an expert's short video leads to: the course. */
export function ExpertEndCard({
  expert,
  course,
  thumbnail,
  onOpenCourse,
  onPlayFirstLesson,
  onWatchAgain,
}: Props) {
  // The default covers an expert without a play count, so the learners line reads a number even
  // when there is no course either.
  const { name, imagePath, totalPlays = 0 } = expert;
  // Empty strings are dropped before the cut, so they don't use up a place: ['A', '', 'B', 'C',
  // 'D'] gives A, B and C. Without a course or without bullet points the list is empty and no rows
  // are drawn.
  const points = course?.contentGroup.bulletPoints?.filter(Boolean).slice(0, POINTS) ?? [];
  // Stays undefined without a course. A missing lesson also disables and dims the play button, so
  // this one value decides whether playing is on offer.
  const firstLesson = course && firstLessonOf(course.lessons);

  function playFirstLesson() {
    // The button is already disabled without a first lesson. The check also narrows both values
    // for TypeScript, which lets the context be built from `course` without further tests.
    if (course && firstLesson)
      onPlayFirstLesson?.(firstLesson, { contentGroup: course.contentGroup, lessons: course.lessons });
  }

  // Siblings are stacked in this order: blur, pressable veil, scroll view. The block with the
  // picture and texts takes no touches, so a press on the title falls through to the veil and
  // opens the course, while the two buttons keep their own presses. Moving the veil after the
  // scroll view would put it over both buttons.
  return (
    <View style={styles.end}>
      <BlurView intensity={30} tint="dark" style={StyleSheet.absoluteFill} />
      <Pressable
        role="button"
        aria-label={`Open ${name}'s course`}
        onPress={() => onOpenCourse?.(expert)}
        style={styles.veil}
      />
      <ScrollView
        nestedScrollEnabled
        alwaysBounceVertical={false}
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.content}
      >
        <View style={styles.untouched}>
          <Picture source={[parseImageUrlFromImagePath(imagePath), thumbnail]} style={styles.picture} />
          <Text style={styles.kicker}>{`${name.toUpperCase()}'S PATH`}</Text>
          <BalancedText role="heading" aria-level={2} numberOfLines={3} style={styles.title}>
            {course?.contentGroup.title || `${name}'s path`}
          </BalancedText>
          {points.map((point) => (
            <View key={point} style={styles.point}>
              <CheckIcon size={16} color={COLORS_V2.blue} />
              <Text style={styles.pointText}>{point}</Text>
            </View>
          ))}
          <View style={styles.learners}>
            <PeopleIcon size={16} color="rgba(255,255,255,0.7)" />
            <Text style={styles.learnersText}>
              <Text style={styles.bold}>{formatCount(course?.totalPlays ?? totalPlays)}</Text>
              {' learners'}
            </Text>
          </View>
        </View>
        <Pressable
          role="button"
          disabled={!firstLesson}
          onPress={playFirstLesson}
          style={[styles.play, !firstLesson && styles.dimmed]}
        >
          <Gradient {...CTA} style={styles.playFill}>
            <PlayIcon size={18} />
            <Text style={styles.playText}>Play first lesson</Text>
          </Gradient>
        </Pressable>
        <Pressable role="button" hitSlop={8} onPress={onWatchAgain} style={styles.again}>
          <Text style={styles.againText}>Watch again</Text>
        </Pressable>
      </ScrollView>
    </View>
  );
}

/**
 * Side of the picture. Half of it, 38, is the corner radius, which turns the square into a circle,
 * so width and height have to stay equal.
 */
const PICTURE = 76;

/**
 * Both the scroll view and its content need `box-none`: `flexGrow: 1` stretches the content over
 * the full height, and it would otherwise catch the presses meant for the veil. The same stretch
 * centers short content, while longer content grows past the height and scrolls. The play button
 * hides its overflow so that the gradient follows the rounded ends; its radius of 27 is half its
 * height of 54.
 */
const styles = StyleSheet.create({
  end: { position: 'absolute', inset: 0 },
  veil: { position: 'absolute', inset: 0, backgroundColor: 'rgba(6,14,24,0.66)' },
  // Presses between its buttons belong to the whole card behind it.
  scroll: { pointerEvents: 'box-none' },
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingVertical: 26,
    paddingHorizontal: 28,
    pointerEvents: 'box-none',
  },
  untouched: { pointerEvents: 'none' },
  picture: {
    alignSelf: 'center',
    width: PICTURE,
    height: PICTURE,
    borderWidth: 2,
    borderRadius: PICTURE / 2,
    borderColor: '#FFFFFF',
  },
  kicker: {
    marginTop: 16,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 12,
    letterSpacing: 1.2,
    textAlign: 'center',
    color: 'rgba(255,255,255,0.7)',
  },
  title: {
    marginTop: 8,
    marginBottom: 18,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 23,
    lineHeight: 28,
    textAlign: 'center',
    color: '#FFFFFF',
  },
  point: { flexDirection: 'row', gap: 10, marginBottom: 10 },
  pointText: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 14.5,
    lineHeight: 20,
    color: 'rgba(255,255,255,0.9)',
  },
  learners: {
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
  },
  learnersText: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13.5, color: 'rgba(255,255,255,0.7)' },
  bold: { fontFamily: FONT_FAMILY_V2.bold, color: '#FFFFFF' },
  play: { height: 54, marginTop: 22, borderRadius: 27, overflow: 'hidden' },
  dimmed: { opacity: 0.55 },
  playFill: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 9 },
  playText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 16.5, color: '#FFFFFF' },
  again: { alignSelf: 'center', marginTop: 16, padding: 4 },
  againText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14.5, color: 'rgba(255,255,255,0.86)' },
});
