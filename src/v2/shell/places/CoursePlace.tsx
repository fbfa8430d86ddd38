/*
 * Draws a mentor's course and turns what the member does there into calls on the places and the
 * player. The waiting frame and the screen itself share one way out, which closes the course and
 * nothing else. While the player covers it, the course stays mounted but inert, so it is still
 * there when the player goes.
 */
import { StyleSheet } from 'react-native';

import type { MentorCardModel } from '@/contexts/ShellContext';
import { Inert } from '@/device/inert/Inert';
import { LateScreen } from '@/device/waiting/LateScreen';
import { Passing } from '@/v2/shell/Passing';
import { CourseDetailScreen } from '@/v2/shell/shellScreens';
import type { Shell } from '@/v2/shell/useShell';
import { WayBack } from './WayBack';

type Props = {
  shell: Shell;
  place: { mentor: MentorCardModel; initialMediaId?: string };
  /** The player lies over it. */
  isCovered: boolean;
};

/** A mentor's course over whatever was open. */
export function CoursePlace({ shell, place: { mentor, initialMediaId }, isCovered }: Props) {
  const { places, player, say } = shell;
  // A real lesson is played under the id of its context's group, or under the mentor's `authorId`
  // if it comes without a context. `onPlayLesson` bypasses the player: it opens the video place
  // with `mentor.yt`.
  return (
    <Inert when={isCovered} style={StyleSheet.absoluteFill}>
      <WayBack places={places} />
      <LateScreen onBack={() => places.close('course')}>
        <Passing by="fade" screen={CourseDetailScreen} style={StyleSheet.absoluteFill}>
          <CourseDetailScreen
            mentor={mentor}
            initialMediaId={initialMediaId}
            onBack={() => places.close('course')}
            onToast={say}
            onPlayLesson={() => places.open({ at: 'video', youtubeId: mentor.yt })}
            onPlayRealLesson={(lesson, context) =>
              player.playRealLesson(
                context?.contentGroup.id ?? mentor.authorId ?? '',
                lesson.id,
                lesson,
                context,
              )
            }
          />
        </Passing>
      </LateScreen>
    </Inert>
  );
}
