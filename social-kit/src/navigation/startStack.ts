import type { KitRoute, KitRoutes } from './routes';

export type InitialParams = {
  /** A post to show. */
  postId?: string;
  /** A community to show; both are needed. */
  communityId?: string;
  communityName?: string;
  /** Opens the composer in that community. */
  openCreatePost?: boolean;
  tags?: string[];
};

type Entry = { [Name in KitRoute]: { name: Name; params?: KitRoutes[Name] } }[KitRoute];

/** The screens that the network opens with, the last one in front. */
export function startStack(screen: KitRoute = 'Home', params: InitialParams = {}): Entry[] {
  const { postId, communityId, communityName, openCreatePost, tags } = params;
  if (postId) return [{ name: 'Home' }, { name: 'PostDetail', params: { postId } }];
  if (!communityId || !communityName) return [{ name: screen } as Entry];
  const community: Entry = {
    name: 'CommunityHome',
    params: { communityId, communityName, isModerator: false, isBackEnabled: true },
  };
  if (!openCreatePost) return [community];
  const target = { targetId: communityId, targetType: 'community', tags } as const;
  return [{ name: 'Home' }, community, { name: 'CreatePost', params: target }];
}
