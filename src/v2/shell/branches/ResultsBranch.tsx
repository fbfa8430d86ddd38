/*
 * Shows the diagnostic's scores and past submissions, and leads on to a retake, a mentor's course
 * or a path. The course here hangs on `resultsMentor`, apart from the `course` that the other
 * branches use.
 */
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import { ShellLayers } from './ShellLayers';
import { DiagnosticResultsScreen } from '@/v2/shell/shellScreens';
import type { Shell } from '@/v2/shell/useShell';

export function ResultsBranch({ shell, scores }: { shell: Shell; scores: DiagnosticScores }) {
  // Playing a path passes a second argument: its `contentGroupId`, or its name if the id is
  // missing or empty.
  const { diagnostic, overlays, onToast } = shell;
  const closeCourse = () => overlays.setResultsMentor(undefined);
  return (
    <ShellLayers
      shell={shell}
      course={overlays.resultsMentor && { mentor: overlays.resultsMentor }}
      onCloseCourse={closeCourse}
    >
      <DiagnosticResultsScreen
        scores={scores}
        submissions={diagnostic.history}
        onToast={onToast}
        onRetake={() => {
          diagnostic.closeResults();
          diagnostic.startFresh();
        }}
        onDone={() => {
          // Without this the mentor would stay set, and the course would lie over the results when
          // they open next.
          closeCourse();
          diagnostic.closeResults();
        }}
        onOpenCourse={overlays.setResultsMentor}
        onSelectPath={(path) => overlays.choosePath(path)}
        onPlayPath={(path) => overlays.choosePath(path, path.contentGroupId || path.name)}
      />
    </ShellLayers>
  );
}
