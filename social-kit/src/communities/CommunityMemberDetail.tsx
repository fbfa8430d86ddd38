/*
 * Lists the people of a community under two tabs, with one query whose role filter follows the
 * chosen tab. The menu button of a row opens the action menu for that user, and the header's
 * button opens the dialog for adding members. Both dialogs stay in the tree and are steered by
 * state held here.
 */
import { useLayoutEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CommunityRepository } from 'social-client/CommunityRepository';

import { TabName } from '../configuration/names';
import { updateCommunityMember } from '../data/communities';
import { useAction } from '../data/useAction';
import { useMany } from '../data/useMany';
import { CustomTab } from '../elements/CustomTab';
import { EmptyText } from '../elements/EmptyText';
import { PlusIcon } from '../elements/icons';
import { LiveList } from '../elements/LiveList';
import { UserItem, type UserSummary } from '../elements/UserItem';
import type { KitScreenProps } from '../navigation/routes';
import { useKitTheme } from '../theme/ThemeProvider';
import { AddMembersModal } from './AddMembersModal';
import { MemberActionModal } from './MemberActionModal';

const tabs = [TabName.Members, TabName.Moderators];

/** Who belongs to a community. Whoever may manage it does so here. */
export default function CommunityMemberDetail({
  navigation,
  route,
}: KitScreenProps<'CommunityMemberDetail'>) {
  // A route without the flag counts as no moderator, and the menu then offers neither a change of
  // role nor a removal.
  const { communityId, isModerator = false } = route.params;
  const { base } = useKitTheme();
  // The tab is also the key of the list below, so a switch mounts a new LiveList and no scroll
  // position or other state is carried over from the other tab.
  const [tab, setTab] = useState<string>(TabName.Members);
  const [isAdding, setAdding] = useState(false);
  // Closing the menu flips only isOpen and keeps userId, so the sheet still knows whom it is about
  // while it goes away.
  const [chosen, setChosen] = useState({ userId: '', isOpen: false });
  const { runAloud } = useAction();
  const isInModeratorTab = tab === TabName.Moderators;
  // In the tab of the moderators the spread adds roles. In the other it spreads false, which adds
  // nothing, so the query has no roles key at all.
  const members = useMany(CommunityRepository.Membership.getMembers, {
    communityId,
    limit: 10,
    ...(isInModeratorTab && { roles: ['community-moderator'] }),
  });

  // A layout effect sets the button before the screen is painted, so the header doesn't first
  // appear without it. It runs again when the theme's base colour changes, as the icon is drawn
  // with it.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <Pressable role="button" aria-label="Add members" onPress={() => setAdding(true)} style={styles.plus}>
          <PlusIcon color={base} />
        </Pressable>
      ),
    });
  }, [navigation, base]);

  const openProfile = ({ userId }: UserSummary) => navigation.navigate('UserProfile', { userId });
  const openMenu = ({ userId }: UserSummary) => setChosen({ userId, isOpen: true });
  // Takes the whole choice of the dialog and sends it as one request of ids, not one request for
  // each person.
  const add = (users: UserSummary[]) =>
    runAloud(() =>
      updateCommunityMember({
        operation: 'ADD',
        communityId,
        memberIds: users.map(({ userId }) => userId),
      }),
    );

  return (
    <View style={styles.page}>
      <CustomTab tabName={tabs} onTabChange={setTab} />
      <LiveList
        key={tab}
        live={members}
        keyOf={({ userId }) => userId}
        row={({ user }) => (
          <UserItem user={user} showThreeDot onPress={openProfile} onThreeDotTap={openMenu} />
        )}
        what={tab.toLowerCase()}
        empty={<EmptyText>{`No ${tab.toLowerCase()} yet`}</EmptyText>}
        contentContainerStyle={styles.list}
      />
      <AddMembersModal
        visible={isAdding}
        onClose={() => setAdding(false)}
        onSelect={(users) => void add(users)}
        excludeUserList={members.data?.map(({ user }) => user)}
      />
      <MemberActionModal
        {...chosen}
        onClose={() => setChosen({ ...chosen, isOpen: false })}
        communityId={communityId}
        hasModeratorPermission={isModerator}
        isInModeratorTab={isInModeratorTab}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  plus: { width: 44, height: 44, marginRight: 8, alignItems: 'center', justifyContent: 'center' },
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingBottom: 40 },
});
