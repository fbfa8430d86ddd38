import { currentUser } from '@/services/auth';
import { memberCache } from '@/services/memberStores';

const store = memberCache('last-answers');

const DATE = '@date';

function write(this: Record<string, unknown>, name: string, value: unknown) {
  const raw = this[name];
  return raw instanceof Date ? { [DATE]: raw.getTime() } : value;
}
const revive = (_: string, value: unknown) =>
  typeof value === 'object' && value && DATE in value ? new Date(value[DATE] as number) : value;

const keyOf = (name: string, args: unknown[]) => `${currentUser()?.uid}/${name}/${JSON.stringify(args)}`;

/** Keeps what a read gave on the device, for the member who asked. Call it before reading. */
export function keepLast(name: string, args: unknown[]) {
  const key = keyOf(name, args);
  return (data: unknown) => {
    if (key === keyOf(name, args)) store.set(key, JSON.stringify(data ?? null, write));
  };
}

export function lastAnswer(name: string, args: unknown[]): unknown {
  try {
    return JSON.parse(store.getString(keyOf(name, args)) ?? 'null', revive) ?? undefined;
  } catch {
    return undefined;
  }
}
