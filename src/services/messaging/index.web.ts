/*
 * In a browser, messaging calls go to the recorder alone.
 */
import { recordedMessaging } from './recorded';

export const messaging = recordedMessaging;
