/*
 * Turns the cell type that a section asks for into list props, a separator flag and, for pillars,
 * a row length. getContentGroupStyle looks the type up in listFor and falls back to the default
 * carousel. The cellType it returns is the one settled on, so a caller that picks a card should
 * read that and not the one asked for. Screen width, CHIN_HEIGHT and isFullScreen adjust the
 * counts and paddings.
 */
import type { FlatListProps } from 'react-native';

import type { TabSection } from '@/api/appData/types';
import { CHIN_HEIGHT, IS_ON_WIDE_SCREEN } from '@/theme/layout';

/** How a list of cards is laid out. `list` holds props for React Native's `FlatList`. */
export type ContentGroupStyle = {
  cellType: string;
  list: Pick<
    FlatListProps<unknown>,
    'horizontal' | 'initialNumToRender' | 'numColumns' | 'contentContainerStyle' | 'scrollEnabled'
  >;
  /** A space between the items. */
  addSeparator: boolean;
  /** The section draws its items itself, in rows of so many, and needs no list. */
  columnsPerRow?: number;
};

const WITHOUT_SEPARATOR = ['wideList', 'listCard', 'pillarCard', 'note'];

/**
 * A name that is not in the list above gives true, unknown ones included.
 */
export const calculateHasSeparatorForCellType = (cellType: string) => !WITHOUT_SEPARATOR.includes(cellType);

const onWide = (wide: number, other: number) => (IS_ON_WIDE_SCREEN ? wide : other);

function listFor(cellType: string, isFullScreen: boolean): ContentGroupStyle['list'] | undefined {
  const top = (full: number) => (isFullScreen ? full : 0);
  // With a CHIN_HEIGHT of 34 a full-screen list ends in 58 of padding, and without one in 24.
  const bottom = isFullScreen ? (CHIN_HEIGHT ?? 0) + 24 : 0;
  switch (cellType) {
    case 'wideList':
    case 'listCard':
      return {
        horizontal: false,
        numColumns: 1,
        initialNumToRender: isFullScreen ? 12 : onWide(8, 5),
        contentContainerStyle: { paddingTop: top(8), paddingBottom: bottom },
      };
    case 'simpleCard':
    case 'playProgressCard':
      // The first render fills whole rows: 15 in threes or 10 in twos are five rows, 9 in threes
      // or 6 in twos are three. Outside full screen the list does not scroll by itself.
      return {
        horizontal: false,
        numColumns: onWide(3, 2),
        initialNumToRender: isFullScreen ? onWide(15, 10) : onWide(9, 6),
        scrollEnabled: isFullScreen,
        contentContainerStyle: { paddingHorizontal: 8, paddingTop: top(16), paddingBottom: bottom },
      };
    case 'note':
      // These paddings are the same whether or not the list is full screen.
      return {
        horizontal: false,
        numColumns: 1,
        contentContainerStyle: { paddingTop: 8, paddingBottom: (CHIN_HEIGHT ?? 0) + 12 },
      };
    case 'pillarCard':
      return { horizontal: false, numColumns: 1 };
    case 'largeCarousel':
    case 'authorCarousel':
    case 'defaultCarousel':
      // FlatList does not support several columns in a horizontal list, so numColumns has to stay
      // 1.
      return {
        horizontal: true,
        numColumns: 1,
        initialNumToRender: onWide(5, 2),
        contentContainerStyle: { paddingHorizontal: 16, paddingBottom: bottom },
      };
    default:
      // This undefined is what makes getContentGroupStyle fall back, so a new cell type needs its
      // own case above.
      return undefined;
  }
}

/** What a section's cell type asks for. An unknown one is a carousel. */
export function getContentGroupStyle(style: TabSection['style'], isFullScreen = false): ContentGroupStyle {
  const asked = style?.cellType ?? '';
  const known = listFor(asked, isFullScreen);
  // 'simpleCard2' has no case in listFor, so it becomes 'defaultCarousel', as does a missing
  // style.
  const cellType = known ? asked : 'defaultCarousel';
  return {
    cellType,
    list: known ?? listFor(cellType, isFullScreen) ?? {},
    addSeparator: calculateHasSeparatorForCellType(cellType),
    ...(cellType === 'pillarCard' && { columnsPerRow: 3 }),
  };
}
