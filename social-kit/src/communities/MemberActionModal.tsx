/*
 * Builds the menu about one member: change of role, report or its undoing, and removal. The
 * rights, the tab it was opened from and the present report decide which rows appear. Each row
 * gets its behaviour from entry, so they share one busy flag and one order of steps.
 */
import { useTerms } from '../configuration/terms';
import { assignRolesToUsers, removeRolesFromUsers, updateCommunityMember } from '../data/communities';
import { reportTargetById, unReportTargetById, useIsReported } from '../data/reports';
import { sayRefused } from '../data/sayRefused';
import { useAction } from '../data/useAction';
import { Sheet } from '../elements/Sheet';
import { SheetRow } from '../elements/SheetRow';
import { useAuth } from '../session/AuthContextProvider';

type Props = {
  isOpen: boolean;
  onClose: () => void;
  /** Whom it is about. */
  userId: string;
  communityId: string;
  hasModeratorPermission: boolean;
  /** The menu was opened in the tab of the moderators. */
  isInModeratorTab: boolean;
};

/**
 * The type is spelled out because a plain array of this text would widen to string[] and lose the
 * exact role name.
 */
const MODERATOR: 'community-moderator'[] = ['community-moderator'];

/** What can be done about one member of a community. */
export function MemberActionModal({ isOpen, onClose, userId, communityId, ...rights }: Props) {
  const { hasModeratorPermission, isInModeratorTab } = rights;
  const { lower } = useTerms();
  const { client } = useAuth();
  const { isBusy, run } = useAction();
  // A closed menu passes no user, so the question is put only for a menu that is open. Until the
  // answer is there, the row offers to report.
  const { data: isReported } = useIsReported('user', isOpen ? userId : undefined);
  // Moderators can't change their own role, so nobody dismisses themselves here by mistake.
  const canChangeRole = hasModeratorPermission && userId !== client.userId;
  // Makes the properties that a SheetRow is spread with. The write is passed as a function and
  // starts only on a press; while one runs, every row is disabled.
  const entry = (label: string, write: () => Promise<unknown>) => ({
    label,
    disabled: isBusy,
    onPress: async () => {
      const hasDone = await run(write);
      // The menu closes first: a message would lie dimmed behind it.
      onClose();
      if (!hasDone) sayRefused();
    },
  });

  return (
    <Sheet isOpen={isOpen} onClose={onClose} label="Member menu">
      {canChangeRole && isInModeratorTab && (
        <SheetRow
          {...entry('Dismiss to member', () => removeRolesFromUsers(communityId, MODERATOR, [userId]))}
        />
      )}
      {canChangeRole && !isInModeratorTab && (
        <SheetRow
          {...entry('Promote to moderator', () => assignRolesToUsers(communityId, MODERATOR, [userId]))}
        />
      )}
      {isReported ? (
        <SheetRow {...entry('Undo Report', () => unReportTargetById('user', userId))} />
      ) : (
        <SheetRow {...entry('Report User', () => reportTargetById('user', userId))} />
      )}
      {hasModeratorPermission && (
        <SheetRow
          isDanger
          {...entry(`Remove from ${lower.community}`, () =>
            updateCommunityMember({ operation: 'REMOVE', communityId, memberIds: [userId] }),
          )}
        />
      )}
    </Sheet>
  );
}
