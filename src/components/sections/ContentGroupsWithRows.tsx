/*
 * Draws a section's groups as a grid of icons. The section's style gives the number of columns,
 * inRows cuts the list to that number, and each row becomes a View with margins of its own. The
 * "All" button appears only if isSeeAllDue agrees and the caller gave onSeeAll.
 */
import { StyleSheet, View } from 'react-native';

import type { TabSection } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import { getContentGroupStyle } from '@/components/groups/getContentGroupStyle';
import { PillarIcon } from '@/components/groups/PillarIcon';
import { EmptyStateCell } from '@/components/states/EmptyStateCell';
import { SCREEN_WIDTH } from '@/theme/layout';
import { inRows } from './inRows';
import { Section } from './Section';
import { isSectionDrawn, isSeeAllDue } from './sectionRules';

type Props = {
  section: TabSection<ContentGroup>;
  title?: string;
  onPress?: (group: ContentGroup) => void;
  onSeeAll?: () => void;
};

/** A section of groups as round icons, one for each pillar. A short last row stands in the middle. */
export function ContentGroupsWithRows({ section, title, onPress, onSeeAll }: Props) {
  const { columnsPerRow = 1 } = getContentGroupStyle(section.style);
  const rows = inRows(section.list ?? [], columnsPerRow);
  // There are no rows exactly when there are no groups, so the rows can stand in for the list
  // here. With forceSeeAll an empty section goes on and shows the placeholder text.
  if (!isSectionDrawn(section, rows)) return null;
  // Half the width of a column once the gaps of 16 are taken off: on a screen 390 wide with 3
  // columns, (390 - 32) / 3 / 2 is about 59.7. A short row gets this on both sides, which keeps it
  // centred, while a full row gets 8.
  const beside = (SCREEN_WIDTH - 16 * (columnsPerRow - 1)) / columnsPerRow / 2;
  return (
    <Section
      title={title}
      cellType={section.style?.cellType}
      onSeeAll={isSeeAllDue(section) ? onSeeAll : undefined}
    >
      {rows.map((row, index) => (
        <View
          key={index}
          style={[
            styles.row,
            { marginHorizontal: row.length < columnsPerRow ? beside : 8 },
            index < rows.length - 1 && styles.above,
          ]}
        >
          {row.map((group) => (
            <PillarIcon key={group.id} item={group} onPress={onPress} />
          ))}
        </View>
      ))}
      {!rows.length && <EmptyStateCell emptyStateItem={{ normalText: section.placeholderText }} />}
    </Section>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, above: { marginBottom: 16 } });
