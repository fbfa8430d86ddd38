/** An entry of a list, with the post's menu, or the head of the post's own page, which has a menu itself. */
export const RozadPostContentComponentStyleEnum = { feed: 'feed', detail: 'detail' } as const;

export type PostStyle = keyof typeof RozadPostContentComponentStyleEnum;
