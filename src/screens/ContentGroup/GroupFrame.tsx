/*
 * Gives collections and bundles the same screen: a sticky header with back and list buttons, a
 * scrolling page for the children, and the mini player below. The scroll handler on the page and
 * the animation value in the header come from one hook and belong together. On mounting it also
 * reports the opening, built from the group and whatever the screen adds.
 */
import { use, useEffect, useEffectEvent, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import type { ContentGroup } from '@/api/contentGroup/types';
import { NavigationStickyHeader } from '@/components/frame/NavigationStickyHeader';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { useScrollAnimation } from '@/components/frame/useScrollAnimation';
import { AddedToMyListIcon, AddToMyListIcon } from '@/components/icons';
import { MiniPlayer } from '@/components/miniPlayer/MiniPlayer';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { useSavedGroup } from '@/hooks/useSavedGroup';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';

type Props = PropsWithChildren<{
  group: ContentGroup;
  /** Names the place that the screen was opened from. */
  context?: string;
  /** What is reported of the opening besides the group itself. */
  opening?: Partial<Parameters<typeof EVENTS.open_group>[0]>;
  /** The title stands in the header from the start, because nothing else shows it. */
  hasTitleBar?: boolean;
}>;

/** The screen of one collection or bundle: a header that puts it on the member's list, and what scrolls under it. */
export function GroupFrame({ group, context, opening, hasTitleBar = false, children }: Props) {
  const { sendEvent } = use(AnalyticsContext);
  // One saved state drives the icon, the label and what a press on the header's button does, so
  // they change together.
  const { isSaved, toggle } = useSavedGroup(group.id);
  const { scrollAnimation, onScroll } = useScrollAnimation();
  const title = group.title ?? '';

  // An effect event reads the current props without being a dependency, so the effect below can
  // keep its empty list. The fields of opening are spread last and win over those of the group. A
  // missing or empty context is sent as "unknown".
  const reportOpening = useEffectEvent(
    () =>
      void sendEvent(
        EVENTS.open_group({
          contentGroupId: group.id,
          contentGroupTitle: group.title,
          contentGroupType: group.type,
          pillar: group.pillarType,
          category: group.category ?? '',
          expertise: group.pillarExpertise,
          context: context || 'unknown',
          ...opening,
        }),
      ),
  );
  // The empty list ties the report to mounting: a later render, such as one after saving the
  // group, sends nothing more.
  useEffect(() => reportOpening(), []);

  // With hasTitleBar the title is there from the start. Otherwise it is passed as scrollTitle
  // alone and told to fade in, since the page's head already shows it.
  return (
    <ProjectScreenContainer
      header={
        <NavigationStickyHeader
          scrollAnimation={scrollAnimation}
          title={hasTitleBar ? title : undefined}
          scrollTitle={title}
          shouldTitleFadeIn={!hasTitleBar}
          hasSimpleBack
          onCustom={() => void toggle({ group, context })}
          CustomIcon={isSaved ? AddedToMyListIcon : AddToMyListIcon}
          customLabel={isSaved ? 'Remove from my list' : 'Add to my list'}
        />
      }
    >
      <Animated.ScrollView
        style={styles.page}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        onScroll={onScroll}
        scrollEventThrottle={16}
      >
        {children}
      </Animated.ScrollView>
      <MiniPlayer addChinPadding />
    </ProjectScreenContainer>
  );
}

/**
 * flexGrow lets short content still fill the page.
 */
const styles = StyleSheet.create({ page: { flex: 1 }, content: { flexGrow: 1, paddingBottom: 48 } });
