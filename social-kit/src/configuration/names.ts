/** What the network calls the size of a picture when it is fetched. */
export const ImageSizeState = { small: 'small', medium: 'medium', large: 'large', full: 'full' } as const;

/** The tabs of communities, people and searches, by the labels they show. */
export const TabName = {
  NewsFeed: 'NewsFeed',
  Explore: 'Explore',
  Timeline: 'Timeline',
  Gallery: 'Gallery',
  Communities: 'Communities',
  Accounts: 'Accounts',
  Members: 'Members',
  Moderators: 'Moderators',
  MyCommunities: 'My Communities',
  Videos: 'Videos',
  Photos: 'Photos',
  Following: 'Following',
  Followers: 'Followers',
  Users: 'Users',
} as const;

/** A post holds media of one kind. */
export const mediaAttachment = { image: 'image', video: 'video', file: 'file' } as const;
