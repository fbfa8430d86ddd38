const DATE = '@date';

/**
 * The words of a lesson, which are long: a list does without, and what isn't saved yet needs the room. Null says that
 * there are some (`useLessonWords`).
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
