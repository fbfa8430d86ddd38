/*
 * Turns a search result or a mention candidate into a `ResultRow` and opens its page when pressed.
 * Both shapes are first reduced to one id and a community flag, on which the row, the extra lines
 * and the navigation all rest. Under `memo` a row is redrawn when `target` is another object, even
 * one with equal contents.
 */
import { memo } from 'react';

import { counted } from '@/utils/counted';
import type { MentionCandidate } from '../data/search';
import { useKitNavigation } from '../navigation/routes';
import { CommunityLines } from './CommunityLines';
import { ResultRow } from './ResultRow';

export type SearchTarget = {
  targetId: string;
  targetType: 'community' | 'user';
  displayName: string;
  categoryIds?: readonly string[];
  avatarFileId?: string;
  avatarCustomUrl?: string;
  /**
   * Zero is shown as a count; only undefined leaves the members out.
   */
  membersCount?: number;
};

type Props = {
  target: SearchTarget | MentionCandidate;
  onPress?: (target: SearchTarget | MentionCandidate) => void;
  /** Whether a press opens the community or the profile. */
  userProfileNavigateEnabled?: boolean;
};

/** What a search has found. A suggested mention is a person. */
export const SearchItem = memo(function SearchItem({
  target,
  onPress,
  userProfileNavigateEnabled = true,
}: Props) {
  const navigation = useKitNavigation();
  const { displayName, avatarFileId, avatarCustomUrl } = target;
  // Only a `SearchTarget` has `targetId`. A mention leaves this undefined, so it is drawn as a
  // user and its id comes from `userId`.
  const found = 'targetId' in target ? target : undefined;
  const isCommunity = found?.targetType === 'community';
  const id = found ? found.targetId : (target as MentionCandidate).userId;

  // `onPress` doesn't replace the navigation: by default both happen, the callback first.
  function open() {
    onPress?.(target);
    if (!userProfileNavigateEnabled) return;
    if (isCommunity) navigation.navigate('CommunityHome', { communityId: id, communityName: displayName });
    else navigation.navigate('UserProfile', { userId: id });
  }

  return (
    <ResultRow
      type={isCommunity ? 'community' : 'user'}
      id={id}
      name={displayName}
      avatarFileId={avatarFileId}
      avatarCustomUrl={avatarCustomUrl}
      onPress={open}
    >
      {isCommunity && (
        <CommunityLines
          categoryId={found.categoryIds?.[0]}
          members={found.membersCount === undefined ? undefined : counted(found.membersCount, 'member')}
        />
      )}
    </ResultRow>
  );
});
