/*
 * Draws the description of a collection, then a line with its play count and tags. Description and
 * tags come from the section, the play count from the caller. The icon and the number are
 * announced as one image with a label, as a bare number would say little when read aloud.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { TabSection } from '@/api/appData/types';
import { EyeIcon } from '@/components/form/EyeIcon';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

/**
 * A missing totalPlays hides the count, while 0 is a number and is shown. Tags serve as keys, so
 * they have to differ within a section.
 */
type Props = { section: Pick<TabSection, 'description' | 'tags'>; totalPlays?: number };

/** What is said of a collection above its lessons. */
export function CollectionFacts({ section: { description, tags = [] }, totalPlays }: Props) {
  // The play count alone doesn't bring up the block: 500 plays without a description or tags draw
  // nothing.
  if (!description && !tags.length) return null;
  return (
    <View style={styles.facts}>
      {!!description && <Text style={styles.description}>{description}</Text>}
      <View style={styles.line}>
        {typeof totalPlays === 'number' && (
          <View
            accessible
            role="img"
            aria-label={`Played ${totalPlays.toLocaleString()} times`}
            style={styles.plays}
          >
            <EyeIcon isOpen size={16} color={COLORS.greys.medium} />
            <Text style={styles.count}>{totalPlays.toLocaleString()}</Text>
          </View>
        )}
        {tags.map((tag) => (
          <Text key={tag} style={styles.tag}>
            {tag}
          </Text>
        ))}
      </View>
    </View>
  );
}

/**
 * The line wraps, so tags that don't fit beside the others move to the next line.
 */
const styles = StyleSheet.create({
  facts: { gap: 12, marginHorizontal: 16, marginBottom: 16 },
  description: { ...font.paragraph, color: COLORS.blueGrey3 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  plays: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  count: { ...font.small, letterSpacing: 0.2, color: COLORS.blueGrey3 },
  tag: {
    ...font.verySmall,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: RADIUS.small,
    borderColor: COLORS.blueGrey3,
    textTransform: 'uppercase',
    color: COLORS.blueGrey3,
  },
});
