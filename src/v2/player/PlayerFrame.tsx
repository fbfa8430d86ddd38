/*
 * Puts the player's header and a scrolling column on a ground that runs from the top colour to the
 * page colour. The header is built once and placed in one of two ways: without a video it stands
 * above the column, and with one it floats over the column and reports its layout to `pages`.
 * `pages.isScrolled` then decides whether the fading edge shows, or whether the floating header
 * gets a ground of its own.
 */
import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Gradient } from '@/device/gradient/Gradient';
import { Inert } from '@/device/inert/Inert';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { PlayerHeader } from './PlayerHeader';
import { playerStyles } from './playerStyles';
import { usePlayerLook } from './usePlayerLook';
import type { PlayerPages } from './usePlayerPages';

type Props = PropsWithChildren<{
  title: string;
  color: PillarColor;
  pages: PlayerPages;
  isSaved: boolean;
  onPressSave: () => void;
  onBack: () => void;
  /** The header floats over a video, and goes away with the controls. */
  isVideo?: boolean;
  /**
   * Counts only for a video whose page isn't scrolled. On a scrolled page the header stays visible
   * and usable even when this is false.
   */
  areControlsShown?: boolean;
}>;

/** The player without what it plays: header, ground, and the column of its pages. */
export function PlayerFrame({
  title,
  color,
  pages,
  isSaved,
  onPressSave,
  onBack,
  isVideo = false,
  areControlsShown = true,
  children,
}: Props) {
  // `topColor` has to be a six-digit hex colour, because the edge below appends `00` to it for a
  // fully transparent end.
  const { topColor, pageColor } = usePlayerLook(color);
  const { isScrolled } = pages;
  const header = (
    <PlayerHeader
      title={title}
      color={color}
      isSaved={isSaved}
      isOverVideo={isVideo && !isScrolled}
      onPressSave={onPressSave}
      onBack={onBack}
    />
  );
  return (
    <View role="region" aria-label="Player" style={[styles.screen, { backgroundColor: pageColor }]}>
      <Gradient angle={180} colors={[topColor, pageColor]} style={StyleSheet.absoluteFill} />
      {!isVideo && <View style={playerStyles.narrow}>{header}</View>}
      <View style={styles.screen}>
        <ScrollView {...pages.columnProps}>{children}</ScrollView>
        {!isVideo && (
          <Animated.View style={[styles.edge, playerStyles.fading, !isScrolled && playerStyles.hidden]}>
            <Gradient
              angle={180}
              colors={[topColor, `${topColor}00`]}
              style={[playerStyles.narrow, styles.screen]}
            />
          </Animated.View>
        )}
      </View>
      {isVideo && (
        <Animated.View
          onLayout={pages.onHeaderLayout}
          style={[
            styles.floating,
            playerStyles.fading,
            isScrolled ? { backgroundColor: topColor } : !areControlsShown && playerStyles.hidden,
          ]}
        >
          <Inert when={!areControlsShown && !isScrolled}>{header}</Inert>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * `edge` and `floating` are absolute, so they cover the column without taking room from it. The
 * edge also lets touches through to the cards under it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  /** Cards fade away under the header instead of being cut off. */
  edge: { position: 'absolute', top: 0, left: 0, right: 0, height: 18, pointerEvents: 'none' },
  floating: { position: 'absolute', top: 0, left: 0, right: 0 },
});
