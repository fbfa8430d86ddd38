/*
 * Draws a lesson as a card: kicker, reason, picture, title and duration, with a bookmark in the
 * corner. The parent owns `saved`; the card merely reflects it, by swapping the icon and its
 * colour and by a short pop when it turns true. Sizes are worked out once, when the module loads,
 * from the screen's height.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';

import { Gradient } from '@/device/gradient/Gradient';
import { Picture } from '@/device/pictures/Picture';
import { BalancedText } from '@/device/text/BalancedText';
import { IS_SHORT_SCREEN } from '@/onboarding/kit/OnboardingKit';
import { COLORS } from '@/theme/colors';
import { BookmarkFilledIcon, BookmarkIcon } from '@/theme/icons/LineIcons';
import { SCREEN_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';
import type { InterestLesson } from './interestLessons';

/** On the smallest phones it gives way to the words. */
const SHORT_PICTURE = Math.min(112, SCREEN_HEIGHT - 530);
/**
 * A tall screen, above 880, gets 158 and other screens that aren't short get 136. On a short one
 * the size is the height less 530, up to 112: a height of 600 would give 70, and from 642 on it
 * stays at 112.
 */
const PICTURE = IS_SHORT_SCREEN ? SHORT_PICTURE : SCREEN_HEIGHT > 880 ? 158 : 136;
const GOLD = '#E0A85A';
const GREY = '#8ea4b8';

/** One lesson, and whether it is on the member's list. */
export function LessonCard({ lesson, saved }: { lesson: InterestLesson; saved: boolean }) {
  const scale = useSharedValue(1);
  // Runs when `saved` changes, and at mount too, so a card that starts out saved also pops. The
  // icon grows to 1.3 in 140 ms and then springs back to 1. Taking a lesson off the list plays
  // nothing.
  useEffect(() => {
    if (saved) scale.set(withSequence(withTiming(1.3, { duration: 140 }), withSpring(1)));
  }, [saved, scale]);
  // The style follows the shared value by itself, so the frames of the pop need no React render.
  const pop = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  // The capital letter matters: JSX takes a lower-case name for a built-in element, not for a
  // variable that holds a component.
  const Bookmark = saved ? BookmarkFilledIcon : BookmarkIcon;
  return (
    <Gradient colors={['#17405e', '#0f2234']} angle={180} style={styles.card}>
      <View style={styles.top}>
        <Text style={styles.kicker}>{lesson.kicker ?? lesson.category}</Text>
        <Animated.View
          style={[styles.bookmark, pop]}
          accessible={saved}
          role="img"
          aria-label={saved ? 'On your list' : undefined}
        >
          <Bookmark size={23.4} color={saved ? GOLD : 'rgba(238,244,251,0.42)'} />
        </Animated.View>
      </View>
      <BalancedText numberOfLines={3} style={styles.reason}>
        {lesson.reason}
      </BalancedText>
      <Picture first source={lesson.picture} style={styles.picture} />
      <BalancedText style={styles.title}>{lesson.title}</BalancedText>
      <View style={styles.meta}>
        <Svg width={14} height={14} viewBox="0 0 14 14" fill="none" stroke={GREY} strokeWidth={1.4}>
          <Circle cx={7} cy={7} r={5.8} />
          <Path d="M7 3.8V7l2.2 1.4" strokeLinecap="round" strokeLinejoin="round" />
        </Svg>
        <Text style={styles.duration}>{lesson.duration}</Text>
      </View>
    </Gradient>
  );
}

/**
 * The bookmark is placed absolutely so that it takes no room in the row and the kicker stays
 * centred. The picture's corners grow with its size, 8 for every 120: a picture of 136 gets a
 * radius of about 9.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    alignItems: 'center',
    gap: IS_SHORT_SCREEN ? 14 : 20,
    padding: 24,
    borderRadius: 28,
    overflow: 'hidden',
  },
  top: { width: '100%', justifyContent: 'center' },
  kicker: {
    ...font.smallBold,
    letterSpacing: 2,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: GOLD,
  },
  bookmark: { position: 'absolute', right: 0 },
  reason: {
    ...font.paragraphMedium,
    fontSize: IS_SHORT_SCREEN ? 17 : 18,
    lineHeight: IS_SHORT_SCREEN ? 24 : 26,
    textAlign: 'center',
    color: '#EEF4FB',
  },
  picture: { width: PICTURE, height: PICTURE, borderRadius: (PICTURE * 8) / 120, overflow: 'hidden' },
  title: { ...font.h4Bold, fontSize: 18, lineHeight: 24, textAlign: 'center', color: COLORS.white },
  meta: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  duration: { ...font.paragraph, color: GREY },
});
