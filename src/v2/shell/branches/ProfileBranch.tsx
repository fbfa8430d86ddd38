/*
 * Shows the profile as a branch that fills the screen, under the same layers as the other
 * branches. Its list, diagnostic state and actions come from `shell`, so what is removed or
 * started here changes the shared state.
 */
import { StyleSheet, View } from 'react-native';
import type { ProfileTarget } from '@/contexts/ShellContext';
import { ShellLayers } from './ShellLayers';
import { ProfileFlow } from '@/v2/shell/shellScreens';
import { TabPage } from '@/v2/shell/TabPage';
import type { Shell } from '@/v2/shell/useShell';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/**
 * `target` also serves as the key of ProfileFlow. Going from no target to 'activity' changes the
 * key from 'profile' to 'activity' and mounts the flow afresh with the new `initialTarget`; the
 * same target again keeps the flow and its state.
 */
export function ProfileBranch({ shell, target }: { shell: Shell; target?: ProfileTarget }) {
  const { diagnostic, overlays, player, onToast } = shell;
  const { scheme, palette } = useV2Theme();
  return (
    <ShellLayers shell={shell} course={overlays.course} onCloseCourse={() => overlays.openCourse(undefined)}>
      <View style={[styles.branch, { backgroundColor: palette.profileBg }]}>
        <TabPage kind="profile">
          <ProfileFlow
            key={target ?? 'profile'}
            {...diagnostic.state}
            initialTarget={target}
            onPressDiagnostic={diagnostic.pressCard}
            onPressRetake={diagnostic.resumeOrStart}
            onPlaySession={player.playSessionByTitle}
            scheme={scheme}
            onClose={overlays.closeProfile}
            myList={shell.myList}
            myListLoad={shell.myListLoad}
            onRemoveRealMyListItem={shell.removeFromList}
            onRemoveSessionFavorite={shell.removeFromFavorites}
            onToast={onToast}
            onOpenSavedGroup={overlays.openSavedGroup}
          />
        </TabPage>
      </View>
    </ShellLayers>
  );
}

const styles = StyleSheet.create({ branch: { flex: 1 } });
