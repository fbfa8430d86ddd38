import type { FollowInfo } from 'social-client/types';

type Known = {
  isOwn: boolean;
  /** Undefined until it is known. */
  status?: FollowInfo['status'];
  isPrivateNetwork?: boolean;
};

/** What stands under the head of somebody's profile. */
export function profileContent({ isOwn, status, isPrivateNetwork }: Known) {
  if (isOwn || status === 'accepted') return 'posts';
  if (status === 'blocked') return 'nothing';
  if (!status || isPrivateNetwork === undefined) return 'unknown';
  return isPrivateNetwork ? 'private' : 'posts';
}
