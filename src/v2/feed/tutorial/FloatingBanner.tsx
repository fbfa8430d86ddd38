import { TutorialBanner } from './TutorialBanner';
import { useBannerPlace } from './useBannerPlace';
import type { OnboardTutorialState } from './useOnboardTutorial';

/** The first steps over the feed, where there is room for them. */
export function FloatingBanner(tutorial: OnboardTutorialState) {
  const { bottom } = useBannerPlace();
  return bottom !== undefined && <TutorialBanner {...tutorial} bottom={bottom} />;
}
