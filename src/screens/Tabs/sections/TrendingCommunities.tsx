/*
 * Asks for up to five trending communities and lays them out in `TrendingRow`, which deals with
 * loading and emptiness. A press opens the network screen with the community's id and name.
 */
import { use } from 'react';
import { useNavigation } from '@react-navigation/native';
import { CommunityRepository } from 'social-client/CommunityRepository';
import { useMany } from 'social-kit/data/useMany';

import { ProfileContext } from '@/contexts/ProfileContext';
import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { CommunityCard } from './CommunityCard';
import { TrendingRow } from './TrendingRow';

/** The largest networks of the members. */
export function TrendingCommunities() {
  const navigation = useNavigation();
  const { currentProfile } = use(ProfileContext);
  const { isRozadInitialized } = use(RozadIntegrationContext);
  // Both the integration and a profile with an id have to be there. Until then `useMany` gets no
  // parameters and its loading state is disregarded, so that with no data the row takes no room
  // instead of showing a spinner.
  const isOpen = isRozadInitialized && !!currentProfile?.id;
  const { data, state } = useMany(
    CommunityRepository.getTrendingCommunities,
    isOpen ? { limit: 5 } : undefined,
  );
  return (
    <TrendingRow
      title="Trending networks"
      items={data}
      isLoading={isOpen && state === 'loading'}
      keyOf={({ communityId }) => communityId}
      renderItem={(community) => (
        <CommunityCard
          community={community}
          onPress={() =>
            navigation.navigate('App', {
              screen: 'Network',
              params: { communityId: community.communityId, communityName: community.displayName },
            })
          }
        />
      )}
    />
  );
}
