import { deviceEvent } from '@/utils/deviceEvent';

/** A note was saved: lists of notes that are open read themselves again. */
export const NOTES_SAVED_EVENT = deviceEvent('v2_notes_saved');

export const notifyNotesSaved = () => NOTES_SAVED_EVENT.emit();
