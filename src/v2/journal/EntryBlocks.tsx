/*
 * Turns a day's entry into labelled blocks of selectable text, in a fixed order and without the
 * empty ones. It holds no state and returns a bare list of blocks, so the card around them is the
 * caller's. `isGold` changes colours, sizes and dividers, but not the content.
 */
import { Text, View } from 'react-native';

import type { ThrowbackEntry } from '@/v2/lib/throwback';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Props = { entry: ThrowbackEntry; /** In gold, as on the card of last year. */ isGold?: boolean };

/** What was written on a day, to be read. */
export function EntryBlocks({ entry, isGold = false }: Props) {
  const styles = useStyles();
  const { thankful, todo, learned, mind } = entry;
  // Blocks without lines are dropped before the drawing, so `at` below counts only those shown. If
  // just the second and the last have text, the second gets 0 and no gap above it. `mind` is
  // trimmed for the check alone; its text is drawn as it was written.
  const blocks = [
    { label: 'What I was thankful for', lines: thankful, isNumbered: true },
    { label: 'What I wanted to get done', lines: todo, isNumbered: true },
    { label: 'What I learned', lines: learned, isNumbered: true },
    { label: 'What else was on my mind', lines: mind.trim() ? [mind] : [], isNumbered: false },
  ].filter(({ lines }) => lines.length);
  // Each block but the first has a margin of 20. Plain ones add a line and a padding of 20 below
  // it, so their texts lie about 40 apart, gold ones 20.
  return blocks.map(({ label, lines, isNumbered }, at) => (
    <View key={label} style={[at > 0 && styles.next, at > 0 && !isGold && styles.divided]}>
      <Text style={[styles.label, isGold && styles.goldLabel]}>{label}</Text>
      {lines.map((line, index) => (
        <View key={index} style={styles.line}>
          {isNumbered && <Text style={[styles.index, isGold && styles.goldIndex]}>{`${index + 1}.`}</Text>}
          <Text selectable style={[styles.text, isGold && styles.goldText]}>
            {line}
          </Text>
        </View>
      ))}
    </View>
  ));
}

/**
 * The gold styles hold only what differs, so they have to come after the plain ones in each style
 * list. `index` and `text` share a line height of 22, which keeps a number level with the first
 * line of its text.
 */
const useStyles = themed(({ palette }) => ({
  next: { marginTop: 20 },
  divided: { paddingTop: 20, borderTopWidth: 1, borderTopColor: palette.journalBlockDivider },
  label: {
    marginBottom: 4,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 16,
    lineHeight: 22,
    color: palette.journalQuestion,
  },
  goldLabel: { fontSize: 13.5, color: palette.jrTbQuestion },
  line: { flexDirection: 'row', gap: 8, marginTop: 7 },
  index: {
    minWidth: 18,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 15,
    lineHeight: 22,
    color: palette.journalDow,
  },
  goldIndex: { color: palette.jrTbIndex },
  text: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15.5,
    lineHeight: 22,
    color: palette.journalInputText,
  },
  goldText: { fontSize: 15, color: palette.jrTbText },
}));
