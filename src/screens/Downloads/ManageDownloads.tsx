/*
 * Shows the collections that have downloads, the Wi-Fi switch and a button that deletes
 * everything. The downloads context holds the setting and the count of collections; the groups to
 * draw are loaded separately, so the two can differ for a while. Pressing a group opens its own
 * screen, and deletions there come back here through the shared context. The screen closes once
 * its count falls to zero.
 */
import { use } from 'react';
import { StyleSheet, Switch, Text, View } from 'react-native';

import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { WideCarouselCard } from '@/components/groups/WideCarouselCard';
import { ContentItemsList } from '@/components/lists/ContentItemsList';
import { manageDownloadsEmptyStateData } from '@/components/states/emptyStates';
import { FailedCell } from '@/components/states/FailedCell';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { TabsDataContext } from '@/contexts/TabsDataContext';
import { showAlert } from '@/device/dialogs';
import { useDownloadedGroups } from '@/hooks/useDownloadedGroups';
import type { RootScreenProps } from '@/navigation/routes';
import { COLORS } from '@/theme/colors';
import { TrashIcon, WifiIcon } from '@/theme/icons/ProfileIcons';
import { font } from '@/theme/text';
import { DownloadAction } from './DownloadAction';
import { useDeletion } from './useDeletion';
import { useLeaveWhenEmptied } from './useLeaveWhenEmptied';

// In the browser react-native-web gives the thumb of a switch that is on a colour of its own, unless this is set. React
// Native's types don't know it.
const inBrowser = { activeThumbColor: COLORS.reminderSwitch.thumb } as object;

/** Everything that is on the device, and the rule by which it gets there. */
export default function ManageDownloads({ navigation }: RootScreenProps<'ManageDownloads'>) {
  // The switch is controlled by this context: it shows `downloadOnlyOnWifi`, and a press only asks
  // for the toggle, so it moves for good once the context has changed.
  const downloads = use(DownloadContentContext);
  const { refreshData } = use(TabsDataContext);
  const { groups, isLoading, hasFailed, retry } = useDownloadedGroups();
  const runDeletion = useDeletion();
  // Counted from the context and not from `groups`, which may still be loading or may have failed.
  // An empty `groups` would otherwise look like downloads that were all deleted.
  const count = downloads.getCollectionIdsWithDownloadedContent().length;
  // When the last download is deleted on the screen of its collection, that screen has the focus
  // and leaves first. This one then gets the focus with a count of 0 and leaves as well.
  useLeaveWhenEmptied(count);

  // Runs after the alert is confirmed, with the count of the render in which the alert was opened.
  async function deleteAll() {
    // A screen that opened with no downloads is not closed by the hook above, so confirming here
    // goes back without running a deletion or showing a toast.
    if (!count) return navigation.goBack();
    // The function is handed over bare and called without its object, so `deleteAllCollections`
    // must not rely on `this`. Any result but false counts as success, and only then is the tab
    // data refreshed.
    if (await runDeletion(downloads.deleteAllCollections)) void refreshData('deleteAllCollections', true);
  }
  // The button stays usable with nothing downloaded; `deleteAll` deals with that case.
  const askToDeleteAll = () =>
    showAlert('Confirmation', 'Are you sure you want to delete all downloaded lessons?', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Delete', style: 'destructive', onPress: () => void deleteAll() },
    ]);

  return (
    <ProjectScreenContainer title="Manage downloads" hasSimpleBack>
      <ContentItemsList
        data={groups}
        isInitializing={isLoading}
        failed={hasFailed && <FailedCell what="your downloads" onRetry={retry} />}
        emptyStateData={manageDownloadsEmptyStateData}
        renderItem={(group) => (
          <WideCarouselCard
            item={group}
            imageFirst
            onPress={() => navigation.navigate('ManageCollectionDownloads', { contentGroup: group })}
          />
        )}
        ListHeaderComponent={
          <>
            <View style={styles.setting}>
              <WifiIcon size={24} color={COLORS.white} />
              <Text style={styles.label}>Wi-Fi only</Text>
              <Switch
                aria-label="Wi-Fi only"
                value={downloads.downloadOnlyOnWifi}
                onValueChange={() => void downloads.toggleDownloadOnWifiStatus()}
                trackColor={{
                  false: COLORS.reminderSwitch.trackFalseState,
                  true: COLORS.reminderSwitch.trackTrueState,
                }}
                thumbColor={COLORS.reminderSwitch.thumb}
                {...inBrowser}
                ios_backgroundColor={COLORS.reminderSwitch.iosBackgroundColor}
              />
            </View>
            <View style={styles.action}>
              <DownloadAction
                icon={<TrashIcon size={24} color={COLORS.white} />}
                label="Delete all downloads"
                onPress={askToDeleteAll}
              />
            </View>
            <Text role="heading" aria-level={2} style={styles.title}>
              All Downloads
            </Text>
          </>
        }
      />
    </ProjectScreenContainer>
  );
}

/**
 * `flex: 1` on the label takes up the free width and so pushes the switch to the far edge.
 */
const styles = StyleSheet.create({
  setting: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 20, paddingHorizontal: 16 },
  label: { ...font.paragraphMedium, flex: 1, color: COLORS.white },
  action: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.greys.darkerTransparent,
  },
  title: { ...font.h4Bold, marginTop: 20, marginHorizontal: 16, color: COLORS.white },
});
