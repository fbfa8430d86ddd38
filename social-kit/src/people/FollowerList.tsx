/*
 * Shows two lists of relationships under tabs, and opens on the people whom the given user
 * follows. Both lists are read with the same question, and the chosen tab decides which one is
 * drawn, which side of each relationship names the row, and what an empty list says.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { UserRepository } from 'social-client/UserRepository';

import { TabName } from '../configuration/names';
import { useMany } from '../data/useMany';
import { CustomTab } from '../elements/CustomTab';
import { EmptyText } from '../elements/EmptyText';
import { LiveList } from '../elements/LiveList';
import type { KitScreenProps } from '../navigation/routes';
import { FollowerListItem } from './FollowerListItem';

const { getFollowers, getFollowings } = UserRepository.Relationship;
const tabs = [TabName.Following, TabName.Followers];

/** Whom somebody follows, and who follows them. */
export default function FollowerList({ route }: KitScreenProps<'FollowerList'>) {
  const { userId } = route.params;
  const [tab, setTab] = useState<string>(TabName.Following);
  // Asks for accepted relationships, so requests that still wait don't appear under either tab.
  const question = { userId, limit: 20, status: 'accepted' } as const;
  // Both lists are read at once, so that the other tab is there when it is chosen.
  const followings = useMany(getFollowings, question);
  const followers = useMany(getFollowers, question);
  // Also chooses the person in a row. If ben follows ana, the relationship runs from ben to ana:
  // ana's followers show `from`, which is ben, and ben's followings show `to`, which is ana.
  const isFollowers = tab === TabName.Followers;
  // The tab is the list's key, so a change of tab mounts a fresh list and the scroll position of
  // the other one isn't carried over.
  return (
    <View style={styles.page}>
      <CustomTab tabName={tabs} onTabChange={setTab} />
      <LiveList
        key={tab}
        live={isFollowers ? followers : followings}
        keyOf={({ from, to }) => (isFollowers ? from : to)}
        row={({ from, to }) => (
          <FollowerListItem userId={isFollowers ? from : to} currentProfileId={userId} activeTab={tab} />
        )}
        what="the list"
        empty={<EmptyText>{isFollowers ? 'No followers yet' : 'Not following anybody yet'}</EmptyText>}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingBottom: 40 },
});
