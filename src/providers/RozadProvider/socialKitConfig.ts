/*
 * Builds the one configuration object that gives the social kit its colours, wording, icons and
 * pictures in this application. The customizations written here are keyed by paths of three parts,
 * page, component and element, with * in a part that names no particular one. The kit's defaults
 * are spread in first and these entries follow, so an entry under the same path replaces the
 * default whole and isn't merged with it. Nested calls of `at` put the longer paths together from
 * fragments, and small shared constants supply the entries that several places have in common.
 */
import { defaultUiKitConfig } from 'social-kit/configuration/defaultUiKitConfig';
import type { IConfigRaw } from 'social-kit/configuration/types';

import { NAMELESS_MEMBER } from '@/api/rozad/memberName';

/**
 * Taken from the kit's own configuration type, so that the fragments below are checked against the
 * same shape as the finished map, although their keys are still incomplete paths.
 */
type Customizations = IConfigRaw['customizations'];

/** Puts the name of a place in front of each key, as the kit's configuration needs it. */
const at = (place: string, entries: Customizations): Customizations =>
  Object.fromEntries(Object.entries(entries).map(([key, entry]) => [`${place}/${key}`, entry]));

/**
 * One object stands under three paths of the map, so changing it in place would change all three
 * components. A component that needs colours of its own should get a separate entry.
 */
const unchangedTheme = { theme: {} };
/**
 * For entries that show a picture with a label: pictured('Post', 'create_post_button') gives {
 * text: 'Post', image: 'create_post_button' }. Buttons without a label, such as those under
 * `media_attachment`, are written out with an image alone.
 */
const pictured = (text: string, image: string) => ({ text, image });

/**
 * The keys are bare element names and become valid paths only through `at`. Nested calls add the
 * parts from the inside out: `community_avatar` first becomes `my_communities/community_avatar`,
 * then `social_home_page/my_communities/community_avatar`. The search page uses the same row under
 * `community_search_result`, so an element added or changed here changes in both lists.
 */
const communityRow: Customizations = {
  community_avatar: {},
  community_display_name: {},
  community_private_badge: { icon: 'lockIcon' },
  community_official_badge: { icon: 'officialBadgeIcon' },
  community_category_name: {},
  community_members_count: {},
};

/**
 * Used for the detailed attachment panel of the post composer, where `camera_button` ends up as
 * `post_composer_page/detailed_media_attachment/camera_button`. The compact `media_attachment` bar
 * has entries of its own with the same image names but no text, so a renamed picture has to be
 * changed in both places.
 */
const mediaButtons = {
  camera_button: pictured('Camera', 'camera_button'),
  image_button: pictured('Photo', 'image_button'),
  video_button: pictured('Video', 'video_button'),
  file_button: pictured('Attachment', 'file_button'),
};

