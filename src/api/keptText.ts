const DATE = '@date';

/**
 * A lesson's transcript isn't kept: it is long, lists don't show it, and the device's room is needed for what isn't
 * saved yet. `null` stands in its place, so that `useLessonWords` knows that there is one.
 */
const LEFT_OUT = 'lrcTranscript';

function write(this: Record<string, unknown>, name: string, value: unknown) {
  if (name === LEFT_OUT) return value ? null : undefined;
  const raw = this[name];
  return raw instanceof Date ? { [DATE]: raw.getTime() } : value;
}
const revive = (_: string, value: unknown) =>
  typeof value === 'object' && value && DATE in value ? new Date(value[DATE] as number) : value;

/** An answer as text, with its dates. */
export const textToKeep = (data: unknown) => JSON.stringify(data ?? null, write);

export function parseKept(text?: string): unknown {
  try {
    return JSON.parse(text ?? 'null', revive) ?? undefined;
  } catch {
    return undefined;
  }
}
