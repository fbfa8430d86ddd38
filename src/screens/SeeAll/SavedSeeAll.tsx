/*
 * Shows the saved lessons and collections in sections, each with a way to all of its groups. The
 * sections come from `getFavoritesData`, while the profile in the context tells what is saved
 * right now. As the loaded sections can lag behind the profile, `useRemoved` works out what has
 * gone from it, and those groups are filtered out before drawing. A failed reading takes over the
 * page only when there is no earlier list to show.
 */
import { use, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { getFavoritesData } from '@/api/profile/favorites';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { ContentGroups } from '@/components/sections/ContentGroups';
import { isSectionDrawn } from '@/components/sections/sectionRules';
import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import { FailedCell } from '@/components/states/FailedCell';
import { ContentListActivityIndicator } from '@/components/states/indicators';
import { ProfileContext } from '@/contexts/ProfileContext';
import { SignedUrlContext } from '@/contexts/SignedUrlContext';
import { useLoad } from '@/hooks/useLoad';
import type { RootScreenProps } from '@/navigation/routes';
import { useOpenGroup } from '@/playback/useOpenGroup';
import { CHIN_HEIGHT } from '@/theme/layout';

/**
 * Sections of other types in the answer are left out.
 */
const SHOWN = ['favorites', 'savedContentGroups'];

/** The ids that were in the list at some time since the screen opened, and aren't any more. */
function useRemoved(ids: readonly string[]) {
  // Starts with what is saved on opening and only grows. From [a, b] to [b] the result is [a];
  // once a is saved again, it is empty.
  const [seen, setSeen] = useState(ids);
  const added = ids.filter((id) => !seen.includes(id));
  // Setting state while rendering makes React render again at once. The condition ends this: in
  // the next pass the new ids are already in `seen`.
  if (added.length) setSeen([...seen, ...added]);
  return seen.filter((id) => !ids.includes(id));
}

/** What the member saved: lessons, and whole collections and bundles. */
export default function SavedSeeAll({ navigation }: RootScreenProps<'SavedSeeAll'>) {
  const { currentProfile } = use(ProfileContext);
  const { saveSignedUrls } = use(SignedUrlContext);
  const { pressGroup, openGroup } = useOpenGroup('library');
  // The defaults let the hooks below run before there is a profile.
  const { id, savedItems = [], lessonFavorites = [] } = currentProfile ?? {};
  const favorites = lessonFavorites.map((each) => each.linkedContentId);
  const { data: held, reading, retry } = useLoad(id, getFavoritesData, saveSignedUrls);

  // If the list can't be read again after a change, the former one stays. What the member took off is left out of it.
  const removedItems = useRemoved(savedItems);
  // Lessons and collections are followed apart, as their ids are compared with different fields of
  // a group.
  const removedFavorites = useRemoved(favorites);
  // A group among the favourites stands for one lesson, so its `highlightItemId` counts; elsewhere
  // the group's own id does.
  const isKept = (type: string) => (group: ContentGroup) =>
    type === 'favorites'
      ? !removedFavorites.includes(group.highlightItemId ?? '')
      : !removedItems.includes(group.id);
  // Whether a section is drawn is decided after the removal, so one whose last group was taken off
  // is judged by its emptied list.
  const sections = (held ?? [])
    .filter(({ type }) => SHOWN.includes(type))
    .map((section) => ({ ...section, list: section.list?.filter(isKept(section.type)) }))
    .filter((section) => isSectionDrawn(section, section.list));

  function content() {
    // After this and the next line there is a list, perhaps an older one. If reading it again
    // failed, it stays with the failure below it, and the empty state is held back, since an old
    // list can't prove that nothing is saved.
    if (!held && reading === 'failed') return <FailedCell what="your list" onRetry={retry} />;
    if (!held) return <ContentListActivityIndicator />;
    return (
      <>
        {!sections.length && reading !== 'failed' && <EmptyStateCell />}
        {sections.map((section) => (
          <ContentGroups
            key={section.type}
            title={section.title}
            section={section}
            onPress={(group) => pressGroup(group)}
            onGoToContentGroup={(group) => openGroup(group, section.title)}
            onSeeAll={() => navigation.navigate('SeeAll', { section })}
          />
        ))}
        {reading === 'failed' && <FailedCell what="all of your list" onRetry={retry} />}
      </>
    );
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
