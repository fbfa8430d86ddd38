import { TutorialBanner } from './TutorialBanner';
import { useBannerBottom } from './useBannerPlace';
import type { OnboardTutorialState } from './useOnboardTutorial';

/** The first steps over the feed, where there is room for them. */
export function FloatingBanner(tutorial: OnboardTutorialState) {
  const bottom = useBannerBottom();
  return bottom !== undefined && <TutorialBanner {...tutorial} bottom={bottom} />;
}
