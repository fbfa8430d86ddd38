const DATE = '@date';

function write(this: Record<string, unknown>, name: string, value: unknown) {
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
