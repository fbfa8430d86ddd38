/*
 * Shows a path's name, a bar with its count, and a line of status text. The numbers come from the
 * path given, while the text is worked out from that path and the current one in the context,
 * since the path on show may be another.
 */
import { use } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { LearningPathSectionData } from '@/api/appData/types';
import type { LearningPath, RawLearningPath } from '@/api/learningPath/types';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { FormProgressBar } from '@/screens/LearningPath/survey/FormProgressBar';
import { getLearningPathProgressCardDateTexts } from '@/screens/LearningPath/timeline/pathTimes';
import { useClock } from '@/device/clock/useClock';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

type Props = { learningPath: LearningPath | RawLearningPath; itemData?: LearningPathSectionData };

/** How much of the path is done, and what comes next. */
export function LearningPathProgressCard({ learningPath, itemData }: Props) {
  const { currentLearningPath } = use(TabsDataContext);
  // A path without these numbers is drawn as 0 / 0. The bar takes a list of sections, so the whole
  // path goes in as its only one: 3 of 12 becomes `current` 3, section 0 and lengths [12].
  const { displayName, progress = 0, progressTotal = 0 } = learningPath;
  // With no current path in the context the path is paired with itself, so the second argument is
  // never missing.
  const status = useClock(() =>
    getLearningPathProgressCardDateTexts(learningPath, currentLearningPath ?? learningPath, itemData),
  );
  return (
    <View style={styles.card}>
      <Text style={styles.name}>{displayName}</Text>
      <View style={styles.row}>
        <View style={styles.bar}>
          <FormProgressBar
            current={progress}
            currentSection={0}
            sectionsLengths={[progressTotal]}
            color={COLORS.gold}
            hasRadiuses
            hasInitialBarPill
          />
        </View>
        <Text style={styles.count}>{`${progress} / ${progressTotal}`}</Text>
      </View>
      <Text style={styles.status}>{status}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 16, borderRadius: RADIUS.big, backgroundColor: COLORS.greys.veryDark },
  name: { ...font.smallBold, textTransform: 'uppercase', color: COLORS.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  bar: { flex: 1 },
  count: { ...font.smallBold, color: COLORS.white },
  status: { ...font.small, color: COLORS.greys.medium },
});
