/*
 * Searches while the member types, for communities or for people according to the tab. The typed
 * text, the tab and the text last submitted decide which queries run. Both results pass through
 * useLastAnswer, and the one for the chosen tab fills the list.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommunityRepository } from 'social-client/CommunityRepository';
import type { Community, User } from 'social-client/types';
import { UserRepository } from 'social-client/UserRepository';

import { HeardTitle } from '@/device/text/HeardTitle';
import { useTerms } from '../configuration/terms';
import { TabName } from '../configuration/names';
import { useLastAnswer } from '../data/useLastAnswer';
import { useMany, type LiveMany } from '../data/useMany';
import { CustomTab } from '../elements/CustomTab';
import { EmptyText } from '../elements/EmptyText';
import { FoundItem } from '../elements/FoundItem';
import { LiveList } from '../elements/LiveList';
import { SearchBar } from '../elements/SearchBar';
import type { KitScreenProps } from '../navigation/routes';
import { themed } from '../theme/themed';

/**
 * Each name also serves as the value that setTab stores, so the state is compared with TabName.
 */
const tabs = [TabName.Communities, TabName.Accounts];
/** Fewer letters would find nearly everybody. */
const SHORTEST_NAME = 3;

/** Finds communities that the member could join, and people. */
export default function CommunitySearch({ navigation }: KitScreenProps<'CommunitySearch'>) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const { lower } = useTerms();
  const [displayName, setDisplayName] = useState('');
  const [tab, setTab] = useState<string>(TabName.Communities);
  const isForPeople = tab === TabName.Accounts;
  /** The text for which the magnifier was pressed: then people are searched for even by a very short name. */
  const [askedFor, setAskedFor] = useState('');
  // On the people tab "Ann" is searched for at once, but "Al" only after the magnifier is pressed.
  // Changing the text ends that permission, because it no longer equals askedFor. On the
  // communities tab Infinity rules out the length test, so there only a submitted text also asks
  // for people.
  const isAskingForPeople =
    displayName.length >= (isForPeople ? SHORTEST_NAME : Infinity) ||
    (!!displayName && displayName === askedFor);
  // One letter is enough for communities; people follow the stricter rule above.
  const isAsking = isForPeople ? isAskingForPeople : !!displayName;

  // Hooks can't be called conditionally, so both searches are set up on every render, and
  // undefined takes the place of a query that isn't wanted.
  const communities = useLastAnswer(
    useMany(
      CommunityRepository.getCommunities,
      isAsking && !isForPeople ? { displayName, membership: 'notMember', limit: 20 } : undefined,
    ),
  );
  const people = useLastAnswer(
    useMany(UserRepository.getUsers, isAskingForPeople ? { displayName, limit: 20 } : undefined),
  );
  const found: LiveMany<Community | User> = isForPeople ? people : communities;
  const what = isForPeople ? 'people' : lower.communities;

  // The key gives each tab a list of its own, so state such as the scroll position isn't carried
  // from one to the other. The list is also drawn when there is data but no current question.
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <HeardTitle>Search</HeardTitle>
      <SearchBar
        autoFocus
        text={displayName}
        onChange={setDisplayName}
        placeholder={`Search ${what}`}
        onSearch={() => setAskedFor(displayName)}
        onCancel={() => navigation.goBack()}
      />
      <CustomTab tabName={tabs} onTabChange={setTab} />
      {(isAsking || found.data) && (
        <LiveList
          key={tab}
          live={found}
          keyOf={(record) => ('communityId' in record ? record.communityId : record.userId)}
          row={(record) => <FoundItem record={record} />}
          what={what}
          empty={<EmptyText>{`No ${what} found`}</EmptyText>}
          contentContainerStyle={styles.list}
        />
      )}
    </View>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingTop: 8, paddingBottom: 110 },
}));
