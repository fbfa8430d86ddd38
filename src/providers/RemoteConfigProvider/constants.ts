/*
 * Holds the built-in remote configuration: one flat table of texts, with the helpers and lists
 * that its structured entries are made from. Lists and objects go through JSON.stringify because
 * each entry has to be a text, like the values that come from the remote side, so a reader must
 * parse them. Numbers and switches are texts too, such as '70' and 'false'. The separate constants
 * are for readers that find a value empty or unusable.
 */
import { PUBLIC_BUCKET } from '@/defines';

/** Assumed when no onboarding version is found. */
export const REFERENCE_ONBOARDING_VERSION = '4.0';
/** Played by the audio step of the onboarding when the remote values name no lesson. */
export const FALLBACK_AUDIO_LESSON_ID = 'KeloUnlockLesson0002';
/**
 * Used twice: as text in the table below, and as a number when the configured target can't be read
 * as one above zero. Changing it here keeps both in step.
 */
export const DEFAULT_WEEKLY_REPS_TARGET = 3;

/**
 * Folder shared by the clips and, one level down, their thumbnails.
 */
const videos = 'onboarding/video-previews';
/**
 * The key names both files, so 'scaling' gives onboarding/video-previews/scaling.mp4 and
 * onboarding/video-previews/thumbnails/scaling.jpg. The portrait has a name of its own: 'ada'
 * gives onboarding/avatars/ada.jpg. These paths are relative, unlike the background of a question
 * step, which starts with PUBLIC_BUCKET. The number of views is the same for each video.
 */
const expertVideo = (
  id: number,
  key: string,
  title: string,
  expertName: string,
  avatar: string,
  relatedIntent: string,
) => ({
  id,
  key,
  thumbnail: `${videos}/thumbnails/${key}.jpg`,
  title,
  expertName,
  expertAvatar: `onboarding/avatars/${avatar}.jpg`,
  views: 28899,
  videoUrl: `${videos}/${key}.mp4`,
  relatedIntent,
});

/**
 * The order matters: the options of the second question are taken from relatedIntent in the order
 * of these entries, so launching comes first and networth last. Adding an entry adds an option
 * there, and rewording an intent changes the option and the video together, which keeps the two
 * texts equal.
 */
const expertVideos = {
  launching: expertVideo(
    1,
    'launching',
    'Grow without money: start smart not broke',
    'Dario Pellwyn',
    'dario',
    'Launching my business',
  ),
  scaling: expertVideo(2, 'scaling', 'The CEO Growth System', 'Ada Fenmoor', 'ada', 'Scaling my business'),
  investing: expertVideo(
    3,
    'investing',
    'Turning tech noise into real business advantage',
    'Joon Merriday',
    'joon',
    'Making profitable investments',
  ),
  networth: expertVideo(
    4,
    'networth',
    'The only number you should care about',
    'Celia Ostrand',
    'celia',
    'Reaching a Net Worth Milestone',
  ),
};

/**
 * The \n in a label is a deliberate line break. It survives the trip through JSON and is a real
 * line break again after parsing.
 */
const boardOfExperts = [
  { id: 1, image: 'onboarding/avatars/tech_vc.jpg', badge: 'MASTER SALES', label: 'Tech VC' },
  { id: 2, image: 'onboarding/avatars/legendary.jpg', badge: 'SCALE SYSTEMS', label: 'Legendary\nMentor' },
  {
    id: 3,
    image: 'onboarding/avatars/wall_street_investor.jpg',
    badge: 'NEGOTIATE LIKE A CEO',
    label: 'Wall Street\nInvestor',
  },
];

/**
 * The icon is given without folder or extension: 'founder_owner_grind' becomes
 * onboarding/founder_owner_grind.jpg. The member count is a ready-made text, the same for each
 * circle, and not a number to calculate with.
 */
const circle = (id: string, title: string, subtitle: string, icon: string) => ({
  id,
  title,
  subtitle,
  members: '1.2k',
  icon: `onboarding/${icon}.jpg`,
});
const networkCircles = [
  circle(
    'community-peer-1',
    'Getting Started With Kelo',
    'Mindset & Performance',
    'getting_started_with_kelo',
  ),
  circle('community-peer-1', 'Founder/Owner Grind', 'Business Growth', 'founder_owner_grind'),
  circle('community-peer-2', 'Tax & Wealth Management', 'Money & Life', 'tax_and_wealth_management'),
  circle('community-peer-3', 'Vetted Recommendations', 'Investment Strategy', 'vetted_recommendations'),
];

