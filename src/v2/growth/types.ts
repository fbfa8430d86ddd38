import type { DrawerMode, OnToast } from '@/contexts/ShellContext';
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';

export type StreakDrawerScreenProps = {
  isOpen: boolean;
  mode: DrawerMode;
  onChangeMode: (mode: DrawerMode) => void;
  onClose: () => void;
  /** The height of the feed's header, under which the drawer hangs. */
  anchorTop?: number;
  onToast: OnToast;
  onNavigateReq: (key: string) => void;
  diagScores?: DiagnosticScores;
  onViewDiagnosticReport: () => void;
};
