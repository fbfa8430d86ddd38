/** One line of a timed transcript. */
export type LrcLine = { timeMs: number; text: string };

const LINE = /^\[(\d{1,2}):(\d{2})\.(\d{2,3})\]\s*(.+)$/;

/** Reads a transcript in the LRC format. Whatever doesn't begin with a time is left out. */
export function parseLrc(transcript: string): LrcLine[] {
  const lines = transcript.split('\n').flatMap((piece) => {
    const [, minutes, seconds, fraction, text] = LINE.exec(piece.trim()) ?? [];
    if (!text) return [];
    const timeMs = Number(minutes) * 60_000 + Number(seconds) * 1000 + Number(fraction.padEnd(3, '0'));
    return [{ timeMs, text }];
  });
  return lines.sort((a, b) => a.timeMs - b.timeMs);
}

/** The last line whose time has come; -1 before the first one. */
export function getActiveLrcIndex(lines: readonly LrcLine[], positionMs: number) {
  const later = lines.findIndex(({ timeMs }) => !(timeMs <= positionMs));
  return (later < 0 ? lines.length : later) - 1;
}
