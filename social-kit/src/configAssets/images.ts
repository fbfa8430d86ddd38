/** The kit's packaged pictures, by the names that a configuration gives them. */
export const configImages: Record<string, number> = {
  'mute.png': require('./icons/mute.png'),
  'unmute.png': require('./icons/unmute.png'),
  'aspect_ratio.png': require('./icons/aspect_ratio.png'),
  'hyperlink_button.png': require('./icons/hyperlink_button.png'),
  searchButtonIcon: require('./icons/search.png'),
  postCreationIcon: require('./icons/plus.png'),
  search: require('./icons/search.png'),
  clear: require('./icons/clear.png'),
  lockIcon: require('./icons/lockIcon.png'),
  officialBadgeIcon: require('./icons/officialBadgeIcon.png'),
  exploreCommunityIcon: require('./icons/exploreCommunityIcon.png'),
  badgeIcon: require('./icons/badgeIcon.png'),
  backButtonIcon: require('./icons/backButtonIcon.png'),
  menuIcon: require('./icons/menuIcon.png'),
  likeButtonIcon: require('./icons/likeButtonIcon.png'),
  commentButtonIcon: require('./icons/commentButtonIcon.png'),
  shareButtonIcon: require('./icons/shareButtonIcon.png'),
};

/** The empty feed's picture follows the appearance. */
export const emptyFeedImages: Record<'dark' | 'light', number> = {
  dark: require('./icons/emptyFeedIcon_dark.png'),
  light: require('./icons/emptyFeedIcon_light.png'),
};

/** Stands in for a person's or a file's missing picture. */
export const defaultAvatarUri: number = require('./icons/Placeholder.png');
export const defaultCommunityAvatarUri: number = require('./icons/communityAvatar.png');
export const previewLinkDefaultBackground: number = require('./icons/previewLinkDefaultBackground.png');
