/*
 * Shows one person who asks to follow, with the two answers beneath. The parent passes just an id;
 * name and picture come from `useUser`, while `AcceptDecline` calls `send` with the chosen answer
 * and `onRefused` with the same word, which opens the alert, for example "Accept Request Failed".
 */
import { memo } from 'react';
import { View } from 'react-native';
import { UserRepository } from 'social-client/UserRepository';

import { showAlert } from '@/device/dialogs';
import { useUser } from '../data/users';
import { AcceptDecline } from '../elements/AcceptDecline';
import { ResultRow } from '../elements/ResultRow';
import { themed } from '../theme/themed';

const { acceptMyFollower, declineMyFollower } = UserRepository.Relationship;

/** Somebody who asks to follow the member. */
export const PendingFollowerListItem = memo(function PendingFollowerListItem({ userId }: { userId: string }) {
  const styles = useStyles();
  // May be undefined at first. The row is drawn all the same, and both answers work, because they
  // need nothing but the id.
  const user = useUser(userId);
  return (
    <View style={styles.request}>
      <ResultRow
        type="user"
        id={userId}
        name={user?.displayName}
        avatarFileId={user?.avatarFileId}
        avatarCustomUrl={user?.avatarCustomUrl}
      />
      <View style={styles.answers}>
        <AcceptDecline
          send={(answer) => (answer === 'Accept' ? acceptMyFollower(userId) : declineMyFollower(userId))}
          onRefused={(answer) => showAlert(`${answer} Request Failed`)}
        />
      </View>
    </View>
  );
});

const useStyles = themed((colors) => ({
  request: { paddingBottom: 16, borderBottomWidth: 1, borderBottomColor: colors.line },
  answers: { paddingTop: 8, paddingHorizontal: 16 },
}));
