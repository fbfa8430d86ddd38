import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import type { DrawerMode } from '@/contexts/ShellContext';
import { Inert } from '@/device/inert/Inert';
import { asChosen } from '@/utils/asChosen';
import { themed } from '@/v2/theme/themed';
import { drawerColors } from './drawerColors';
import { SLIDES, type useModeTrack } from './useModeTrack';

const labels = { growth: 'Show your growth', streak: 'Show your streak' };

type Props = {
  mode: DrawerMode;
  width: number;
  track: ReturnType<typeof useModeTrack>;
  onChangeMode: (mode: DrawerMode) => void;
  growth: ReactNode;
  streak: ReactNode;
};

/** On phones one panel is seen at a time. */
export function DrawerSlides({ mode, width, track, onChangeMode, ...panels }: Props) {
  const styles = useStyles();
  const shown = mode === 'streak' ? 'streak' : 'growth';
  return (
    <>
      <View style={[styles.window, { width }]}>
        <GestureDetector gesture={track.swipe} touchAction="none">
          <Animated.View style={[styles.track, { width: SLIDES.length * width }, track.track]}>
            {SLIDES.map((slide) => (
              <Inert key={slide} when={slide !== shown} style={[styles.slide, { width }]}>
                {panels[slide]}
              </Inert>
            ))}
          </Animated.View>
        </GestureDetector>
      </View>
      <View style={styles.dots}>
        {SLIDES.map((slide) => (
          <Pressable
            key={slide}
            role="button"
            aria-label={labels[slide]}
            {...asChosen(slide === shown)}
            onPress={() => onChangeMode(slide)}
            style={[styles.reach, slide === 'growth' ? styles.first : styles.last]}
          >
            <View style={[styles.dot, slide === shown && styles.current]} />
          </Pressable>
        ))}
      </View>
    </>
  );
}

const useStyles = themed(({ scheme }) => ({
  window: { overflow: 'hidden' },
  track: { flexDirection: 'row' },
  slide: { paddingHorizontal: 24 },
  dots: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', marginTop: 16 },
  // Touch areas as large as a finger, which meet in the middle between the two dots.
  reach: { marginVertical: -19, paddingVertical: 19 },
  first: { paddingLeft: 36, paddingRight: 3.5 },
  last: { paddingLeft: 3.5, paddingRight: 36 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: drawerColors(scheme).dot },
  current: { width: 16, backgroundColor: '#1FA2F0' },
}));
