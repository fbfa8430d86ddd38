/*
 * Fetches the member's saved content with one cloud call, passes the signed addresses to the
 * caller's receiver and returns the parsed sections.
 */
import { executeCloudFunction } from '@/api';
import { parseAppSections } from '@/api/appData/parser';
import { reader } from '@/api/reader';
import { parseSignedUrls } from '@/api/signedUrls/parser';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { isProjectError } from '@/utils/errors';

/** What the member saved: a section of favourite lessons and one of groups ("savedContentGroups"). */
export const getFavoritesData = reader(
  'Error at getFavoritesData:',
  [],
  async (receiveUrls?: SignedUrlReceiver) => {
    const answer = await executeCloudFunction('getFavoriteContent');
    if (isProjectError(answer)) return answer;
    // Runs before the sections are returned, so the receiver has the addresses first. After an
    // error it isn't called.
    receiveUrls?.(parseSignedUrls(answer?.preSignedUrls), 'getFavoritesData');
    return parseAppSections(answer?.data);
  },
  { lastAs: 'saved', of: ['saved'] },
);
