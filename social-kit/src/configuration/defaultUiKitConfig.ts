import type { IConfigRaw } from './types';

/** What holds where an application gives no usable configuration. It has no colours of its own. */
export const defaultUiKitConfig: Omit<IConfigRaw, 'preferred_theme' | 'theme'> = {
  terminology: { community: 'Network', communities: 'Networks', member: 'Member' },
  excludes: ['*/story_tab_component/*'],
  customizations: {
    'select_target_page/*/*': { title: 'Share to' },
    'select_target_page/*/back_button': { back_icon: 'back.png' },
    'camera_page/*/*': { resolution: '720p' },
    'camera_page/*/close_button': { close_icon: 'close.png' },
    'create_story_page/*/*': {},
    'create_story_page/*/back_button': { back_icon: 'back.png', background_color: '#1234DB' },
    'create_story_page/*/aspect_ratio_button': {
      aspect_ratio_icon: 'aspect_ratio.png',
      background_color: '#1234DB',
    },
    'create_story_page/*/story_hyperlink_button': {
      hyperlink_button_icon: 'hyperlink_button.png',
      background_color: '#1234DB',
    },
    'create_story_page/*/hyper_link': { hyper_link_icon: 'hyper_link.png', background_color: '#1234DB' },
    'create_story_page/*/share_story_button': {
      share_icon: 'share_story_button.png',
      background_color: '#1234DB',
      hide_avatar: false,
    },
    'story_page/*/*': {},
    'story_page/*/progress_bar': { progress_color: '#UD1234' },
    'story_page/*/overflow_menu': { overflow_menu_icon: 'threeDot.png' },
    'story_page/*/close_button': { close_icon: 'close.png' },
    'story_page/*/story_impression_button': { impression_icon: 'impressionIcon.png' },
    'story_page/*/story_comment_button': { comment_icon: 'comment.png', background_color: '#1234DD' },
    'story_page/*/story_reaction_button': { reaction_icon: 'like.png', background_color: '#1243EE' },
    'story_page/*/create_new_story_button': {
      create_new_story_icon: 'plus.png',
      background_color: '#1243EE',
    },
    'story_page/*/speaker_button': { mute_icon: 'mute.png', unmute_icon: 'unmute.png' },
    '*/edit_comment_component/*': {},
    '*/edit_comment_component/cancel_button': { cancel_button_text: 'cancel' },
    '*/edit_comment_component/save_button': { save_button_text: 'Save' },
    '*/hyper_link_config_component/*': {},
    '*/hyper_link_config_component/done_button': { done_button_text: 'Done' },
    '*/hyper_link_config_component/cancel_button': { cancel_button_text: 'Cancel' },
    '*/comment_tray_component/*': {},
    '*/story_tab_component/*': {},
    '*/story_tab_component/story_ring': { progress_color: ['#339AF9', '#78FA58'] },
    '*/story_tab_component/create_new_story_button': { create_new_story_icon: 'plus.png' },
    '*/*/close_button': { close_icon: 'close.png' },
    '*/post_content/expert_badge': { icon: 'expertBadgeIcon', text: 'Expert' },
  },
};
