import { use } from 'react';

import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { getProjectErrorForCode } from '@/utils/errors';
import { useLastData } from './useLastData';
import { useLoad } from './useLoad';

/** The groups that hold lessons on the device. */
export function useDownloadedGroups() {
  const { getCollectionIdsWithDownloadedContent, getCollectionsWithDownloadedContent } =
    use(DownloadContentContext);
  const ids = getCollectionIdsWithDownloadedContent().sort();
  const key = ids.length ? ids.join() : undefined;
  const { data, state, retry } = useLoad(key, async () => {
    const groups = await getCollectionsWithDownloadedContent();
    // There are files on the device, so an empty answer means that their groups could not be read.
    return groups.length ? groups : getProjectErrorForCode('genericTryAgain');
  });
  const held = useLastData(data) ?? [];
  // While the list is being read again, groups that were deleted are left out already.
  const groups = ids.length ? (data ?? held.filter(({ id }) => ids.includes(id))) : [];
  return {
    groups,
    isLoading: !!key && !groups.length && state === 'loading',
    hasFailed: !!key && !groups.length && state === 'failed',
    retry,
  };
}
