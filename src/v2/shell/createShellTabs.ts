import type { OutcomeGoal } from '@/api/goals/types';
import { clock } from '@/utils/clock';
import { createStore } from '@/utils/createStore';
import type { PathCardModel } from '@/v2/catalogue/types';
import type { FocusRequest } from '@/v2/feed/types';
import type { Places } from './createPlaces';
import { SHELL_TABS, TAB } from './tabs';

/** The selected tab, and what the rest of the shell asks of the tabs until they have taken it. */
export type ShellTabsState = {
  activeIndex: number;
  focusRequest?: FocusRequest;
  networkPost?: { postId: string; openedAt: number };
  selectedPath?: PathCardModel;
  selectedOutcome?: OutcomeGoal;
  openAllRequest: number;
  /** The path that plays as soon as it is shown. */
  autoplayPathKey?: string;
};

export function createShellTabs(places: Places, reportTab: (analyticsName: string) => void) {
  const store = createStore<ShellTabsState>({ activeIndex: TAB.forYou, openAllRequest: 0 });
  let focusCount = 0;

  /** Every change of tabs. What was asked of the tab that is left is forgotten, and the feed's drawer goes. */
  function show(activeIndex: number, request: Partial<ShellTabsState> = {}) {
    places.close('profile', 'drawer');
    store.set({
      activeIndex,
      ...(activeIndex !== TAB.network && { networkPost: undefined }),
      ...(activeIndex !== TAB.paths && { autoplayPathKey: undefined }),
      ...request,
    });
  }

  /** A press: the only change that analytics hear of. */
  function press(index: number) {
    // Beside a tablet's sidebar a course may be open: whoever presses a tab wants to see it.
    places.close('course');
    show(index);
    const tab = SHELL_TABS[index]?.analyticsName;
    if (tab) reportTab(tab);
  }

  return {
    store,
    show,
    press,
    showPath: (selectedPath: PathCardModel, autoplayPathKey?: string) =>
      show(TAB.paths, { selectedPath, autoplayPathKey }),
    showOutcome: (selectedOutcome: OutcomeGoal) => show(TAB.paths, { selectedOutcome }),
    showAllPaths: () => show(TAB.paths, { openAllRequest: store.get().openAllRequest + 1 }),
    focusFeedCard: (target: FocusRequest['target']) =>
      show(TAB.forYou, { focusRequest: { target, n: ++focusCount } }),
    /** The network, at one post or at its home. */
    openNetwork: (postId?: string) => {
      press(TAB.network);
      store.set({ networkPost: postId ? { postId, openedAt: clock.now() } : undefined });
    },
    consume: {
      onConsumeFocus: () => store.set({ focusRequest: undefined }),
      onConsumeSelectedPathName: () => store.set({ selectedPath: undefined, selectedOutcome: undefined }),
      onConsumeOpenAll: () => store.set({ openAllRequest: 0 }),
      onConsumeAutoplay: () => store.set({ autoplayPathKey: undefined }),
    },
  };
}
