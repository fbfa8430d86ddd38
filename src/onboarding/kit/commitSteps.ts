/** How far a hold has come: at rest, begun, past the half, and sealed. */
export type CommitStep = 0 | 1 | 2 | 3;

export function commitStep(scale: number, fullScale: number, isFinished: boolean): CommitStep {
  'worklet';
  if (isFinished || scale >= fullScale) return 3;
  if (scale === 1) return 0;
  return scale / fullScale < 0.5 ? 1 : 2;
}
