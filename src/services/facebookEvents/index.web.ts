/*
 * Exports the recorded events for the web, without importing Facebook's SDK.
 */
import { recordedFacebookEvents } from './recorded';

export const facebookEvents = recordedFacebookEvents;
