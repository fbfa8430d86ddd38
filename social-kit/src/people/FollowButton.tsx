/*
 * Turns the state of a relationship into one button with the fitting label, icon and request. The
 * table holds a row for each state that has a next step, and a press runs that row's request for
 * the user through `useAction`, whose busy flag the button shows.
 */
import type { FollowInfo } from 'social-client/types';
import { UserRepository } from 'social-client/UserRepository';

import { useAction } from '../data/useAction';
import { PlusIcon } from '../elements/icons';
import { KitButton } from '../elements/KitButton';
import { KitIcon } from '../elements/KitIcon';
import { useKitTheme } from '../theme/ThemeProvider';

const { follow, unfollow, unBlockUser } = UserRepository.Relationship;

/**
 * A row's `icon` also decides the look: "pending" and "blocked" are outlined with their own icon,
 * while "none" has no such key and gets the plus without the outline.
 */
const steps = {
  none: { label: 'Follow', write: follow },
  pending: { label: 'Cancel request', write: unfollow, icon: 'cancelFollowRequest' },
  blocked: { label: 'Unblock user', write: unBlockUser, icon: 'blockOrUnblock' },
} as const;

type Props = { userId: string; status: FollowInfo['status'] };

/**
 * The next step towards following somebody. Nothing until the present state is known, and nothing once they are
 * followed.
 */
export function FollowButton({ userId, status }: Props) {
  const { base } = useKitTheme();
  const { isBusy, runAloud } = useAction();
  // Must stand before the lookup, as the table has no row for "accepted" or a missing status. It
  // comes after the hooks, which have to run on each render.
  if (!status || status === 'accepted') return null;
  const step = steps[status];
  const icon =
    'icon' in step ? (
      <KitIcon name={step.icon} color={base} width={24} height={20} />
    ) : (
      <PlusIcon color="#FFFFFF" width={18} height={16} />
    );
  return (
    <KitButton
      label={step.label}
      icon={icon}
      isOutlined={'icon' in step}
      isBusy={isBusy}
      onPress={() => void runAloud(() => step.write(userId))}
    />
  );
}
