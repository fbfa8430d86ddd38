import { prefetchPictures } from '@/device/pictures/Picture';
import { currentUser } from '@/services/auth';
import { memberCache } from '@/services/memberStores';

const store = memberCache('feed-top');

/** Keeps which picture stands on top of the feed. */
export function keepTopPicture(address?: string) {
  const member = currentUser()?.uid;
  if (member && address && store.getString(member) !== address) store.set(member, address);
}

/** Called at the start, so that the picture comes while the feed's code is still being loaded. */
export const fetchTopPicture = () => prefetchPictures([store.getString(currentUser()?.uid ?? '')]);
