/*
 * Lays out the tab pages. The feed stays mounted whatever tab is selected; it is hidden with
 * `display: 'none'` and frozen a moment later. Any other tab is mounted when selected and removed
 * when left, so it keeps no state of its own in between. Each page has its own error boundary, and
 * an index without a page gets a placeholder.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { LateScreen } from '@/device/waiting/LateScreen';
import { useLingering } from '@/hooks/useLingering';
import { AppErrorBoundary } from '@/providers/SentryProvider/AppErrorBoundary';
import type { ForYouScreenProps } from '@/v2/feed/types';
import type { JournalScreenProps } from '@/v2/journal/types';
import type { MentorsScreenProps } from '@/v2/mentors/types';
import type { NetworkScreenProps } from '@/v2/network/types';
import type { PathsScreenProps } from '@/v2/paths/types';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { Frozen } from './Frozen';
import { PlaceholderScreen } from './PlaceholderScreen';
import * as screens from './shellScreens';
import { TabPage } from './TabPage';
import { SHELL_TABS, TAB } from './tabs';

// A change elsewhere in the shell redraws none of these.
const ForYouTab = memo(screens.ForYouScreen);
/**
 * `memo` compares props shallowly, so this holds only while the caller passes the same callbacks
 * and objects from one draw to the next.
 */
const MentorsTab = memo(screens.MentorsScreen);
const JournalTab = memo(screens.JournalScreen);

/** The change to another tab ends first, then the hidden feed stops working. */
const FREEZE_AFTER_MS = 250;

type Props = {
  activeIndex: number;
  /** A change of member creates a new feed. */
  feedIdentity: string;
  /**
   * Spread into the feed as they are; `feedIdentity` serves only as its key.
   */
  forYou: ForYouScreenProps;
  paths: PathsScreenProps;
  mentors: MentorsScreenProps;
  journal: JournalScreenProps;
  /**
   * `identity` is a key, not a prop of the screen: a new value mounts the network anew.
   */
  network: NetworkScreenProps & { identity: string };
};

/** The feed, which stays, and beside it the one other tab that is selected. */
export function ShellTabs({ activeIndex, feedIdentity, forYou, paths, mentors, journal, network }: Props) {
  const { sideRailWidth } = useV2Theme();
  const isFeedHidden = activeIndex !== TAB.forYou;
  // Turns true at once when the feed is shown, but stays true for `FREEZE_AFTER_MS` after it is
  // hidden.
  const isFeedAwake = useLingering(!isFeedHidden, FREEZE_AFTER_MS);
  const { identity, ...networkProps } = network;

  // Functions, so that only the selected page's element is created. The feed has no entry: its
  // index gives undefined here, and it is drawn separately.
  const selected = {
    [TAB.paths]: () => <screens.PathsScreen {...paths} />,
    [TAB.mentors]: () => <MentorsTab {...mentors} />,
    [TAB.journal]: () => <JournalTab {...journal} />,
    [TAB.network]: () => <screens.NetworkScreen key={identity} {...networkProps} />,
  }[activeIndex];

  return (
    <View style={[styles.area, { marginRight: sideRailWidth }]}>
      <View style={[styles.area, isFeedHidden && styles.hidden]}>
        <Frozen when={!isFeedAwake}>
          <AppErrorBoundary area="tab-0">
            <TabPage kind="feed">
              <LateScreen>
                <ForYouTab key={feedIdentity} {...forYou} />
              </LateScreen>
            </TabPage>
          </AppErrorBoundary>
        </Frozen>
      </View>
      {selected && (
        <AppErrorBoundary key={activeIndex} area={`tab-${activeIndex}`}>
          <TabPage kind={SHELL_TABS[activeIndex].page}>
            <LateScreen>{selected()}</LateScreen>
          </TabPage>
        </AppErrorBoundary>
      )}
      {isFeedHidden && !selected && <PlaceholderScreen label={SHELL_TABS[activeIndex]?.title ?? 'Kelo'} />}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  hidden: { display: 'none' },
});
