/*
 * Stacks the shared layers over whatever branch is passed as children. The order of the siblings
 * is the order of the layers, so moving one changes what covers what. An open course or session
 * makes the branch inert, and an open session also marks the course as covered.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Inert } from '@/device/inert/Inert';
import { CourseOverlay } from '@/v2/shell/CourseOverlay';
import { ExpertVideoModal } from '@/v2/shell/ExpertVideoModal';
import { PlayerOverlay } from '@/v2/shell/PlayerOverlay';
import { Toast } from '@/v2/shell/Toast';
import { useNavBarInset } from '@/v2/shell/useNavBarInset';
import type { Shell } from '@/v2/shell/useShell';

type Props = PropsWithChildren<{
  shell: Shell;
  /**
   * Unset means that no course is open. Each branch passes its own, so closing it is left to the
   * branch too.
   */
  course?: Shell['overlays']['course'];
  onCloseCourse: () => void;
}>;

/**
 * A branch and what may lie over it, from back to front: a mentor's course, the player, the message, an expert's
 * video. What is covered is out of reach.
 */
export function ShellLayers({ shell, course, onCloseCourse, children }: Props) {
  // The course is keyed by author and first media: author 'x' gives `x-`, with media 'm' it gives
  // `x-m`. Another mentor or another starting item therefore mounts a fresh overlay.
  const { player, session, toast, onToast, youtubeId, setYoutubeId, openDiscussion } = shell;
  const navBarInset = useNavBarInset();
  return (
    <>
      <Inert when={!!course || !!session.card} style={styles.branch}>
        {children}
      </Inert>
      {course && (
        <CourseOverlay
          key={`${course.mentor.authorId}-${course.initialMediaId ?? ''}`}
          {...course}
          covered={!!session.card}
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

const styles = StyleSheet.create({ branch: { flex: 1 } });
