/** "unavailable": this platform doesn't ask members, so nobody can have said no. */
export type TrackingAnswer = 'authorized' | 'denied' | 'undetermined' | 'unavailable';

/**
 * Whether attribution services may follow this device across applications: shows the system's question where there
 * is one and it was never answered. Rejects when the system fails to ask.
 */
export type AskTrackingConsent = () => Promise<TrackingAnswer>;
