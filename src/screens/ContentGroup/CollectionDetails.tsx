import { use, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { CustomImage } from '@/components/CustomImage';
import { ContentInformation } from '@/components/groups/ContentInformation';
import { CreatedByTag } from '@/components/groups/CreatedByTag';
import { ProfileContext } from '@/contexts/ProfileContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import type { RootScreenProps } from '@/navigation/routes';
import { CollectionTabs } from './CollectionTabs';
import { GroupDescription } from './GroupDescription';
import { GroupFrame } from './GroupFrame';
import { COLORS } from '@/theme/colors';
import { ASPECT_RATIO } from '@/theme/layout';
import { font } from '@/theme/text';

/** One collection: what it is about, its lessons, and the member's notes on them. */
export default function CollectionDetails({ route }: RootScreenProps<'CollectionDetails'>) {
  const { collection, context, filteredExpertises, filteredCategories, fromOnboardingChecklist } =
    route.params;
  const { title, imageUrl, authorInfo, description, itemIds = [] } = collection;
  const { currentProfile } = use(ProfileContext);
  const { contentGroupIsInAnyLearningPath } = use(TabsDataContext);
  // As it was when the screen opened: that is what is reported.
  const [opening] = useState(() => ({
    progress: itemIds.filter((id) => currentProfile?.finishedLessons?.includes(id)).length,
    progressTotal: itemIds.length,
    inALearningPath: contentGroupIsInAnyLearningPath(collection),
    filteredExpertises,
    filteredCategories,
  }));

  return (
    <GroupFrame group={collection} context={context} opening={opening}>
      <CustomImage url={imageUrl} color={COLORS.black} style={styles.cover} />
      <View style={styles.texts}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {authorInfo && <CreatedByTag name={authorInfo.name} imageUrl={authorInfo.imageUrl} />}
        <ContentInformation item={collection} />
        {!!description && <GroupDescription text={description} longFrom={150} />}
      </View>
      <CollectionTabs collection={collection} fromOnboardingChecklist={fromOnboardingChecklist} />
    </GroupFrame>
  );
}

const styles = StyleSheet.create({
  cover: { width: '100%', aspectRatio: ASPECT_RATIO.detailsPack },
  texts: { gap: 12, padding: 16 },
  title: { ...font.h2Bold, color: COLORS.white },
});
