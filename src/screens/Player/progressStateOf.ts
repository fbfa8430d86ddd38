import type { WeeklyRepsState } from '@/contexts/ProfileContext';
import type { RootParams } from '@/navigation/routes';

type ProgressState = RootParams['SessionCompletion']['progressState'];

/** How far the member's week is; nothing without a counted lesson. */
export function progressStateOf(weeklyReps: WeeklyRepsState | null): ProgressState | undefined {
  const { count = 0, target = 3 } = weeklyReps ?? {};
  if (count >= target) return '3_of_3';
  if (count === 2) return '2_of_3';
  return count === 1 ? '1_of_3' : undefined;
}
