/*
 * Loads up to ten posts of the ranked global feed and shows each as a `TopicCard` in a
 * `TrendingRow`. A press opens the network screen at that post.
 */
import { use } from 'react';
import { useNavigation } from '@react-navigation/native';
import { FeedRepository } from 'social-client/FeedRepository';

import { ProfileContext } from '@/contexts/ProfileContext';
import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { useLoad } from '@/hooks/useLoad';
import { TopicCard } from './TopicCard';
import { TrendingRow } from './TrendingRow';

/** What the members talk about most. */
export function TrendingTopics() {
  const navigation = useNavigation();
  const { currentProfile } = use(ProfileContext);
  const { isRozadSessionEstablished } = use(RozadIntegrationContext);
  // The profile's id serves as the key of the load, but only once the session is established.
  // Without a key the loading state is ignored, so that a row without posts stays hidden.
  const key = isRozadSessionEstablished ? currentProfile?.id : undefined;
  const { data, state } = useLoad(key, () => FeedRepository.getCustomRankingGlobalFeed({ limit: 10 }));
  return (
    <TrendingRow
      title="Trending discussions"
      items={data?.data}
      isLoading={!!key && state === 'loading'}
      keyOf={({ postId }) => postId}
      renderItem={(post) => (
        <TopicCard
          post={post}
          onPress={() => navigation.navigate('App', { screen: 'Network', params: { postId: post.postId } })}
        />
      )}
    />
  );
}
