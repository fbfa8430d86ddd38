import { use } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { getFavoritesData } from '@/api/profile/favorites';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { ContentGroups } from '@/components/sections/ContentGroups';
import { isSectionDrawn } from '@/components/sections/sectionRules';
import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import { FailedCell } from '@/components/states/FailedCell';
import { ContentListActivityIndicator } from '@/components/states/indicators';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useLastData } from '@/hooks/useLastData';
import { useLoad } from '@/hooks/useLoad';
import type { RootScreenProps } from '@/navigation/routes';
import { useOpenGroup } from '@/playback/useOpenGroup';
import { CHIN_HEIGHT } from '@/theme/layout';

const SHOWN = ['favorites', 'savedContentGroups'];

/** What the member saved: lessons, and whole collections and bundles. */
export default function SavedSeeAll({ navigation }: RootScreenProps<'SavedSeeAll'>) {
  const { currentProfile } = use(ProfileContext);
  const { saveSignedUrls } = use(SignedUrlContext);
  const { pressGroup, openGroup } = useOpenGroup('library');
  const { id, savedItems = [], lessonFavorites = [] } = currentProfile ?? {};
  // Read anew with every change: what is taken off the list on a screen opened from here is gone on the way back.
  const key = id && [id, ...savedItems, '', ...lessonFavorites.map((each) => each.linkedContentId)].join();
  const { state, data, retry } = useLoad(key, getFavoritesData, saveSignedUrls);
  const held = useLastData(data, id);

  const sections = (held ?? []).filter(
    (section) => SHOWN.includes(section.type) && isSectionDrawn(section, section.list),
  );

  function content() {
    if (!held && state === 'failed') return <FailedCell what="your list" onRetry={retry} />;
    if (!held) return <ContentListActivityIndicator />;
    if (!sections.length) return <EmptyStateCell />;
    return sections.map((section) => (
      <ContentGroups
        key={section.type}
        title={section.title}
        section={section}
        onPress={(group) => pressGroup(group)}
        onGoToContentGroup={(group) => openGroup(group, section.title)}
        onSeeAll={() => navigation.navigate('SeeAll', { section })}
      />
    ));
  }

  return (
    <ProjectScreenContainer title="My list" hasSimpleBack>
      <ScrollView
        style={styles.page}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
      >
        {content()}
      </ScrollView>
    </ProjectScreenContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingTop: 24, paddingBottom: CHIN_HEIGHT },
});
