import { use } from 'react';
import { ProfileContext } from '@/contexts/ProfileContext';
import { markExplicitPathPick } from '@/v2/catalogue/currentPath';
import type { PathCardModel } from '@/v2/models';
import { DiagnosticResultsScreen } from '@/v2/shell/shellScreens';
import type { Shell } from '@/v2/shell/useShell';

export function ReportPlace({ shell }: { shell: Shell }) {
  const { diagnostic, places, tabs, say } = shell;
  const { currentProfile } = use(ProfileContext);
  if (!diagnostic.scores) return null;

  function choosePath(path: PathCardModel, playKey?: string) {
    void markExplicitPathPick(currentProfile?.id, currentProfile?.pathSelectedAt);
    places.close('report');
    tabs.showPath(path, playKey);
  }

  return (
    <DiagnosticResultsScreen
      scores={diagnostic.scores}
      submissions={diagnostic.history}
      onToast={say}
      onRetake={() => {
        places.close('report');
        diagnostic.openSurvey();
      }}
      onDone={() => places.close('report')}
      onOpenCourse={(mentor) => places.open({ at: 'course', mentor })}
      onSelectPath={(path) => choosePath(path)}
      onPlayPath={(path) => choosePath(path, path.contentGroupId || path.name)}
    />
  );
}
