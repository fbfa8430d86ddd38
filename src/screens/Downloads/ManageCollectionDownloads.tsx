/*
 * Lists the downloaded lessons of one collection and deletes them all on request. The downloads
 * context says which ids are on the device now, while the lessons themselves are read once for the
 * collection; the list shows where the two overlap. When the ids run out, `useLeaveWhenEmptied`
 * closes the screen.
 */
import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { LessonCell } from '@/components/lessons/LessonCell';
import { ContentItemsList } from '@/components/lists/ContentItemsList';
import { manageCollectionDownloadsEmptyStateData } from '@/components/states/emptyStates';
import { FailedCell } from '@/components/states/FailedCell';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { showAlert } from '@/device/dialogs';
import { useLastData } from '@/hooks/useLastData';
import { useLoad } from '@/hooks/useLoad';
import type { RootScreenProps } from '@/navigation/routes';
import { COLORS } from '@/theme/colors';
import { TrashIcon } from '@/theme/icons/ProfileIcons';
import { getProjectErrorForCode } from '@/utils/errors';
import { DownloadAction } from './DownloadAction';
import { useDeletion } from './useDeletion';
import { useLeaveWhenEmptied } from './useLeaveWhenEmptied';

/** The downloaded lessons of one collection. */
export default function ManageCollectionDownloads({ route }: RootScreenProps<'ManageCollectionDownloads'>) {
  const { contentGroup } = route.params;
  const downloads = use(DownloadContentContext);
  const { refreshData } = use(TabsDataContext);
  const runDeletion = useDeletion();
  // Taken anew on each render, so a deletion made elsewhere shows here as soon as the context
  // renders this screen again.
  const ids = downloads.getDownloadedLessonIdsFromCollection(contentGroup.id);
  // Leaves only while this screen has the focus. If the last lesson goes while a drawer lies on
  // top, it waits until that drawer is closed.
  useLeaveWhenEmptied(ids.length);

  // The key is the collection and not the ids, so deleting one of several lessons does not start
  // another read. With no ids left there is no key, and the list is told of neither loading nor
  // failure.
  const { data, state, retry } = useLoad(ids.length ? contentGroup.id : undefined, async () => {
    const lessons = await downloads.getDownloadedLessonsFromCollection(contentGroup.id);
    // Ids exist whenever this runs, so an empty answer means that the lessons could not be read,
    // and is turned into an error instead of an empty list.
    return lessons.length ? lessons : getProjectErrorForCode('genericTryAgain');
  });
  // Drops deleted lessons without waiting for a read: with a, b and c loaded and b deleted, `ids`
  // holds a and c, and so does the list.
  const lessons = (useLastData(data) ?? []).filter(({ id }) => ids.includes(id));

  async function deleteAll() {
    // Nothing navigates here. Once the context reports no ids, the hook above goes back; after a
    // failed deletion the tab data is not refreshed.
    if (await runDeletion(() => downloads.deleteCollection(contentGroup.id)))
      void refreshData('manage-downloads', true);
  }
  // The deletion can't be undone from here, so it starts only from the "Delete" button of the
  // alert.
  const askToDeleteAll = () =>
    showAlert(
      'Confirmation',
      'Are you sure you want to delete all downloaded lessons from this collection?',
      [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Delete', style: 'destructive', onPress: () => void deleteAll() },
      ],
    );

  return (
    <ProjectScreenContainer title={contentGroup.title || 'Manage downloads'} hasSimpleBack>
      <ContentItemsList
        data={lessons}
        isInitializing={!!ids.length && state === 'loading'}
        failed={!!ids.length && <FailedCell what="these lessons" onRetry={retry} />}
        emptyStateData={manageCollectionDownloadsEmptyStateData}
        renderItem={(lesson) => (
          <View style={styles.lesson}>
            <LessonCell lesson={lesson} collection={contentGroup} />
          </View>
        )}
        ListHeaderComponent={
          <View style={styles.action}>
            <DownloadAction
              icon={<TrashIcon size={24} color={COLORS.white} />}
              label="Delete all lessons"
              onPress={askToDeleteAll}
            />
          </View>
        }
      />
    </ProjectScreenContainer>
  );
}

const styles = StyleSheet.create({
  action: {
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.greys.darkerTransparent,
  },
  lesson: { paddingHorizontal: 16 },
});
