/*
 * Lists boards of advisers as cards inside a page frame. The frame hands its scroll props to a
 * render function, which spreads them on the list, so the list does the scrolling. A pressed card
 * reports its group to the caller through `onSelectGroup`.
 */
import { FlatList, Text, View } from 'react-native';

import type { BoardGroupModel } from '@/v2/catalogue/types';
import { LoadState } from '@/v2/components/LoadState';
import { PageFrame, TAB_PAGE_END } from '@/v2/components/PageFrame';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { BoardListCard } from './BoardListCard';

type Props = {
  onBack: () => void;
  onSelectGroup: (group: BoardGroupModel) => void;
  /**
   * The whole content of the list. When it is left out or empty, the intro is followed by the
   * empty text, not by a sign of loading. The ids become list keys, so they must be unique.
   */
  extraGroups?: readonly BoardGroupModel[];
};

export function AllBoardsScreen({ onBack, onSelectGroup, extraGroups = [] }: Props) {
  const styles = useStyles();
  return (
    <PageFrame title="Boards of advisers" onBack={onBack} end={TAB_PAGE_END} contentStyle={styles.page}>
      {(scroll) => (
        <FlatList
          {...scroll}
          data={extraGroups}
          keyExtractor={({ id }) => id}
          initialNumToRender={4}
          ItemSeparatorComponent={() => <View style={styles.gap} />}
          ListHeaderComponent={
            <Text style={styles.intro}>Curated boards of mentors — each one a path to a specific goal.</Text>
          }
          ListEmptyComponent={
            <LoadState isLoading={false} what="the boards" emptyText="No boards of advisers available yet." />
          }
          renderItem={({ item }) => <BoardListCard group={item} onPress={onSelectGroup} />}
        />
      )}
    </PageFrame>
  );
}

const useStyles = themed(({ palette, tokens }) => ({
  page: { paddingHorizontal: tokens.cardMx },
  gap: { height: 14 },
  intro: {
    marginTop: 4,
    marginBottom: 20,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15,
    lineHeight: 22,
    color: palette.bdsIntro,
  },
}));
