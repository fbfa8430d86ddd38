/*
 * Shows the member's kept entries as a rail of equally sized cards. Each entry takes one of two
 * forms: with a `contentGroup` it becomes a bookmark card that opens or removes that group,
 * otherwise its `realLesson` becomes a lesson card that plays. Width, height and gap come from one
 * theme hook, so the list and the cards inside it agree on their size.
 */
import { View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import { SnapList } from '@/device/scrolling/SnapList';
import { LessonCard } from '@/v2/components/LessonCard';
import type { MyListEntry } from '@/v2/profile/myList';
import { BookmarkCard } from '@/v2/profile/rails/BookmarkCard';
import { usePageWidthV2, useRailCardSizeV2, useV2Theme } from '@/v2/theme/useV2Theme';

type Props = {
  /**
   * An entry with neither a group nor a lesson would draw nothing and still take up a place, so
   * `ProfileScreen` drops those before it passes the list in.
   */
  items: readonly MyListEntry[];
  onPlay: PlaySessionByTitle;
  onOpenGroup: (group: ContentGroup) => void;
  onRemoveGroup: (contentGroupId: string) => void;
};

export function MyListRail({ items, onPlay, onOpenGroup, onRemoveGroup }: Props) {
  const { tokens, isTablet } = useV2Theme();
  const { width, height, gap } = useRailCardSizeV2();
  // With a page of 390 and a card of 300 the phone inset is (390 - 300) / 2 = 45. A card wider
  // than the page gives 0, not a negative inset.
  const pageWidth = usePageWidthV2();
  // On phones each card comes to rest in the middle of the page.
  const inset = isTablet ? tokens.cardMx : Math.max(0, Math.round((pageWidth - width) / 2));
  return (
    <SnapList
      label="My list"
      data={items}
      keyOf={({ contentGroupId, lessonId }) => `${contentGroupId ?? ''}/${lessonId ?? ''}`}
      itemSize={width}
      gap={gap}
      inset={inset}
      style={{ height, marginHorizontal: -tokens.cardMx }}
      render={({ contentGroup, realLesson, ...item }) =>
        contentGroup ? (
          <BookmarkCard
            title={item.title}
            meta={item.meta}
            color={item.color}
            imageUrl={item.imageUrl}
            ctaLabel="Open course"
            onPress={() => onOpenGroup(contentGroup)}
            onRemove={() => onRemoveGroup(contentGroup.id)}
          />
        ) : (
          realLesson && (
            // The card brings the margin that it has in the feed, but the rail has its own.
            <View style={{ height, marginHorizontal: -tokens.cardMx }}>
              <LessonCard
                lesson={realLesson}
                index={-1}
                height={height}
                swipeDisabled
                onPressPlay={() => onPlay(realLesson.title, item.color, realLesson)}
              />
            </View>
          )
        )
      }
    />
  );
}
