/*
 * Looks up the member's communities and gives way to the home of the first one, showing the load
 * state until then.
 */
import { useEffect } from 'react';

import { useCommunities } from '../data/communities';
import { LoadState } from '../elements/LoadState';
import { useTerms } from '../configuration/terms';
import type { KitScreenProps } from '../navigation/routes';

/** Becomes the page of the member's first community. Who has none stays here. */
export default function PreloadCommunityHome({ navigation }: KitScreenProps<'PreloadCommunityHome'>) {
  const { lower } = useTerms();
  const { communities, state, retry } = useCommunities();
  // The empty object stands in while there is no list or no entry in it: both values are then
  // undefined, and the effect stays idle.
  const { communityId, displayName: communityName } = communities?.[0] ?? {};
  // Replacing takes this screen off the stack, so that going back can't land here and be sent
  // forward again.
  useEffect(() => {
    if (communityId && communityName)
      navigation.replace('CommunityHome', { communityId, communityName, isBackEnabled: false });
  }, [navigation, communityId, communityName]);
  return <LoadState state={state} retry={retry} what={`your ${lower.communities}`} />;
}
