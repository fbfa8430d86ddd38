import { deviceEvent } from '@/utils/deviceEvent';

/** A comment or, with `parentAuthorId`, a reply. */
export type WrittenComment = { commentId: string; parentAuthorId?: string };

/** Tells the application of each comment: it may count them. */
export const COMMENT_WRITTEN = deviceEvent<WrittenComment>('kit_comment_written');
