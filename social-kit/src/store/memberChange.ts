import { deviceEvent } from '@/utils/deviceEvent';

/** Somebody else uses the network now: whatever is kept in memory for the former member is emptied. */
export const MEMBER_CHANGED = deviceEvent('kit_member_changed');
