/*
 * Lays out up to four tiles for pictures or videos and reports the index of the one pressed. One
 * tile fills the row, two stand side by side, and three or four put the first on top with the
 * others in a row below. Further tiles aren't drawn but are counted on a veil over the fourth.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Picture } from '@/device/pictures/Picture';
import { PlayIcon } from '../elements/icons';
import { FONTS } from '../theme/fonts';
import { useKitTheme } from '../theme/ThemeProvider';

const GAP = 4;
const MOST = 4;

/** How high the first tile and those below it are. */
const heights = { 1: [350, 0], 2: [350, 0], 3: [182, 182], 4: [235, 120] } as const;

type Props = {
  /** Without an address a tile keeps its place. */
  tiles: readonly { key: string; uri?: string | number }[];
  isVideo?: boolean;
  onClickImage?: (index: number) => void;
};

/** Up to four pictures: a large one and smaller ones below it. */
export function MediaGrid({ tiles, isVideo = false, onClickImage }: Props) {
  const { line } = useKitTheme();
  const shown = tiles.slice(0, MOST);
  // There is no entry for 0, and taking an undefined one apart would throw, so an empty list
  // borrows the heights for 1.
  const [first, below] = heights[Math.max(shown.length, 1) as keyof typeof heights];
  const isPair = shown.length === 2;
  const hidden = tiles.length - MOST;
  const kind = isVideo ? 'video' : 'picture';
  // The veil covers the fourth tile, so that one is counted too. Six pictures give `hidden` = 2
  // and the text "+ 3": the fourth, fifth and sixth. Videos get no veil.
  const more = !isVideo && hidden > 0 && `+ ${hidden + 1}`;

  // `index` is also the position in the full `tiles`, because `shown` is cut from the start, so
  // callers can use it directly. A tile without an address is disabled. In a pair both tiles take
  // the first height, 350, as the second height is 0.
  const tile = ({ key, uri }: Props['tiles'][number], index: number) => (
    <Pressable
      key={key}
      role="button"
      aria-label={`${more && index === MOST - 1 ? `${more}, open` : 'Open'} ${kind} ${index + 1} of ${tiles.length}`}
      disabled={!uri}
      onPress={() => onClickImage?.(index)}
      style={({ pressed }) => [
        styles.tile,
        { height: index === 0 || isPair ? first : below },
        pressed && styles.pressed,
      ]}
    >
      <Picture source={uri} color={line} style={StyleSheet.absoluteFill} />
      {isVideo && (
        <View>
          <PlayIcon />
        </View>
      )}
      {more && index === MOST - 1 && (
        <View style={styles.veil}>
          <Text style={styles.more}>{more}</Text>
        </View>
      )}
    </Pressable>
  );

  // Drawn once and then split between the rows, so each tile keeps its index from the whole list.
  const tilesDrawn = shown.map(tile);
  return (
    <View style={styles.grid}>
      <View style={styles.row}>{isPair ? tilesDrawn : tilesDrawn[0]}</View>
      {shown.length > 2 && <View style={styles.row}>{tilesDrawn.slice(1)}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { gap: GAP, marginTop: 12, marginBottom: 4 },
  row: { flexDirection: 'row', gap: GAP },
  tile: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 6, overflow: 'hidden' },
  pressed: { opacity: 0.85 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  more: { fontFamily: FONTS.bold, fontSize: 20, color: '#FFFFFF' },
});
