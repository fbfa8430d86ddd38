/*
 * Offers the actions on one person in a follower or following list and carries out the one that is
 * pressed. Each row gives `press` a write and two texts; the write goes through `run`, then the
 * sheet closes and an alert tells how it ended. The rows share one `isBusy`, so while it is set
 * none of them can start a second write.
 */
import { UserRepository } from 'social-client/UserRepository';

import { showAlert } from '@/device/dialogs';
import { TabName } from '../configuration/names';
import { reportTargetById, unReportTargetById, useIsReported } from '../data/reports';
import { useAction } from '../data/useAction';
import { Sheet } from '../elements/Sheet';
import { SheetRow } from '../elements/SheetRow';
import { useAuth } from '../session/AuthContextProvider';

const { declineMyFollower, unfollow } = UserRepository.Relationship;

type Props = {
  isOpen: boolean;
  onClose: () => void;
  /** Whom it is about. */
  userId: string;
  /** Whose list they stand in. */
  currentProfileId: string;
  activeTab: string;
};

/** What can be done about somebody in a list of followers. Only one's own lists can be changed. */
export function FollowerMenu({ isOpen, onClose, userId, currentProfileId, activeTab }: Props) {
  const { client } = useAuth();
  const { isBusy, run } = useAction();
  // A closed menu passes undefined instead of the id. As long as `isReported` is undefined the row
  // reads "Report user".
  const { data: isReported } = useIsReported('user', isOpen ? userId : undefined);
  // Compares the list's owner, not the person in the row, with the member: in somebody else's list
  // just the report row is left.
  const isOwnList = client.userId === currentProfileId;

  // Returns the handler without starting anything, so it can be called while rendering. The write
  // comes wrapped in a function for the same reason: a bare `unfollow(userId)` would be sent at
  // each render.
  const press = (write: () => Promise<unknown>, done: string, failed: string) => async () => {
    const hasDone = await run(write);
    // The sheet closes first: below it the alert could not be pressed.
    onClose();
    showAlert(hasDone ? done : failed);
  };
  const reportFailed = 'Error on report action';

  return (
    <Sheet isOpen={isOpen} onClose={onClose} label="Follower menu">
      {isReported ? (
        <SheetRow
          label="Undo Report"
          disabled={isBusy}
          onPress={press(() => unReportTargetById('user', userId), 'Report is undone', reportFailed)}
        />
      ) : (
        <SheetRow
          label="Report user"
          disabled={isBusy}
          onPress={press(() => reportTargetById('user', userId), 'User is reported', reportFailed)}
        />
      )}
      {isOwnList && activeTab === TabName.Followers && (
        <SheetRow
          label="Remove user"
          isDanger
          disabled={isBusy}
          onPress={press(
            () => declineMyFollower(userId),
            'Follower is Removed',
            'Error on removing follower',
          )}
        />
      )}
      {isOwnList && activeTab === TabName.Following && (
        <SheetRow
          label="Unfollow user"
          isDanger
          disabled={isBusy}
          onPress={press(() => unfollow(userId), 'User is unfollowed', 'Error on unfollow')}
        />
      )}
    </Sheet>
  );
}
