import { memo } from 'react';
import type { Community, User } from 'social-client/types';

import { SearchItem, type SearchTarget } from './SearchItem';

const toTarget = (record: Community | User): SearchTarget =>
  'communityId' in record
    ? { ...record, targetId: record.communityId, targetType: 'community' }
    : { ...record, targetId: record.userId, targetType: 'user' };

/** A community or a person, as the cloud has found them. */
export const FoundItem = memo(function FoundItem({ record }: { record: Community | User }) {
  return <SearchItem target={toTarget(record)} />;
});
