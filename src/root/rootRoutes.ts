/*
 * Holds the table of root screens: for each its transition, its lazily loaded component and, for
 * some, who may open it by address. The navigation component turns the entries into stack screens,
 * and keeps only one of them when an update is demanded. The address functions search the same
 * table by name, both to open a path and to write one. An entry therefore settles navigation and
 * addresses together, and a screen without an address shows that of a screen beneath it. The home
 * screen's loader also starts work of its own before the import.
 */
import { createElement, type ComponentType } from 'react';
import type { StackNavigationOptions } from '@react-navigation/stack';

import { askForFeedAhead } from '@/api/homeFeed/ahead';
import { lazyScreen } from '@/device/waiting/lazyScreen';
import type { OnboardingParams, RootRouteName, TabParams } from '@/navigation/routes';
import {
  crossFadeIn,
  modalAnimationOptions,
  pushAnimationOptions,
  pushAnimationsAndDisableGesture,
  pushAnimationsAndEnableGesture,
  transparentModal,
  transparentModalAndEnableGestures,
} from '@/navigation/transitions';
import { createRemoteConfig } from '@/providers/RemoteConfigProvider/createRemoteConfig';
import { getKeptRemoteConfigValues } from '@/providers/RemoteConfigProvider/utils';
import { HomeGround } from './HomeGround';

/**
 * Names must be unique: lookups take the first match, and the name is the React key of the stack
 * screen.
 */
export type RootRoute = {
  /**
   * Also the first part of the address, so 'Settings' is found at '/Settings' and a new name moves
   * the screen to a new path. 'Onboarding', 'ForceUpdate' and 'RedesignPreview' are compared as
   * plain text elsewhere, and have to change there too.
   */
  name: RootRouteName;
  /**
   * Set on the single screen, so these win over the navigator's `screenOptions` where both name
   * the same option.
   */
  options: StackNavigationOptions;
  /**
   * The screens take different props, hence `any`. The compiler won't notice a component that
   * doesn't fit its route.
   */
  screen: ComponentType<any>;
  /**
   * Who may open the screen by its address in the browser. Without it the screen has none: it needs a record,
   * or a step taken before it. `nested` names the screens inside it that have one as well.
   */
  address?: {
    /**
     * A visitor gets in only where this says 'visitor'. A member gets into a visitor's screen only
     * by a name in `nestedForMembers`, never by the outer name alone. Newcomers are no choice
     * here, as `stateOf` turns them away before it looks at the table.
     */
    for: 'member' | 'visitor';
    /**
     * The order matters: the first name is laid beneath the one asked for, as the way back.
     * '/App/Journal' opens 'Home' with 'Journal' on top, and '/App/Home' just 'Home'. The first
     * name is also taken as the open one when a route has neither a state nor a `screen`
     * parameter. A name that isn't listed makes the whole path open nothing.
     */
    nested?: readonly (keyof TabParams | keyof OnboardingParams)[];
    /** Those inside a visitor's screen that members may open. */
    nestedForMembers?: readonly (keyof OnboardingParams)[];
  };
};

/**
 * Shared by the entries with nothing nested, so a change here reaches them all. `as const` keeps
 * the type at the literal 'member'; as a mere string it would not fit `for`.
 */
const member = { for: 'member' } as const;

// The screens that the application may start with.
export const onboardingScreen = lazyScreen(() => import('@/onboarding/OnboardingNavigator'));
/**
 * The loader runs when the lazy screen asks for its module, not when this table is read.
 */
export const homeScreen = lazyScreen(() => {
  // Built on the spot, because a loader is no component and can't read the context of
  // `RemoteConfigProvider`.
  const config = createRemoteConfig(getKeptRemoteConfigValues());
  // Asked before the import and not awaited, so the feed and the screen's code load side by side.
  // Awaiting it would hold the code back until the feed has answered. With the setting off only
  // the import is left.
  if (config.isHomeFeedBootstrapEnabled()) void askForFeedAhead();
  return import('@/v2/shell/V2AppShell');
});

/**
 * Three routes use this one component: 'SeeAll', 'SeeAllLessons' and 'RecentlyPlayedSeeAll'. A
 * change to the screen therefore has to suit all of them.
 */
const seeAllScreen = lazyScreen(() => import('@/screens/SeeAll/SeeAll'));

