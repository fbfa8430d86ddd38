import { fastStore } from '@/device/storage';

export type Goal = 'board' | 'path';

// The flags are the device's own: a second member on it sees no celebration again.
const store = () => fastStore('celebrations');
const keyOf = (kind: Goal, id: string) => `celebrated_${kind}_${id}`;

export const hasCelebrated = (kind: Goal, id: string) => store().getBoolean(keyOf(kind, id)) === true;

export const markCelebrated = (kind: Goal, id: string) => store().set(keyOf(kind, id), true);
