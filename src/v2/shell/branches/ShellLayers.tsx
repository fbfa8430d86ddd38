import { CourseOverlay } from '@/v2/shell/CourseOverlay';
import { ExpertVideoModal } from '@/v2/shell/ExpertVideoModal';
import { PlayerOverlay } from '@/v2/shell/PlayerOverlay';
import { Toast } from '@/v2/shell/Toast';
import { useNavBarInset } from '@/v2/shell/useNavBarInset';
import type { Shell } from '@/v2/shell/useShell';

type Props = { shell: Shell; course?: Shell['overlays']['course']; onCloseCourse: () => void };

/** What may lie over a branch, from back to front: a mentor's course, the player, the message, an expert's video. */
export function ShellLayers({ shell, course, onCloseCourse }: Props) {
  const { player, toast, onToast, youtubeId, setYoutubeId, openDiscussion } = shell;
  const navBarInset = useNavBarInset();
  return (
    <>
      {course && (
        <CourseOverlay
          key={`${course.mentor.authorId}-${course.initialMediaId ?? ''}`}
          {...course}
          onBack={onCloseCourse}
          onToast={onToast}
          onPlayVideo={setYoutubeId}
          onPlayRealLesson={player.playRealLesson}
        />
      )}
      <PlayerOverlay
        player={player}
        navBarInset={navBarInset}
        onToast={onToast}
        onOpenDiscussion={openDiscussion}
      />
      <Toast message={toast.message} onHide={toast.hideToast} />
      <ExpertVideoModal youtubeId={youtubeId} onClose={() => setYoutubeId(undefined)} />
    </>
  );
}
