import { deviceEvent } from '@/utils/deviceEvent';

/** What members change, as readers and writes name it. */
export type Subject = 'notes' | 'answers' | 'reactions' | 'checkIns' | 'saved' | 'progress' | 'upcoming';

export const CHANGED_EVENT = deviceEvent<readonly Subject[]>('changed');

/** A write was taken: every open screen that shows something of it reads anew, the others once they open. */
export const changed = (...subjects: Subject[]) => CHANGED_EVENT.emit(subjects);
