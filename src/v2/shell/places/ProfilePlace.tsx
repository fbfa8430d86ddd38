/*
 * Gathers what the profile needs from the theme, the mentor directory, the saved lists, the
 * diagnostic and the player, and hands it to `ProfileFlow` on a background of its own.
 */
import { StyleSheet, View } from 'react-native';

import type { ProfileTarget } from '@/contexts/ShellContext';
import { useFavorites } from '@/hooks/useFavorites';
import { useRealMentorDirectory } from '@/v2/catalogue/mentorDirectory';
import { useMyList } from '@/v2/profile/useMyList';
import { ProfileFlow } from '@/v2/shell/shellScreens';
import { TabPage } from '@/v2/shell/TabPage';
import type { Shell } from '@/v2/shell/useShell';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useFindSavedGroup } from './useFindSavedGroup';

type Props = { shell: Shell; target?: ProfileTarget };

export function ProfilePlace({ shell, target }: Props) {
  const { diagnostic, places, player, say } = shell;
  const { scheme, palette } = useV2Theme();
  const { mentors } = useRealMentorDirectory();
  // The saved list is read with the ids of all mentors in the directory, so this hook has to
  // follow the one that gives `mentors`.
  const { myList, myListLoad, removeFromList } = useMyList(mentors.map(({ authorId }) => authorId));
  const { removeFromFavorites } = useFavorites();
  // Finding and going are apart: the promise gives a function, and nothing opens or is said until
  // that function is called.
  const findSavedGroup = useFindSavedGroup(shell);
  // The key holds the target, so a profile asked for with another target mounts afresh and takes
  // its `initialTarget` anew. The diagnostic's state is spread before the props that follow, which
  // therefore win if a name occurs in both.
  return (
    <View style={[styles.fill, { backgroundColor: palette.profileBg }]}>
      <TabPage kind="profile">
        <ProfileFlow
          key={target ?? 'profile'}
          {...diagnostic.state}
          initialTarget={target}
          onPressDiagnostic={diagnostic.pressCard}
          onPressRetake={diagnostic.openSurvey}
          onPlaySession={player.playSessionByTitle}
          scheme={scheme}
          onClose={() => places.close('profile')}
          myList={myList}
          myListLoad={myListLoad}
          onRemoveRealMyListItem={removeFromList}
          onRemoveSessionFavorite={removeFromFavorites}
          onToast={say}
          findSavedGroup={findSavedGroup}
        />
      </TabPage>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
