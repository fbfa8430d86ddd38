/*
 * Lets the application replace single steps of the kit. The provider lays the application's
 * entries over a full set of empty ones, and a component reads the result through useBehaviour,
 * calls the handler it finds there or takes the kit's own step.
 */
import { createContext, use, type PropsWithChildren } from 'react';
import type { Post } from 'social-client/types';

/**
 * Admits only an empty object, since any key would need a value of type never.
 */
type Nothing = Record<string, never>;

/** Where the application takes a step of its own instead of the kit's. What is left out stays the kit's. */
export type Behaviour = {
  RozadSocialHomePageBehaviour: { onChooseTab?: (tabLabel: string) => void };
  RozadGlobalFeedComponentBehavior: {
    /** False: the application has nothing of its own for this post, and the kit opens its page. */
    goToPostDetailPage?: (postId: string, metadata?: Post['metadata']) => Promise<boolean>;
  };
  RozadPostContentComponentBehavior: {
    goToUserProfilePage?: (user: { userId: string }) => void;
    goToCommunityProfilePage?: (community: { communityId: string; communityName: string }) => void;
  };
  RozadSocialHomeTopNavigationComponentBehaviour: { onPressCreate?: () => void };
  RozadCommunitySearchResultComponent: Nothing;
  RozadEmptyNewsFeedComponent: { onPressCreateCommunity?: () => void };
  RozadMyCommunitiesComponentBehaviour: { onPressCommunity?: () => void };
  RozadCreatePostMenuComponentBehavior: Nothing;
  RozadPostTargetSelectionPageBehavior: Nothing;
  RozadStoryTargetSelectionPageBehavior: Nothing;
};

/**
 * An empty object for every key lets readers look up a handler without first checking the entry: a
 * missing handler is simply undefined.
 */
const ownSteps: Behaviour = {
  RozadSocialHomePageBehaviour: {},
  RozadGlobalFeedComponentBehavior: {},
  RozadPostContentComponentBehavior: {},
  RozadSocialHomeTopNavigationComponentBehaviour: {},
  RozadCommunitySearchResultComponent: {},
  RozadEmptyNewsFeedComponent: {},
  RozadMyCommunitiesComponentBehaviour: {},
  RozadCreatePostMenuComponentBehavior: {},
  RozadPostTargetSelectionPageBehavior: {},
  RozadStoryTargetSelectionPageBehavior: {},
};

/**
 * The undefined default is how useBehaviour tells a missing provider from one without
 * replacements.
 */
const BehaviourContext = createContext<Behaviour | undefined>(undefined);

type Props = PropsWithChildren<{ behaviour?: Partial<Behaviour> }>;

/**
 * The merge is shallow: an entry from the application replaces the whole entry of that name.
 */
export const BehaviourProvider = ({ behaviour, children }: Props) => (
  <BehaviourContext value={{ ...ownSteps, ...behaviour }}>{children}</BehaviourContext>
);

export function useBehaviour() {
  const behaviour = use(BehaviourContext);
  if (!behaviour) throw new Error('useBehaviour must be used within a BehaviourProvider');
  return behaviour;
}
