import { recordedProductAnalytics } from './recorded';

// The maker's client for applications doesn't run in a browser.
export const productAnalytics = recordedProductAnalytics;
