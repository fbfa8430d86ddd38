import { lazyScreen } from '@/device/waiting/lazyScreen';

/** What the profile opens, or opens with: each with its code apart. */
export const ActivityScreen = lazyScreen(() => import('./activity/ActivityScreen'));
export const DownloadsScreen = lazyScreen(() => import('./downloads/DownloadsScreen'));
export const MyListScreen = lazyScreen(() => import('./lists/MyListScreen'));
export const RecentlyPlayedScreen = lazyScreen(() => import('./lists/RecentlyPlayedScreen'));
