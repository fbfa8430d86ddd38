/*
 * Lays a mentor's course over the whole area of its parent and translates the course's play
 * requests for the shell. The plain play button becomes a video request with the mentor's `yt`,
 * while a lesson is passed on together with the id of its content group. That id comes from the
 * play context if there is one, otherwise from the mentor's `authorId`. Until the screen's code
 * has loaded, nothing is drawn in its place.
 */
import { Suspense } from 'react';
import { StyleSheet } from 'react-native';
import { useSystemBack } from '@/device/back';
import { Inert } from '@/device/inert/Inert';
import type { MentorCardModel } from '@/v2/models';
import type { OnToast } from '@/contexts/ShellContext';
import type { PlayRealLesson } from '@/v2/mentors/types';
import { CourseDetailScreen } from './shellScreens';

type Props = {
  mentor: MentorCardModel;
  /**
   * Handed on to the course screen unchanged; leaving it out is allowed.
   */
  initialMediaId?: string;
  /** The player lies over it. */
  covered: boolean;
  onBack: () => void;
  onToast: OnToast;
  onPlayVideo: (youtubeId: string) => void;
  onPlayRealLesson: PlayRealLesson;
};

/** A mentor's course over whatever is open. */
export function CourseOverlay({
  mentor,
  initialMediaId,
  covered,
  onBack,
  onToast,
  onPlayVideo,
  onPlayRealLesson,
}: Props) {
  // Registered by the overlay and not by the lazy screen, so it is in place while that is still
  // loading.
  useSystemBack(onBack);
  return (
    <Inert when={covered} style={styles.overlay}>
      <Suspense fallback={null}>
        <CourseDetailScreen
          mentor={mentor}
          initialMediaId={initialMediaId}
          onBack={onBack}
          onToast={onToast}
          onPlayLesson={() => onPlayVideo(mentor.yt)}
          onPlayRealLesson={(lesson, context) =>
            onPlayRealLesson(context?.contentGroup.id ?? mentor.authorId ?? '', lesson.id, lesson, context)
          }
        />
      </Suspense>
    </Inert>
  );
}

const styles = StyleSheet.create({ overlay: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 } });
