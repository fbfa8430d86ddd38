import { recorded } from '@/services/recorder';
import type { ProductAnalytics } from './types';

export const recordedProductAnalytics = recorded<ProductAnalytics>('mixpanel', [
  'identify',
  'track',
  'setPerson',
  'addToPersonList',
  'reset',
]);
