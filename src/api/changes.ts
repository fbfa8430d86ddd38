import { deviceEvent } from '@/utils/deviceEvent';

/** The kinds of data that members change. Readers name those that they show, and writes those that they change. */
export type Subject = 'notes' | 'answers' | 'reactions' | 'checkIns' | 'saved' | 'progress' | 'upcoming';

export const CHANGED_EVENT = deviceEvent<readonly Subject[]>('changed');

/**
 * Call it when a write was taken. Open screens that show such data read it again, others do so when they are opened.
 */
export const changed = (...subjects: Subject[]) => CHANGED_EVENT.emit(subjects);
