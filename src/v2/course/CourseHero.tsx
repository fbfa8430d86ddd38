/*
 * Builds the head of a course page in layers: picture, shade, the play button if there is
 * something to play, and the bar with the way back and `save`. The order matters, as later layers
 * lie on top: the bar's buttons get their presses before the play button does. Between them the
 * bar lets presses through.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Gradient } from '@/device/gradient/Gradient';
import { BackIcon, PlayIcon } from '@/theme/icons/LineIcons';
import { MentorPicture } from '@/v2/components/MentorPicture';

const HEIGHT = 340;
/**
 * Dark at both ends and clear from 0.36 to 0.6, which is about 82 of the 340 in height.
 */
const SHADE = {
  colors: ['rgba(5,10,17,0.6)', 'rgba(5,10,17,0)', 'rgba(5,10,17,0)', 'rgba(5,10,17,0.6)'],
  locations: [0, 0.36, 0.6, 1],
  angle: 180,
};

type Props = {
  picture?: string | null;
  initials?: string;
  /**
   * Says what the play button does, as it shows only an icon. Unused without `onPress`.
   */
  label?: string;
  /** Left out, there is nothing to play. */
  onPress?: () => void;
  onBack: () => void;
  save?: ReactNode;
};

/** The course's picture, which starts it. */
export function CourseHero({ picture, initials, label, onPress, onBack, save }: Props) {
  // Only the bar moves down by the inset, while the picture reaches up to the edge: an inset of 47
  // puts the bar at 61.
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.hero}>
      <MentorPicture
        first
        uri={picture}
        // If there is something to play, the play button stands where the initials would be.
        initials={onPress ? undefined : initials}
        initialsSize={88}
        style={StyleSheet.absoluteFill}
      />
      <Gradient {...SHADE} style={StyleSheet.absoluteFill} />
      {onPress && (
        <Pressable role="button" aria-label={label} onPress={onPress} style={styles.target}>
          {({ pressed }) => (
            <View style={[styles.badge, pressed && styles.pressed]}>
              <PlayIcon size={26} />
            </View>
          )}
        </Pressable>
      )}
      <View style={[styles.bar, { top: top + 14 }]}>
        <Pressable
          role="button"
          aria-label="Back"
          hitSlop={8}
          onPress={onBack}
          style={({ pressed }) => [styles.round, pressed && styles.pressed]}
        >
          <BackIcon size={22} color="#FFFFFF" />
        </Pressable>
        {save}
      </View>
    </View>
  );
}

/** A button over the picture. */
export const overPicture = {
  width: 42,
  height: 42,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 21,
  backgroundColor: 'rgba(6,14,24,0.5)',
} as const;

/**
 * `target` fills the whole hero, and `badge` is just its visible middle, so a press beside the
 * badge starts the course as well.
 */
const styles = StyleSheet.create({
  hero: { height: HEIGHT, backgroundColor: '#0E1D2D' },
  target: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  badge: {
    width: 66,
    height: 66,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 33,
    backgroundColor: 'rgba(31,162,240,0.92)',
  },
  pressed: { opacity: 0.75, transform: [{ scale: 0.95 }] },
  bar: {
    position: 'absolute',
    left: 16,
    right: 16,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  round: overPicture,
});
