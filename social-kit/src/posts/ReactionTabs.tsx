/*
 * Draws a row of tabs with their counts and marks one of them as selected. It holds no state: the
 * parent passes the selected index and the counts, and learns the index of a pressed tab through
 * onSelect. A tab and its count are linked by position alone, so the parent must keep the order
 * used here.
 */
import { Pressable, Text, View } from 'react-native';

import { formatNumber } from '../elements/formatNumber';
import { KitIcon } from '../elements/KitIcon';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/**
 * The const assertion lets "'icon' in tab" narrow to the entries whose icon has an exact name.
 */
const tabs = [
  { label: 'All' },
  { label: 'Likes', icon: 'likeReaction' },
  { label: 'Loves', icon: 'loveReaction' },
] as const;

type Props = {
  /** In the order of the tabs. */
  counts: readonly (number | undefined)[];
  selected: number;
  onSelect: (tab: number) => void;
};

export function ReactionTabs({ counts, selected, onSelect }: Props) {
  const styles = useStyles();
  return (
    <View role="tablist" style={styles.row}>
      {tabs.map((tab, index) => {
        const count = formatNumber(counts[index]);
        const isSelected = index === selected;
        // An icon tab shows only its count, so the label supplies the word for a screen reader.
        return (
          <Pressable
            key={tab.label}
            role="tab"
            aria-label={`${tab.label} ${count}`}
            aria-selected={isSelected}
            onPress={() => onSelect(index)}
            style={[styles.tab, isSelected && styles.selected]}
          >
            {'icon' in tab && <KitIcon name={tab.icon} width={18} height={18} />}
            <Text style={[styles.text, isSelected && styles.selectedText]}>
              {'icon' in tab ? count : `${tab.label} ${count}`}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    gap: 20,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  tab: {
    minWidth: 50,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: colors.primary },
  text: { fontFamily: FONTS.bold, fontSize: 17, color: colors.baseShade3 },
  selectedText: { color: colors.primary },
}));
