import type { OutcomeGoal } from '@/api/goals/types';
import type { OnToast, PlaySessionByTitle } from '@/contexts/ShellContext';
import type { PathCardModel } from '@/v2/catalogue/types';

export type PathsScreenProps = {
  onToast: OnToast;
  onPlayLesson: PlaySessionByTitle;
  selectedPath?: PathCardModel;
  selectedOutcome?: OutcomeGoal;
  onConsumeSelectedPathName: () => void;
  /** Above 0: open the list of all paths. */
  openAllRequest: number;
  onConsumeOpenAll: () => void;
  autoplayPathKey?: string;
  onConsumeAutoplay: () => void;
  /** The player lies over the tab. */
  isCovered?: boolean;
};
