import { recordCommunityContribution } from '@/api/levels';
import { requestLevelRefresh } from '@/v2/lib/levelEvents';

/** Has a comment counted towards the member's level. If that fails, the comment stays all the same. */
export async function creditComment(commentId: string, parent?: { userId: string }) {
  await recordCommunityContribution({
    kind: parent ? 'reply' : 'comment',
    commentId,
    parentAuthorId: parent?.userId,
  });
  requestLevelRefresh();
}
