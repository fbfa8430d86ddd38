/*
 * Connects the recently played hook to the shared lesson page, which draws the rows and the
 * footer.
 */
import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import { useRealRecentlyPlayed } from '@/v2/profile/rails/useRealRecentlyPlayed';
import { LessonListScreen } from './LessonListScreen';

type Props = { onBack: () => void; onPlay: PlaySessionByTitle };

const PAGE = 20;

export default function RecentlyPlayedScreen({ onBack, onPlay }: Props) {
  // What remains after the entries and paging are taken out is the load state. Without more to
  // fetch, `loadMore` is withheld and the button disappears.
  const { entries, hasMore, loadMore, ...load } = useRealRecentlyPlayed(PAGE);
  return (
    <LessonListScreen
      title="Recently played"
      items={entries}
      load={load}
      emptyText="Sessions you play will appear here."
      onBack={onBack}
      onPlay={onPlay}
      onLoadMore={hasMore ? loadMore : undefined}
    />
  );
}
