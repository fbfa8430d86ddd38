import { CommunityRepository } from 'social-client/CommunityRepository';
import type { User } from 'social-client/types';
import { UserRepository } from 'social-client/UserRepository';

import { TabName } from '../configuration/names';
import { useLastAnswer } from './useLastAnswer';
import { useMany } from './useMany';

/** Shorter texts would find everybody. */
const SHORTEST = 2;

/** Communities or people by name, for the search with two tabs. `searchResult` is null while there is none. */
export function useRozadGlobalSearchViewModel(displayName: string, searchType: string) {
  const isLongEnough = displayName.length >= SHORTEST;
  const isFor = (tab: string) => isLongEnough && searchType === tab;
  const communities = useMany(
    CommunityRepository.getCommunities,
    isFor(TabName.Communities) ? { displayName, membership: 'all', limit: 20 } : undefined,
  );
  const users = useMany(
    UserRepository.getUsers,
    isFor(TabName.Users) ? { displayName, limit: 20 } : undefined,
  );
  const { state, retry } = searchType === TabName.Users ? users : communities;
  return {
    searchResult: communities.data ?? users.data ?? null,
    onNextCommunityPage: communities.hasNextPage ? communities.loadMore : null,
    onNextUserPage: users.hasNextPage ? users.loadMore : null,
    /** Tells "nothing found" from "on its way" and "could not be read". */
    state: isLongEnough ? state : undefined,
    retry,
  };
}

/** Somebody who may be mentioned. */
export type MentionCandidate = User & { id: string; name: string };

const toCandidate = (user: User): MentionCandidate => ({ ...user, id: user.userId, name: user.displayName });

/** Whom the letters after an "@" may mean: in a private community its members, elsewhere everybody. */
export function useSearch(text = '', communityId = '', enabled = true) {
  const isForMembers = enabled && !!communityId;
  const isForAll = enabled && !communityId && text.length >= SHORTEST;
  const members = useLastAnswer(
    useMany(
      CommunityRepository.Membership.getMembers,
      isForMembers ? { communityId, search: text, limit: 5 } : undefined,
    ),
  );
  const users = useLastAnswer(
    useMany(UserRepository.getUsers, isForAll ? { displayName: text, limit: 5 } : undefined),
  );
  const people = (isForMembers && members.data?.map(({ user }) => user)) || (isForAll && users.data) || [];
  const { hasNextPage, loadMore } = isForMembers ? members : users;
  return {
    searchResult: people.map(toCandidate),
    getNextPage: hasNextPage ? loadMore : null,
  };
}
