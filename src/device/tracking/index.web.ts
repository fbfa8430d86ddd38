/*
 * Answers "unavailable" at once, without putting any question to the member.
 */
import type { AskTrackingConsent } from './types';

export const askTrackingConsent: AskTrackingConsent = async () => 'unavailable';
