/*
 * Shows the diagnostic's report, or a frame that explains why there are no scores yet. From the
 * report the member can go on to a course, a new survey or a path. The last two close the report
 * first; a course is opened without closing it.
 */
import { use } from 'react';

import { ProfileContext } from '@/contexts/ProfileContext';
import { markExplicitPathPick } from '@/v2/catalogue/currentPath';
import type { PathCardModel } from '@/v2/catalogue/types';
import { LoadState } from '@/v2/components/LoadState';
import { PageFrame } from '@/v2/components/PageFrame';
import { DiagnosticResultsScreen } from '@/v2/shell/shellScreens';
import type { Shell } from '@/v2/shell/useShell';

export function ReportPlace({ shell }: { shell: Shell }) {
  const { diagnostic, places, tabs, say } = shell;
  const { currentProfile } = use(ProfileContext);
  const close = () => places.close('report');

  // Without scores, `unknown` tells the cases apart: present and not failed means loading, failed
  // offers a retry, and absent means that there is no report yet, which shows the empty text.
  if (!diagnostic.scores) {
    const { unknownDiag: unknown } = diagnostic.state;
    return (
      <PageFrame title="Your report" onBack={close}>
        <LoadState
          isLoading={!!unknown && !unknown.hasFailed}
          hasFailed={unknown?.hasFailed}
          retry={unknown?.retry}
          what="your report"
          emptyText="Your first check-in leads to your report."
        />
      </PageFrame>
    );
  }

  function choosePath(path: PathCardModel, playKey?: string) {
    // Not awaited: the member sees the path without waiting for the pick to be marked.
    void markExplicitPathPick(currentProfile?.id, currentProfile?.pathSelectedAt);
    // `showPath` closes only the profile and the drawer, so the report must be closed here or it
    // would still be open over the paths.
    close();
    tabs.showPath(path, playKey);
  }

  return (
    <DiagnosticResultsScreen
      scores={diagnostic.scores}
      submissions={diagnostic.history}
      onToast={say}
      onRetake={() => {
        close();
        diagnostic.openSurvey();
      }}
      onDone={close}
      onOpenCourse={(mentor) => places.open({ at: 'course', mentor })}
      onSelectPath={(path) => choosePath(path)}
      onPlayPath={(path) => choosePath(path, path.contentGroupId || path.name)}
    />
  );
}
