import { use, useEffect, useState } from 'react';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import type { FocusRequest } from '@/v2/feed/types';
import { SHELL_TABS, TAB } from './tabs';

const FREEZE_AFTER_MS = 250;

export type NetworkPostRequest = { postId: string; openedAt: number };

/** The selected tab, and what other parts of the shell ask of the tabs. */
export function useShellTabs() {
  const { sendEvent } = use(AnalyticsContext);
  const [activeIndex, setActiveIndex] = useState(0);
  const [frozenFor, setFrozenFor] = useState<number>();
  const [networkPostRequest, setNetworkPostRequest] = useState<NetworkPostRequest>();
  const [focusRequest, setFocusRequest] = useState<FocusRequest>();
  const [focusCount, setFocusCount] = useState(0);

  // The change of tabs ends first, then the hidden feed stops working.
  useEffect(() => {
    if (activeIndex === TAB.forYou) return;
    const timer = setTimeout(() => setFrozenFor(activeIndex), FREEZE_AFTER_MS);
    return () => {
      clearTimeout(timer);
      setFrozenFor(undefined);
    };
  }, [activeIndex]);

  /** Every change of tabs, pressed or not. Leaving the Network forgets the post that it was opened on. */
  function showTab(index: number) {
    setActiveIndex(index);
    if (index !== TAB.network) setNetworkPostRequest(undefined);
  }

  return {
    activeIndex,
    feedFrozen: frozenFor !== undefined && activeIndex !== TAB.forYou,
    networkPostRequest,
    focusRequest,
    showTab,
    /** A press: the only change that analytics hear of. */
    pressTab: (index: number) => {
      showTab(index);
      const tab = SHELL_TABS[index]?.analyticsName;
      if (tab) void sendEvent(EVENTS.tab_view({ tab }));
    },
    openNetworkPost: setNetworkPostRequest,
    focusFeedCard: (target: FocusRequest['target']) => {
      showTab(TAB.forYou);
      setFocusCount(focusCount + 1);
      setFocusRequest({ target, n: focusCount + 1 });
    },
    consumeFocus: () => setFocusRequest(undefined),
  };
}

export type ShellTabs = ReturnType<typeof useShellTabs>;
