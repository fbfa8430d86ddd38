/*
 * Lists the communities of the category named in the route and opens the one that is pressed. The
 * id selects the records, while the name serves only as the screen's title; both come from the
 * params, so whoever navigates here must supply them.
 */
import { useLayoutEffect } from 'react';
import { CommunityRepository } from 'social-client/CommunityRepository';
import type { Community } from 'social-client/types';

import { useTerms } from '../configuration/terms';
import { useMany } from '../data/useMany';
import { EmptyText } from '../elements/EmptyText';
import { LiveList } from '../elements/LiveList';
import type { KitScreenProps } from '../navigation/routes';
import { CommunityRow } from './CommunityRow';

/** The communities of one category. */
export default function CommunityList({ navigation, route }: KitScreenProps<'CommunityList'>) {
  const { categoryId, categoryName } = route.params;
  const { lower } = useTerms();
  const communities = useMany(CommunityRepository.getCommunities, { categoryId });
  // `setOptions` returns nothing, so the short arrow gives React no cleanup function.
  useLayoutEffect(() => navigation.setOptions({ title: categoryName }), [navigation, categoryName]);

  // Passes the name along with the id, as `CommunityHome` is given both.
  const open = ({ communityId, displayName }: Community) =>
    navigation.navigate('CommunityHome', { communityId, communityName: displayName });
  return (
    <LiveList
      live={communities}
      keyOf={({ communityId }) => communityId}
      row={(community) => <CommunityRow community={community} onPress={open} />}
      what={lower.communities}
      empty={<EmptyText>{`No ${lower.communities} here yet`}</EmptyText>}
    />
  );
}
