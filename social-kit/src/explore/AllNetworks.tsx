/*
 * Shows communities in a list that the member narrows by typing. The text is both the value of the
 * search bar and the `displayName` of the query, so each change alters what is asked for. The
 * result passes through `useLastAnswer` on its way to `LiveList`, which draws a `FoundItem` for
 * each record. The close button in the header and the bar's cancel both go back.
 */
import { useLayoutEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CommunityRepository } from 'social-client/CommunityRepository';

import { useTerms } from '../configuration/terms';
import { useLastAnswer } from '../data/useLastAnswer';
import { useMany } from '../data/useMany';
import { EmptyText } from '../elements/EmptyText';
import { FoundItem } from '../elements/FoundItem';
import { CloseIcon } from '../elements/icons';
import { LiveList } from '../elements/LiveList';
import { SearchBar } from '../elements/SearchBar';
import type { KitScreenProps } from '../navigation/routes';
import { useKitTheme } from '../theme/ThemeProvider';

/** Every community by name, fewer with every letter typed. */
export default function AllNetworks({ navigation }: KitScreenProps<'AllNetworks'>) {
  const { base } = useKitTheme();
  const { communities, lower } = useTerms();
  const [text, setText] = useState('');
  const found = useLastAnswer(useMany(CommunityRepository.getCommunities, { displayName: text, limit: 20 }));

  // The header needs the theme and the configured terms, so it is set from within the screen. A
  // layout effect does this before the screen is painted, and `base` is a dependency because the
  // icon's colour is captured here.
  useLayoutEffect(() => {
    navigation.setOptions({
      title: `All ${communities}`,
      // Takes the place of the navigator's own back button.
      headerLeft: () => (
        <Pressable role="button" aria-label="Close" onPress={() => navigation.goBack()} style={styles.close}>
          <CloseIcon color={base} width={17} height={17} />
        </Pressable>
      ),
    });
  }, [navigation, communities, base]);

  return (
    <View style={styles.page}>
      <SearchBar
        text={text}
        onChange={setText}
        placeholder={`Search ${communities}`}
        onCancel={() => navigation.goBack()}
      />
      <LiveList
        live={found}
        keyOf={({ communityId }) => communityId}
        row={(community) => <FoundItem record={community} />}
        what={lower.communities}
        empty={<EmptyText>{`No ${lower.communities} found`}</EmptyText>}
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

/**
 * `close` gives the icon of 17 a pressable area of 48 by 44.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  close: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingTop: 10, paddingBottom: 110 },
});