/**
 * Makes one question screen. The image is named without extension, so 'step2Overlay' becomes
 * PUBLIC_BUCKET followed by onboarding/step2Overlay.jpg. No slash is put between the two, so the
 * base has to bring its own.
 */
const questionStep = (title: string, options: string[], image: string) => ({
  title,
  options,
  buttonText: 'Continue',
  backgroundImage: `${PUBLIC_BUCKET}onboarding/${image}.jpg`,
});

/**
 * What holds for every key that the remote table leaves out. All are texts. `<bold>` marks emphasis, and
 * `<<<first_name>>>`, `<<<pillar>>>` and `<<<bg_goal>>>` are filled in when shown.
 */
export const DEFAULT_REMOTE_CONFIG = {
  onboarding_version: '4.0',
  onboarding_flow_version: '4.0',
  onboarding_v4_audio_lesson_id: 'KeloUnlockLesson0001',
  onboarding_week_overview_variant: 'false',
  limited_home_completion_percent: '70',
  weekly_strategic_reps_target: String(DEFAULT_WEEKLY_REPS_TARGET),
  homeFeedBootstrapEnabled: 'true',

  intro_title: "Start a journey of <bold>self growth</bold> with courses from world's top experts",
  intro_button: 'Start your growth journey',
  intro_image: `${PUBLIC_BUCKET}onboarding/signup-intro.png`,

  welcome_heading: 'Hey there <<<first_name>>>,',
  welcome_title: 'Starting now, you’ll have a <bold>coach & mentor</bold> by your side!',
  welcome_image: `${PUBLIC_BUCKET}onboarding/breakscreen-welcome.png`,
  welcome_button: 'Continue',
  people_title: '<bold>Who inspires</bold> you the most?',
  people_description: '* We use this to show you content aligned to their philosophies and methods.',
  people_button: 'Continue',
  pre_pillar_heading: 'Did you know that..',
  pre_pillar_title:
    'here at Kelo we use a <bold>smart algorithm</bold> to generate your personalized growth plan',
  pre_pillar_image: `${PUBLIC_BUCKET}onboarding/breakscreen-pre-pillar.png`,
  pre_pillar_button: 'Continue',
  bg_pillar_title: 'On <bold>which of these pillars</bold> you want to focus on?',
  bg_pillar_description: '* We’ll use it to tailor your growth plan for best results.',
  bg_pillar_button: 'Continue',
  bg_goal_title: 'What would you like to <bold>achieve first?</bold>',
  bg_goal_description: '* Choose the one goal that could change your life.',
  bg_goal_button: 'Continue',
  post_goal_heading: '<<<first_name>>>,',
  post_goal_title:
    'You’re in good company!\nWe helped more than 49% people achieve their <bold><<<pillar>>></bold> goals faster <bold><<<bg_goal>>></bold>.',
  post_goal_image: `${PUBLIC_BUCKET}onboarding/breakscreen-post-goal.png`,
  post_goal_button: 'Continue',
  motivated_title: 'How motivated are you to <bold>start today?</bold>',
  motivated_description: '* Motivation plays a key role in the effort you’re willing to put in.',
  motivated_button: 'Continue',
  commit_heading: 'You reached the last step!',
  commit_title: 'Write down your goal like a <bold>promise to yourself.</bold>',

  new_onboarding_step1_config: JSON.stringify(
    questionStep(
      'Are you building toward your first $1M or past it?',
      ['Under $1M', '$1M-$15M', 'Over $15M'],
      'question1Overlay',
    ),
  ),
  new_onboarding_step2_config: JSON.stringify(
    questionStep(
      'What are you solving for right now?',
      Object.values(expertVideos).map(({ relatedIntent }) => relatedIntent),
      'step2Overlay',
    ),
  ),
  new_onboarding_expert_videos: JSON.stringify(expertVideos),
  new_onboarding_board_of_experts: JSON.stringify(boardOfExperts),
  new_onboarding_network_circles: JSON.stringify(networkCircles),
};

/**
 * Derived from the table, so a new default becomes a valid key by itself. Annotating the table as
 * a record of strings would widen this to plain string and lose the check on misspelt keys.
 */
export type RemoteConfigKey = keyof typeof DEFAULT_REMOTE_CONFIG;
