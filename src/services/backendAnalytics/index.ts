import { recordedBackendAnalytics } from './recorded';

// The maker's client for phones needs a native package that the application isn't built with.
export const backendAnalytics = recordedBackendAnalytics;
