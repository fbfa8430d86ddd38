import { recordCommunityContribution } from '@/api/levels';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';

/** Counts towards the member's level; the comment stands whatever comes of it. */
export async function creditComment(commentId: string, parent?: { userId: string }) {
  await recordCommunityContribution({
    kind: parent ? 'reply' : 'comment',
    commentId,
    parentAuthorId: parent?.userId,
  });
  requestLevelRefresh();
}
