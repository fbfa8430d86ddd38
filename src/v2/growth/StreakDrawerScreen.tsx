/*
 * Lays a drawer and a dimming scrim over the area below the header, and fills the drawer according
 * to mode and screen size. Open state and mode belong to the parent: presses and gestures call
 * onClose or onChangeMode, and the new props come back down. useDrawerMotion supplies the animated
 * styles and the closing gesture, and is told the measured height, while useModeTrack links the
 * mode to the slides and the flame. The tree stays mounted when closed and is made inert instead.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Inert } from '@/device/inert/Inert';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { drawerColors } from './drawer/drawerColors';
import { DrawerSlides } from './drawer/DrawerSlides';
import { GrowthPanel } from './drawer/GrowthPanel';
import { StreakPanel } from './drawer/StreakPanel';
import { useDrawerMotion } from './drawer/useDrawerMotion';
import { useModeTrack } from './drawer/useModeTrack';
import { KeloScorePanel } from './KeloScorePanel';
import { StreakDrawerGradient } from './StreakDrawerGradient';
import type { StreakDrawerScreenProps } from './types';

/** On low screens the drawer scrolls, and so much of what lies beneath stays free to be pressed. */
const LEAST_FREE = 56;

/** Comes down from under the feed's header: the level, the streak, or the diagnostic's score. */
export default function StreakDrawerScreen({
  isOpen,
  mode,
  onChangeMode,
  onClose,
  anchorTop,
  onNavigateReq,
  diagScores,
  onViewDiagnosticReport,
}: StreakDrawerScreenProps) {
  const styles = useStyles();
  const { scheme, isTablet, contentWidth, pageMaxWidth, sideRailWidth } = useV2Theme();
  const { top: safeTop } = useSafeAreaInsets();
  // A given anchorTop wins, even 0. Otherwise a top inset of 47 puts the edge at 103.
  const top = anchorTop ?? safeTop + 56;
  // Where the page sets no maximum for the drawer, the content width alone decides.
  const width = Math.min(contentWidth, pageMaxWidth('drawer') ?? contentWidth);
  // The greatest height the scroll view may take: a window 667 high with top at 103 leaves 667 -
  // 103 - 56 = 508.
  const room = useWindowDimensions().height - top - LEAST_FREE;
  // True once the content is higher than room: 508 still fits in 508, 509 does not. It turns
  // scrolling on, and also changes the touchAction and what useDrawerMotion is told, so that
  // scrolling and the closing gesture are settled by the same value.
  const [isTall, setTall] = useState(false);
  const motion = useDrawerMotion(isOpen, onClose, !isTall);
  const track = useModeTrack({ isOpen, mode, width, onChangeMode });
  const scroller = useRef<ScrollView>(null);
  // Each panel opens with its first line, wherever the one before it was left.
  useEffect(() => {
    // Nothing happens on closing, so the content doesn't jump while the drawer leaves. The jump on
    // opening is not animated, as it would be seen as a scroll.
    if (isOpen) scroller.current?.scrollTo({ y: 0, animated: false });
  }, [isOpen, mode]);

  const growth = (
    <GrowthPanel
      onNavigateReq={(key) => {
        // Closing is asked for first, so the drawer is already on its way out when the parent
        // handles the request.
        onClose();
        onNavigateReq(key);
      }}
    />
  );
  // The key comes from the track, so the flame flares when the track issues a new one rather than
  // at each render.
  const streak = <StreakPanel igniteKey={track.igniteKey} />;

  // The tablet layout is chosen first and shows growth and streak side by side in any mode. On
  // narrower screens 'kelo' needs diagScores; without them the slides are drawn. Scrim and drawer
  // sit in separate Inert wrappers, which keeps the scrim filling the area while the drawer is
  // clipped and laid out by itself.
  return (
    <View style={[styles.area, { top, right: sideRailWidth }]}>
      <Inert when={!isOpen} style={StyleSheet.absoluteFill}>
        <Animated.View style={[StyleSheet.absoluteFill, motion.scrim]}>
          <Pressable aria-label="Close" role="button" onPress={onClose} style={styles.scrim} />
        </Animated.View>
      </Inert>
      <Inert when={!isOpen} style={styles.clip}>
        <Animated.View
          onLayout={({ nativeEvent }) => motion.setHeight(nativeEvent.layout.height)}
          style={[styles.drawer, isTablet && styles.framed, { width }, motion.drawer]}
        >
          <View style={styles.ground}>
            <StreakDrawerGradient isDark={scheme === 'dark'} width={width} />
          </View>
          <View style={styles.topLine} />
          <GestureDetector gesture={motion.closeGesture} touchAction={isTall ? 'pan-y' : 'none'}>
            <ScrollView
              ref={scroller}
              scrollEnabled={isTall}
              showsVerticalScrollIndicator={false}
              onContentSizeChange={(_, height) => setTall(height > room)}
              style={{ maxHeight: room }}
              contentContainerStyle={styles.content}
            >
              {isTablet ? (
                <View style={styles.columns}>
                  <View style={styles.half}>{growth}</View>
                  <View style={[styles.half, styles.second]}>{streak}</View>
                </View>
              ) : mode === 'kelo' && diagScores ? (
                <View style={styles.single}>
                  <KeloScorePanel scores={diagScores} onViewReport={onViewDiagnosticReport} />
                </View>
              ) : (
                <DrawerSlides
                  mode={mode}
                  width={width}
                  track={track}
                  onChangeMode={onChangeMode}
                  growth={growth}
                  streak={streak}
                />
              )}
            </ScrollView>
          </GestureDetector>
        </Animated.View>
      </Inert>
    </View>
  );
}

/**
 * The area and clip layers are box-none, so they take no touches themselves but let their children
 * have them. The clip hides whatever part of the drawer lies outside the area, which keeps it from
 * being drawn over the header as it moves.
 */
const useStyles = themed(({ scheme }) => {
  const colors = drawerColors(scheme);
  // Shared by the drawer and its ground so that both curves coincide. The ground cuts the gradient
  // to this shape, and the drawer, which carries the shadow, needs no clipping of its own.
  const corners = { borderBottomLeftRadius: 28, borderBottomRightRadius: 28 };
  return {
    area: { position: 'absolute', bottom: 0, left: 0, pointerEvents: 'box-none' },
    scrim: { flex: 1, backgroundColor: 'rgba(4,10,18,0.5)' },
    clip: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
    drawer: { ...corners, alignSelf: 'center', boxShadow: '0 10px 20px rgba(0,0,0,0.3)' },
    framed: { borderWidth: 1, borderTopWidth: 0, borderColor: colors.edge },
    ground: { ...StyleSheet.absoluteFill, ...corners, overflow: 'hidden' },
    topLine: { position: 'absolute', top: 0, left: 0, right: 0, height: 1, backgroundColor: colors.topLine },
    content: { paddingTop: 24, paddingBottom: 20 },
    single: { paddingHorizontal: 24 },
    columns: { flexDirection: 'row', gap: 32, paddingHorizontal: 24 },
    half: { flex: 1 },
    second: { paddingLeft: 32, borderLeftWidth: 1, borderLeftColor: colors.line },
  };
});
