/*
 * Lists the current path's collections on the dotted timeline, under a fixed line of text. The
 * path comes from the context and the collections from the section record, so nothing is loaded
 * here, unlike in the accordion of the details page, which uses the same timeline. A press on a
 * collection goes to the handler from useOpenCollection.
 */
import { use } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { LearningPathSection as SectionRecord } from '@/api/appData/types';
import { Section } from '@/components/sections/Section';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { LearningPathDottedComponent } from '@/screens/LearningPath/timeline/LearningPathDottedComponent';
import { useOpenCollection } from '@/screens/LearningPath/timeline/useOpenCollection';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { useOpenPathDetails } from './useOpenPathDetails';

/**
 * `section.list` goes to the timeline as the only one of its lists, and a record without it counts
 * as empty.
 */
type Props = { title: string; section: SectionRecord };

/** The collections of the member's growth path in their order. */
export function LearningPathSection({ title, section }: Props) {
  const { currentLearningPath } = use(TabsDataContext);
  const onMore = useOpenPathDetails();
  const onCollectionPress = useOpenCollection();
  // Stands below the hooks, which have to run on each render even when there is no path.
  if (!currentLearningPath) return null;
  return (
    <Section title={title} allText="More" onSeeAll={title ? onMore : undefined}>
      <View style={styles.body}>
        <Text style={styles.text}>
          The order of these lessons has been hand-picked to get you as close as possible to your big goal!
        </Text>
        <LearningPathDottedComponent
          learningPath={currentLearningPath}
          allCollections={[section.list ?? []]}
          itemData={section.data}
          only5Cells
          onCellPress={onCollectionPress}
        />
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, marginHorizontal: 16 },
  text: { ...font.paragraph, color: COLORS.greys.medium },
});