/** How the members' network looks and speaks in this application. */
export const socialKitConfig: IConfigRaw = {
  preferred_theme: 'dark',
  terminology: { community: 'Network', communities: 'Networks', member: NAMELESS_MEMBER },
  excludes: [],
  theme: {
    light: {
      primary_color: '#1FA2F0',
      secondary_color: '#12202F',
      base_color: '#12202F',
      base_shade1_color: '#4A8CB8',
      base_shade2_color: '#8EA4B8',
      base_shade3_color: '#A5A9B5',
      base_shade4_color: '#EEF2F8',
      alert_color: '#EF5350',
      background_color: '#EEF2F8',
    },
    dark: {
      primary_color: '#1FA2F0',
      secondary_color: '#EEF4FB',
      base_color: '#EEF4FB',
      base_shade1_color: '#CDD9E6',
      base_shade2_color: '#8EA4B8',
      base_shade3_color: '#5A7086',
      base_shade4_color: '#0E263A',
      alert_color: '#EF5350',
      background_color: '#0A1420',
    },
  },
  customizations: {
    ...defaultUiKitConfig.customizations,
    'select_target_page/*/*': {},
    'story_page/*/progress_bar': { progress_color: ['#339AF9', '#78FA58'] },
    '*/edit_comment_component/*': unchangedTheme,
    '*/hyper_link_config_component/*': unchangedTheme,
    '*/comment_tray_component/*': unchangedTheme,

    '*/*/community_official_badge': { icon: 'officialBadgeIcon' },
    '*/*/community_private_badge': { icon: 'lockIcon' },
    ...at('*/post_content', {
      moderator_badge: { icon: 'badgeIcon', text: 'Moderator' },
      expert_badge: { icon: 'expertBadgeIcon', text: 'Expert' },
      timestamp: {},
      menu_button: { icon: 'menuIcon' },
      post_content_view_count: {},
      reaction_button: { icon: 'likeButtonIcon', text: 'Like' },
      comment_button: { icon: 'commentButtonIcon', text: 'Comment' },
      share_button: { icon: 'shareButtonIcon', text: 'Share' },
    }),

    ...at('social_home_page', {
      '*/*': {},
      '*/newsfeed_button': { text: 'Newsfeed' },
      '*/explore_button': { text: 'Explore' },
      '*/my_communities_button': { text: 'My Networks' },
      'top_navigation/header_label': { text: 'Network' },
      'top_navigation/global_search_button': { icon: 'searchButtonIcon' },
      'top_navigation/post_creation_button': { icon: 'postCreationIcon' },
      'empty_newsfeed/illustration': { icon: 'emptyFeedIcon' },
      'empty_newsfeed/title': { text: 'Your Feed is empty' },
      'empty_newsfeed/description': { text: 'Find a network or create your own' },
      'empty_newsfeed/explore_communities_button': { icon: 'exploreCommunityIcon', text: 'Explore Network' },
      'empty_newsfeed/create_community_button': { icon: 'createCommunityIcon' },
      'newsfeed_component/*': {},
      'global_feed_component/*': {},
      'my_communities/*': {},
      ...at('my_communities', communityRow),
      'create_post_menu/*': {},
      'create_post_menu/create_post_button': pictured('Post', 'create_post_button'),
      'create_post_menu/create_story_button': pictured('Story', 'create_story_button'),
      'create_post_menu/create_poll_button': pictured('Poll', 'create_poll_button'),
      'create_post_menu/create_livestream_button': pictured('Livestream', 'create_livestream_button'),
    }),

    'post_detail_page/*/back_button': { icon: 'backButtonIcon' },
    'post_detail_page/*/menu_button': { icon: 'menuIcon' },

    'global_search_page/*/*': {},
    ...at('social_global_search_page', {
      '*/*': {},
      'top_search_bar/*': {},
      'top_search_bar/search_icon': { icon: 'search' },
      'top_search_bar/clear_button': { icon: 'clear' },
      'top_search_bar/cancel_button': { text: 'Cancel' },
      ...at('community_search_result', communityRow),
    }),

    ...at('post_composer_page', {
      '*/*': {},
      '*/close_button': { image: 'close_button' },
      '*/community_display_name': {},
      '*/create_new_post_button': { text: 'Post' },
      '*/edit_post_button': { text: 'Save' },
      '*/edit_post_title': { text: 'Edit post' },
      'media_attachment/*': {},
      'media_attachment/camera_button': { image: 'camera_button' },
      'media_attachment/image_button': { image: 'image_button' },
      'media_attachment/video_button': { image: 'video_button' },
      'media_attachment/file_button': { image: 'file_button' },
      'media_attachment/detailed_button': { image: 'detailed_button' },
      'detailed_media_attachment/*': {},
      ...at('detailed_media_attachment', mediaButtons),
    }),

    ...at('select_post_target_page/*', {
      close_button: { image: 'close_button' },
      my_timeline_avatar: {},
      title: { text: 'Post to' },
      my_timeline_text: { text: 'My Timeline' },
    }),
    'select_story_target_page/*/close_button': { image: 'close_button' },
    'select_story_target_page/*/title': { text: 'Share to' },
  },
};
