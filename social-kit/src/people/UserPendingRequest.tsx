/*
 * Lists the people whose request to follow the member is still pending. `useMany` runs the query
 * and `LiveList` draws what it yields; `from` is the id of the person asking and serves both as
 * the key and as all that the row is given.
 */
import { StyleSheet } from 'react-native';
import { UserRepository } from 'social-client/UserRepository';

import { useMany } from '../data/useMany';
import { LiveList } from '../elements/LiveList';
import { useAuth } from '../session/AuthContextProvider';
import { PendingFollowerListItem } from './PendingFollowerListItem';

/** Who asks to follow the member. */
export default function UserPendingRequest() {
  const { userId } = useAuth().client;
  // Without a user id no query is passed, rather than one with the id missing.
  const requests = useMany(
    UserRepository.Relationship.getFollowers,
    userId ? { userId, limit: 8, status: 'pending' } : undefined,
  );
  return (
    <LiveList
      live={requests}
      keyOf={({ from }) => from}
      row={({ from }) => <PendingFollowerListItem userId={from} />}
      what="the requests"
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingBottom: 40 },
});
