/*
 * Fits a community to the general `ResultRow`. The memo compares the record and `onPress`; the
 * arrow made inside is new at each render but doesn't affect that comparison.
 */
import { memo } from 'react';
import type { Community } from 'social-client/types';

import { ResultRow } from '../elements/ResultRow';

type Props = { community: Community; onPress: (community: Community) => void };

/** A community by picture and name. */
export const CommunityRow = memo(function CommunityRow({ community, onPress }: Props) {
  const { communityId, displayName, avatarFileId } = community;
  return (
    <ResultRow
      type="community"
      id={communityId}
      name={displayName}
      avatarFileId={avatarFileId}
      onPress={() => onPress(community)}
    />
  );
});
