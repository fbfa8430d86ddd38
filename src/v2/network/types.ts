/**
 * Without `initialPostId` the network opens on no particular post.
 */
export type NetworkScreenProps = { initialPostId?: string };
