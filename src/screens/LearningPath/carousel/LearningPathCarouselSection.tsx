/*
 * Picks what stands under the title: an indicator, the question about the wealth stage, a failed
 * cell with a retry, or the cards. The hook supplies the paths and the flags. A press on a play
 * button comes back up from PathCard with its lesson, which goes to the player together with that
 * path's collection. The list reports the index it has come to, and the dots beneath follow it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Section } from '@/components/sections/Section';
import { FailedCell } from '@/components/states/FailedCell';
import { LargeActivityIndicator } from '@/components/states/indicators';
import { SnapList } from '@/device/scrolling/SnapList';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { COLORS } from '@/theme/colors';
import { CARD_GAP, CARD_OUTER_MARGIN, CARD_WIDTH } from './layout';
import { PathCard } from './PathCard';
import { useLearningPathCarousel } from './useLearningPathCarousel';
import { WealthStagePrompt } from './WealthStagePrompt';

/** The paths for where the member stands, side by side. */
export function LearningPathCarouselSection() {
  const { paths, isLoading, hasFailed, retry, needsWealthStage } = useLearningPathCarousel();
  const { initializePlayer } = usePlayerNavigation();
  // Position in `paths`, counted from 0; the dot with the same index is drawn as the current one.
  const [current, setCurrent] = useState(0);
  // A load that ended well but brought no paths hides the whole section, title included. The check
  // has to stay below the hooks, since React needs them called in the same order on each render.
  if (!isLoading && !hasFailed && !needsWealthStage && !paths.length) return null;
  return (
    <Section title="Your Paths">
      {isLoading ? (
        <View style={styles.loading}>
          <LargeActivityIndicator aria-label="Loading" />
        </View>
      ) : needsWealthStage ? (
        <WealthStagePrompt />
      ) : hasFailed ? (
        <FailedCell what="your paths" onRetry={retry} />
      ) : (
        <>
          <SnapList
            data={paths}
            keyOf={({ key }) => key}
            itemSize={CARD_WIDTH}
            gap={CARD_GAP}
            inset={CARD_OUTER_MARGIN}
            label="Your Paths"
            onIndexChange={setCurrent}
            render={(path) => (
              <PathCard
                path={path}
                onPlay={({ lesson }) => void initializePlayer(lesson, 'your_path', path.pathCollection)}
              />
            )}
          />
          {paths.length > 1 && (
            <View aria-hidden style={styles.dots}>
              {paths.map(({ key }, index) => (
                <View key={key} style={[styles.dot, index === current && styles.currentDot]} />
              ))}
            </View>
          )}
        </>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  loading: { height: 120, alignItems: 'center', justifyContent: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, marginTop: 12 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: COLORS.blueGrey2 },
  currentDot: { width: 16, backgroundColor: COLORS.blue },
});
