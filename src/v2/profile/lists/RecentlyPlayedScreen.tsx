import { LessonListScreen } from './LessonListScreen';
import { useRealRecentlyPlayed } from '@/v2/profile/rails/useRealRecentlyPlayed';
import type { PlaySessionByTitle } from '@/contexts/ShellContext';

type Props = { onBack: () => void; onPlay: PlaySessionByTitle };

const PAGE = 20;

export default function RecentlyPlayedScreen({ onBack, onPlay }: Props) {
  const { entries, isLoading, hasFailed, retry, hasMore, loadMore } = useRealRecentlyPlayed(PAGE);
  return (
    <LessonListScreen
      title="Recently played"
      items={entries}
      isLoading={isLoading}
      hasFailed={hasFailed}
      onRetry={retry}
      emptyText="Sessions you play will appear here."
      onBack={onBack}
      onPlay={onPlay}
      onLoadMore={hasMore ? loadMore : undefined}
    />
  );
}