/** Every root route. What no start opens with is fetched when it is first shown. */
export const rootRoutes: readonly RootRoute[] = [
  {
    name: 'ForceUpdate',
    options: pushAnimationsAndDisableGesture,
    screen: lazyScreen(() => import('@/screens/ForceUpdate/ForceUpdate')),
  },
  {
    name: 'Onboarding',
    options: pushAnimationOptions,
    screen: onboardingScreen,
    address: {
      for: 'visitor',
      nested: ['Login', 'LoginSignup', 'LoginExistingAccount', 'LoginForgotPassword'],
      // No screen leads to the first onboarding. Where the application is tried out, addresses do.
      nestedForMembers: process.env.EXPO_PUBLIC_LOCAL_BACKEND
        ? ['OnboardingSteps', 'OnboardingStartHere']
        : undefined,
    },
  },
  {
    name: 'App',
    options: pushAnimationOptions,
    screen: lazyScreen(() => import('@/screens/Tabs/TabNavigator')),
    address: { for: 'member', nested: ['Home', 'Library', 'Experts', 'Journal', 'Network'] },
  },
  {
    name: 'RedesignPreview',
    options: { ...crossFadeIn, cardOverlayEnabled: true, cardOverlay: () => createElement(HomeGround) },
    screen: homeScreen,
    address: member,
  },
  {
    name: 'LimitedHome',
    options: pushAnimationOptions,
    screen: lazyScreen(() => import('@/screens/LimitedHome/LimitedHome')),
    address: member,
  },
  {
    name: 'Account',
    options: pushAnimationOptions,
    screen: lazyScreen(() => import('@/screens/Account/Account')),
    address: member,
  },
  {
    name: 'JournalForm',
    options: modalAnimationOptions,
    screen: lazyScreen(() => import('@/screens/Journal/form/JournalForm')),
  },
  {
    name: 'LearningPath',
    options: pushAnimationOptions,
    screen: lazyScreen(() => import('@/screens/LearningPath/LearningPathOnboardingNavigator')),
  },
  {
    name: 'LearningPathDetails',
    options: pushAnimationOptions,
    screen: lazyScreen(() => import('@/screens/LearningPath/details/LearningPathDetails')),
    address: member,
  },
  {
    name: 'JournalPickDate',
    options: modalAnimationOptions,
    screen: lazyScreen(() => import('@/screens/Journal/pickDate/JournalPickDate')),
    address: member,
  },
  {
    name: 'ProjectWebView',
    options: pushAnimationsAndEnableGesture,
    screen: lazyScreen(() => import('@/screens/ProjectWebView/ProjectWebView')),
  },
  {
    name: 'Player',
    options: pushAnimationOptions,
    screen: lazyScreen(() => import('@/screens/Player/PlayerNavigator')),
  },
  {
    name: 'KeyTakeaways',
    options: transparentModalAndEnableGestures,
    screen: lazyScreen(() => import('@/screens/Notes/KeyTakeaways')),
  },
  {
    name: 'AddNote',
    options: { ...transparentModalAndEnableGestures, ...pushAnimationsAndEnableGesture },
    screen: lazyScreen(() => import('@/screens/Notes/AddNote')),
  },
  {
    name: 'DailyKelo',
    options: pushAnimationsAndEnableGesture,
    screen: lazyScreen(() => import('@/screens/DailyKelo/DailyKelo')),
    address: member,
  },
  {
    name: 'DownloadedItemDrawer',
    options: { ...transparentModal, ...crossFadeIn },
    screen: lazyScreen(() => import('@/screens/Downloads/DownloadedItemDrawer')),
  },
  {
    name: 'ManageDownloads',
    options: pushAnimationsAndEnableGesture,
    screen: lazyScreen(() => import('@/screens/Downloads/ManageDownloads')),
    address: member,
  },
  {
    name: 'ManageCollectionDownloads',
    options: pushAnimationsAndEnableGesture,
    screen: lazyScreen(() => import('@/screens/Downloads/ManageCollectionDownloads')),
  },
  { name: 'SeeAll', options: pushAnimationsAndEnableGesture, screen: seeAllScreen },
  { name: 'SeeAllLessons', options: pushAnimationsAndEnableGesture, screen: seeAllScreen },
  {
    name: 'CollectionDetails',
    options: pushAnimationsAndEnableGesture,
    screen: lazyScreen(() => import('@/screens/ContentGroup/CollectionDetails')),
  },
  {
    name: 'BundleDetails',
    options: pushAnimationsAndEnableGesture,
    screen: lazyScreen(() => import('@/screens/ContentGroup/BundleDetails')),
  },
  {
    name: 'SavedSeeAll',
    options: pushAnimationsAndEnableGesture,
    screen: lazyScreen(() => import('@/screens/SeeAll/SavedSeeAll')),
    address: member,
  },
  { name: 'RecentlyPlayedSeeAll', options: pushAnimationsAndEnableGesture, screen: seeAllScreen },
  {
    name: 'Settings',
    options: pushAnimationsAndEnableGesture,
    screen: lazyScreen(() => import('@/screens/Account/Settings')),
    address: member,
  },
  {
    name: 'EditAccountDetails',
    options: pushAnimationsAndEnableGesture,
    screen: lazyScreen(() => import('@/screens/Account/EditAccountDetails')),
    address: member,
  },
  {
    name: 'OnboardingDrawer',
    options: { ...transparentModal, ...crossFadeIn },
    screen: lazyScreen(() => import('@/onboarding/checklist/OnboardingDrawer')),
    address: member,
  },
  {
    name: 'SessionCompletion',
    options: pushAnimationsAndDisableGesture,
    screen: lazyScreen(() => import('@/screens/SessionCompletion/SessionCompletion')),
  },
  {
    name: 'OnboardingChecklistStepDrawer',
    options: { ...transparentModal, ...crossFadeIn },
    screen: lazyScreen(() => import('@/onboarding/checklist/OnboardingChecklistStepDrawer')),
  },
];
