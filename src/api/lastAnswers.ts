import { currentUser } from '@/services/auth';
import { memberCache } from '@/services/memberStores';
import { parseKept, textToKeep } from './keptText';

const store = memberCache('last-answers');

const keyOf = (name: string, args: unknown[]) => `${currentUser()?.uid}/${name}/${JSON.stringify(args)}`;

/** Keeps what a read gave on the device, for the member who asked. Call it before reading. */
export function keepLast(name: string, args: unknown[]) {
  const key = keyOf(name, args);
  return (data: unknown) => {
    if (key === keyOf(name, args)) store.set(key, textToKeep(data));
  };
}

export const lastAnswer = (name: string, args: unknown[]) => parseKept(store.getString(keyOf(name, args)));
