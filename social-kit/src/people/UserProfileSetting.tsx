/*
 * Shows the settings for the person in the route: a single edit row if that is the member,
 * otherwise unfollow, report and block. The rows for others go through `press`, which runs a write
 * with the person's id by way of `runAloud`, while `isBusy` lays the loading overlay over the
 * page. Which rows appear, and what the block row does, follows from the status.
 */
import { UserRepository } from 'social-client/UserRepository';

import { reportTargetById } from '../data/reports';
import { useAction } from '../data/useAction';
import { useOne } from '../data/useOne';
import { KitIcon } from '../elements/KitIcon';
import { LoadingOverlay } from '../elements/LoadingOverlay';
import { LoadState } from '../elements/LoadState';
import { SettingPage } from '../elements/SettingPage';
import { SettingRow } from '../elements/SettingRow';
import type { KitScreenProps } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import { useKitTheme } from '../theme/ThemeProvider';
import { SettingIcon } from './SettingIcon';

const { blockUser, getFollowInfo, unBlockUser, unfollow } = UserRepository.Relationship;

/** What can be done about a member of the network; one's own profile is edited here. */
export default function UserProfileSetting({ navigation, route }: KitScreenProps<'UserProfileSetting'>) {
  const { user, follow } = route.params;
  const { userId } = user;
  const { client } = useAuth();
  const { base } = useKitTheme();
  const { isBusy, runAloud } = useAction();
  const follows = useOne(getFollowInfo, userId);
  // The loaded status wins; the one from the route fills in until then. Opened with 'accepted',
  // the page offers "Unfollow" at once and drops it if the loaded status is 'none'.
  const status = follows.data?.status ?? follow;

  if (client.userId === userId)
    return (
      <SettingPage title="Basic info">
        <SettingRow
          label="Edit Profile"
          icon={<SettingIcon name="editIcon" />}
          hasArrow
          onPress={() => navigation.navigate('EditProfile', { user })}
        />
      </SettingPage>
    );
  // Reached when neither the route nor the query gives a status. It has to come after the check
  // for one's own profile, which needs no status and would otherwise wait for one.
  if (!status) return <LoadState state={follows.state} retry={follows.retry} what="the settings" />;

  const isBlocked = status === 'blocked';
  // Takes the write itself, not a call to it, and fills in the id on the press: `press(unfollow)`
  // ends as `unfollow(userId)`. `void` drops the promise, since `onPress` has no use for it.
  const press = (write: (id: string) => Promise<unknown>) => () => void runAloud(() => write(userId));
  return (
    <>
      <SettingPage title="Manage">
        {status === 'accepted' && (
          <SettingRow label="Unfollow" icon={<SettingIcon name="unfollow" />} onPress={press(unfollow)} />
        )}
        <SettingRow
          label="Report user"
          icon={<SettingIcon name="reportOutLine" />}
          onPress={press((id) => reportTargetById('user', id))}
        />
        <SettingRow
          label={isBlocked ? 'Unblock user' : 'Block user'}
          icon={<KitIcon name="blockOrUnblock" color={base} width={28} height={28} />}
          onPress={press(isBlocked ? unBlockUser : blockUser)}
        />
      </SettingPage>
      <LoadingOverlay isLoading={isBusy} />
    </>
  );
}
