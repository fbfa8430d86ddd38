/*
 * Puts the member's page together from several independent sources: the profile context, the
 * progress hook, the daily, recent and downloads hooks, and the list handed in through props. Each
 * source loads and fails by itself, so a slow or broken one affects only what it feeds. The local
 * `section` function turns a count and a load state into the props of a `Section`, which then
 * picks between placeholder, retry, empty text and content. Lists are cut to a short preview here,
 * and `onPressAll` leads to the whole of each by its key.
 */
import { use } from 'react';
import { View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { ReflectionEntry } from '@/api/journal/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { PageFrame } from '@/v2/components/PageFrame';
import { DiagnosticCard } from '@/v2/growth/DiagnosticCard';
import { diagnosticCardState } from '@/v2/growth/diagnosticCardState';
import { useRealProfileProgress } from '@/v2/growth/useRealProfileProgress';
import { useRealDownloads } from '@/v2/profile/downloads/useRealDownloads';
import { LessonRow } from '@/v2/profile/rails/LessonRow';
import { useRealDailySessions } from '@/v2/profile/rails/useRealDailySessions';
import { useRealRecentlyPlayed } from '@/v2/profile/rails/useRealRecentlyPlayed';
import type { ProfileFlowProps } from '@/v2/profile/types';
import { themed } from '@/v2/theme/themed';
import { useRailCardSizeV2 } from '@/v2/theme/useV2Theme';
import { DownloadRows } from './DownloadRows';
import { GrowthCard } from './GrowthCard';
import { IdentityRow } from './IdentityRow';
import { MissionCard } from './MissionCard';
import { MyListRail } from './MyListRail';
import { Section } from './Section';
import { RecentNoteCard, RecentReflectionCard } from './WrittenCards';

/**
 * Cuts only what the rail draws. The section still counts all of `saved`.
 */
const RAIL_LENGTH = 8;
/**
 * Asked of the daily and recent hooks as their limit, and applied by hand to the reflections.
 */
const ROWS = 3;

/**
 * What the signature doesn't take apart stays in `props`, and that object goes whole to
 * `diagnosticCardState`.
 */
type Props = Omit<ProfileFlowProps, 'initialTarget' | 'onClose' | 'scheme' | 'onToast' | 'findSavedGroup'> & {
  onBack: () => void;
  onPressGear: () => void;
  onOpenSavedGroup: (group: ContentGroup) => void;
  /** The key of a list: "session", "list", "recent", "note", "reflection" or "downloads". */
  onPressAll: (key: string) => void;
};

/**
 * The part of a load state that `section` reads. A source without `hasFailed` or `retry` fits too,
 * and then no retry is offered.
 */
type SectionLoad = { isLoading: boolean; hasFailed?: boolean; retry?: () => void };

/**
 * An unreadable date parses to NaN, which would make the sort's comparisons meaningless. As 0 it
 * counts as 1970 and lands behind the dated entries.
 */
const timeOf = ({ date }: ReflectionEntry) => Date.parse(date) || 0;
/**
 * Sorts a copy, because `sort` works in place and the array belongs to the progress hook. The cut
 * comes after the sort: of entries from days 1, 4, 2 and 3 it keeps 4, 3 and 2.
 */
const newestFirst = (reflections: readonly ReflectionEntry[]) =>
  [...reflections].sort((one, other) => timeOf(other) - timeOf(one)).slice(0, ROWS);

/** The member at a glance: today's missions, all that was reached, and the latest of each list. */
export function ProfileScreen({ onBack, onPressGear, onPressAll, onPlaySession, ...props }: Props) {
  const styles = useStyles();
  const railCard = useRailCardSizeV2();
  // There may be no current profile. Both lists then fall back to empty, and the sum below is 0.
  const { savedItems = [], lessonFavorites = [] } = use(ProfileContext).currentProfile ?? {};
  // The profile's own lists can tell that something is kept before the entries of `myList` are
  // there. Only then is the rail's height reserved; otherwise `SectionRoom` uses the height it
  // remembers, or its default.
  const keepsSomething = savedItems.length + lessonFavorites.length > 0;
  const member = useRealProfileProgress();
  const daily = useRealDailySessions(ROWS);
  const recent = useRealRecentlyPlayed(ROWS);
  const downloads = useRealDownloads();

  // Follows the two forms that `MyListRail` can draw, so no place in the rail stays blank. The
  // count is taken after this filter: a list with only undrawable entries counts as empty.
  const saved = props.myList.filter((item) => item.contentGroup || (item.lessonId && item.realLesson));
  const reflections = newestFirst(member.recentReflections.items);
  // Becomes 0 or 1 for `section`, which asks only whether there is anything at all.
  const hasDownloads = downloads.paths.length + downloads.sessions.length > 0;

  /** A section says that it is empty only once that is known, and shows what it has although the rest failed. */
  const section = (key: string, count: number, load: SectionLoad, emptyText: string) => ({
    // With a count of 2 and a failed load, the loading flag is false and both text and retry are
    // undefined, so the two rows show. With 0 and a failed load, text and retry are both set, and
    // `Section` puts the retry first. With 0 while loading, the text is set as well, but the
    // placeholder stands in front of it.
    onPressAll: () => onPressAll(key),
    isLoading: !count && load.isLoading,
    emptyText: count ? undefined : emptyText,
    onRetry: !count && load.hasFailed ? load.retry : undefined,
  });

  // The children of a section are created even when it shows something else in their place, so
  // they have to cope with empty lists. The rail is left out altogether when nothing is saved.
  return (
    <PageFrame title="Your progress" onBack={onBack} bar="appearing" contentStyle={styles.content}>
      <IdentityRow
        fullName={member.fullName}
        email={member.email}
        joined={member.joinedDate}
        longestStreak={member.longestStreak}
        diagScores={props.diagScores}
        onPressGear={onPressGear}
      />
      <MissionCard progress={member.progress} hasLoaded={member.hasLoaded} onRetry={member.retryProgress} />
      <GrowthCard progress={member.progress} />
      <DiagnosticCard
        {...diagnosticCardState(props)}
        onPress={props.onPressDiagnostic}
        onPressRetake={props.onPressRetake}
      />
      <Section
        {...section(
          'session',
          daily.sessions.length,
          daily,
          'Play an KELO session of the day to see it here.',
        )}
        title="Your daily sessions"
      >
        {daily.sessions.map((item) => (
          <LessonRow key={item.lesson.id} item={item} onPlay={onPlaySession} />
        ))}
      </Section>
      <Section
        {...section(
          'list',
          saved.length,
          props.myListLoad,
          'Sessions and courses you save will appear here.',
        )}
        title="My list"
        height={keepsSomething ? railCard.height : undefined}
      >
        {saved.length > 0 && (
          <MyListRail
            items={saved.slice(0, RAIL_LENGTH)}
            onPlay={onPlaySession}
            onOpenGroup={props.onOpenSavedGroup}
            onRemoveGroup={props.onRemoveRealMyListItem}
          />
        )}
      </Section>
      <Section
        {...section('recent', recent.entries.length, recent, 'Sessions you play will appear here.')}
        title="Recently played"
      >
        {recent.entries.map((item) => (
          <LessonRow key={item.lesson.id} item={item} onPlay={onPlaySession} />
        ))}
      </Section>
      <Section
        {...section(
          'note',
          member.recentNotes.items.length,
          member.recentNotes,
          'Notes you take while listening will appear here.',
        )}
        title="My notes"
      >
        <View style={styles.cards}>
          {member.recentNotes.items.map((note) => (
            <RecentNoteCard key={note.id} note={note} />
          ))}
        </View>
      </Section>
      <Section
        {...section(
          'reflection',
          reflections.length,
          member.recentReflections,
          'Your answered reflections will appear here.',
        )}
        title="My reflections"
      >
        <View style={styles.cards}>
          {reflections.map((reflection) => (
            <RecentReflectionCard
              key={`${reflection.questionKey} ${reflection.date}`}
              reflection={reflection}
            />
          ))}
        </View>
      </Section>
      <Section
        {...section(
          'downloads',
          Number(hasDownloads),
          downloads,
          'Download a path or session to listen offline.',
        )}
        title="My downloads"
      >
        <DownloadRows downloads={downloads} onPlay={onPlaySession} />
      </Section>
    </PageFrame>
  );
}

/**
 * `MyListRail` takes this same `cardMx` back with a negative margin so that its cards can run past
 * the padding. Change the two together.
 */
const useStyles = themed(({ tokens }) => ({
  content: { gap: 32, paddingHorizontal: tokens.cardMx },
  cards: { gap: 12 },
}));
