/*
 * Shows one growth path at a time, with pills to switch between them. The paths come from the
 * tabs' data, and the only choice kept here is the id of the pressed pill. From it `shown` is
 * derived on each render, and the radar, the legend and the accordion all draw that one path.
 */
import { use, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { NavigationStickyHeader } from '@/components/frame/NavigationStickyHeader';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { useScrollAnimation } from '@/components/frame/useScrollAnimation';
import { FailedCell } from '@/components/states/FailedCell';
import { ContentListActivityIndicator } from '@/components/states/indicators';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { LearningPathLegend } from '@/screens/LearningPath/radar/LearningPathLegend';
import { LearningPathPentagram } from '@/screens/LearningPath/radar/LearningPathPentagram';
import { COLORS } from '@/theme/colors';
import { STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { font } from '@/theme/text';
import { LearningPathSectionAccordion } from './LearningPathSectionAccordion';
import { LearningPathSelectionPill } from './LearningPathSelectionPill';

/** Where the member's growth paths have led so far. */
export default function LearningPathDetails() {
  const { currentLearningPath, learningPathSection, isFetching, hasFailed, refreshData } =
    use(TabsDataContext);
  const { scrollAnimation, onScroll } = useScrollAnimation();
  // Undefined until a pill is pressed, which leaves the current path on show.
  const [chosenId, setChosenId] = useState<string>();
  const itemData = learningPathSection?.data;
  // Copied first, because `reverse` works in place and would turn round the array in the shared
  // context at each render.
  const paths = [...(itemData?.learningPaths ?? [])].reverse();
  // Looked up by id in the newest data, so a refresh brings the chosen path's new values. An id
  // that is no longer there falls back to the current path.
  const shown = paths.find(({ id }) => id === chosenId) ?? currentLearningPath;
  // `||` rather than `??`, so that an empty title is replaced too.
  const title = learningPathSection?.title || 'Growth path';

  // A path in hand wins over a failure, so a refresh that fails leaves the page standing. The
  // failed cell also needs the fetch to have ended; while a retry runs the indicator is back. The
  // accordion's key makes it start afresh for another path instead of carrying over the state of
  // the last one.
  return (
    <ProjectScreenContainer
      header={
        <NavigationStickyHeader
          hasSimpleBack
          title={title}
          scrollTitle={title}
          scrollAnimation={scrollAnimation}
        />
      }
    >
      {shown ? (
        <Animated.ScrollView
          onScroll={onScroll}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <Text role="heading" aria-level={2} style={styles.heading}>
            Your progress
          </Text>
          <View role="tablist" style={styles.pills}>
            {paths.map(({ id, displayName }) => (
              <LearningPathSelectionPill
                key={id}
                name={displayName}
                isSelected={id === shown.id}
                onPress={() => setChosenId(id)}
              />
            ))}
          </View>
          <View style={styles.radar}>
            <LearningPathPentagram learningPath={shown} />
          </View>
          <LearningPathLegend learningPath={shown} />
          <View style={styles.path}>
            <LearningPathSectionAccordion key={shown.id} learningPath={shown} itemData={itemData} />
          </View>
        </Animated.ScrollView>
      ) : hasFailed && !isFetching ? (
        <FailedCell what="your growth path" onRetry={() => void refreshData('learningPathDetails', true)} />
      ) : (
        <ContentListActivityIndicator />
      )}
    </ProjectScreenContainer>
  );
}

/**
 * Pulled up by 32, the radar's square can lie over the pills; their `zIndex` keeps them in front,
 * and `pointerEvents` keeps the radar from taking presses.
 */
const styles = StyleSheet.create({
  content: { paddingTop: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE + 16, paddingBottom: 160 },
  heading: { ...font.h2Bold, marginHorizontal: 16, color: COLORS.white },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, zIndex: 1, marginTop: 16, marginHorizontal: 16 },
  // The radar is drawn in a square, which is empty above and below the pentagon.
  radar: { marginTop: -32, marginBottom: -32, pointerEvents: 'none' },
  path: { marginTop: 24, marginHorizontal: 16 },
});
