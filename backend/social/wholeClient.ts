/** All of the client in one piece, for tests with several members; applications take the parts they need. */
export * from '../../social-client/Client';
export * from '../../social-client/FeedRepository';
export * from '../../social-client/PostRepository';
export * from '../../social-client/CommentRepository';
export * from '../../social-client/ReactionRepository';
export * from '../../social-client/PollRepository';
export * from '../../social-client/CommunityRepository';
export * from '../../social-client/CategoryRepository';
export * from '../../social-client/UserRepository';
export * from '../../social-client/FileRepository';
export * from '../../social-client/reports';
export * from '../../social-client/getRole';
export * from '../../social-client/getLinkPreview';
export * from '../../social-client/firstDelivery';
export * from '../../social-client/socialFileAddress';
