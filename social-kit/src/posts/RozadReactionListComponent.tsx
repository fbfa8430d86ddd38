/*
 * Shows a sheet with shimmer rows while the reactions load, an apology if they can't be had, and
 * otherwise a list with the tabs as its header. All three lists come from one useReaction call;
 * the tab index picks the one to show, and their lengths become the tab counts. Pressing a row
 * closes the sheet and opens that person's profile.
 */
import { useState } from 'react';
import { FlatList, Text, View } from 'react-native';

import { LiveText } from '@/device/text/LiveText';
import { Shimmer } from '@/device/shimmer/Shimmer';
import { useReaction } from '../data/reactions';
import { KitIcon } from '../elements/KitIcon';
import { Sheet } from '../elements/Sheet';
import { useKitNavigation } from '../navigation/routes';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { ReactionRow } from './ReactionRow';
import { ReactionTabs } from './ReactionTabs';

type Props = {
  referenceId: string;
  /**
   * A reply has no kind of its own here, so it goes in as a 'comment'.
   */
  referenceType: 'post' | 'comment';
  isModalVisible: boolean;
  onCloseModal: () => void;
};

/** Who reacted to a post, a comment or a reply, and how. */
export function RozadReactionListComponent({ referenceId, referenceType, ...modal }: Props) {
  const styles = useStyles();
  const { baseShade3 } = useKitTheme();
  const navigation = useKitNavigation();
  // An index into the lists below. It outlives a closed sheet for as long as this component stays
  // mounted.
  const [tab, setTab] = useState(0);
  const reactions = useReaction({ referenceId, referenceType });
  // The order must match the tabs in ReactionTabs: all, likes, loves. The same index picks both
  // count and rows, so index 2 has to be the loves in both places.
  const lists = [reactions.allReactionList, reactions.likeReactionList, reactions.loveReactionList];

  function openProfile(userId: string) {
    // The parent owns the visibility, so without this call the sheet would still count as open
    // while the profile is shown.
    modal.onCloseModal();
    navigation.navigate('UserProfile', { userId });
  }

  // The list key joins userId and reactionName, so somebody listed with both a like and a love
  // gets two different keys.
  return (
    <Sheet isOpen={modal.isModalVisible} onClose={modal.onCloseModal} label="Reactions" style={styles.sheet}>
      {reactions.loading &&
        Array.from({ length: 8 }, (_, index) => (
          <View key={index} style={styles.waiting}>
            <Shimmer style={styles.avatar} />
            <Shimmer style={styles.name} />
          </View>
        ))}
      {reactions.hasError && (
        <View style={styles.failed}>
          <KitIcon name="fileSearch" color={baseShade3} width={48} height={48} />
          <Text style={styles.heading}>Sorry, we couldn&apos;t show the content</Text>
          <LiveText style={styles.text}>
            {'Please try again or contact the administator\nfor more information'}
          </LiveText>
        </View>
      )}
      {!reactions.loading && !reactions.hasError && (
        <FlatList
          data={lists[tab]}
          keyExtractor={({ userId, reactionName }) => `${userId} ${reactionName}`}
          ListHeaderComponent={
            <ReactionTabs counts={lists.map((list) => list?.length)} selected={tab} onSelect={setTab} />
          }
          renderItem={({ item }) => <ReactionRow {...item} onPress={openProfile} />}
        />
      )}
    </Sheet>
  );
}

const useStyles = themed((colors) => ({
  sheet: { height: '50%' },
  waiting: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8, paddingHorizontal: 20 },
  avatar: { width: 40, height: 40, borderRadius: 20 },
  name: { width: 188, height: 8 },
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  heading: { marginTop: 15, fontFamily: FONTS.semibold, fontSize: 16, color: colors.baseShade3 },
  text: {
    marginTop: 5,
    fontFamily: FONTS.regular,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: colors.quiet,
  },
}));
