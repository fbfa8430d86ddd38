/*
 * Keeps the level drawer mounted from its first opening on, and passes its actions to the places,
 * the diagnostic and the level destinations. The places decide whether it is open; the component's
 * own state only remembers the last mode.
 */
import { useState } from 'react';

import { useSystemBack } from '@/device/back';
import { StreakDrawerScreen } from '@/v2/shell/shellScreens';
import { usePlace } from '@/v2/shell/usePlace';
import type { Shell } from '@/v2/shell/useShell';
import { openLevelDestination } from './openLevelDestination';

/** The level drawer: created at its first opening; while it closes it goes on showing what it showed. */
export function DrawerPlace({ shell, anchorTop }: { shell: Shell; anchorTop?: number }) {
  const { diagnostic, places, say } = shell;
  const mode = usePlace(places, 'drawer')?.mode;
  const [lastMode, setLastMode] = useState(mode);
  // Set while rendering, so the drawer isn't drawn with the old mode first. The comparison ends
  // the repeated render, and a closed drawer, which has no mode, leaves the remembered one alone.
  if (mode && mode !== lastMode) setLastMode(mode);
  useSystemBack(places.back, !!mode);

  // Stays below the hooks, which must run in every render.
  if (!lastMode) return null;
  const close = () => places.close('drawer');
  return (
    <StreakDrawerScreen
      isOpen={!!mode}
      mode={mode ?? lastMode}
      onChangeMode={(changed) => places.open({ at: 'drawer', mode: changed })}
      onClose={close}
      anchorTop={anchorTop}
      onToast={say}
      onNavigateReq={(requirement) => openLevelDestination(shell, requirement)}
      diagScores={diagnostic.scores}
      onViewDiagnosticReport={() => {
        close();
        places.open({ at: 'report' });
      }}
    />
  );
}
