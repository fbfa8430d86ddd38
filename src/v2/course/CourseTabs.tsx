/*
 * Draws the row of tabs above a course's content. It holds no state: the parent passes the
 * selected tab and changes it in onSelect.
 */
import { Pressable, Text, View } from 'react-native';

import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/**
 * The names serve as type, key and label at once. A name added here also needs a body in
 * MentorCourse, whose record must cover each CourseTab.
 */
const TABS = ['Course', 'Shorts', 'Discussion', 'Notes'] as const;

export type CourseTab = (typeof TABS)[number];

type Props = { selected: CourseTab; onSelect: (tab: CourseTab) => void };

export function CourseTabs({ selected, onSelect }: Props) {
  const styles = useStyles();
  return (
    <View role="tablist" style={styles.bar}>
      {TABS.map((tab) => {
        const isOn = tab === selected;
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-selected={isOn}
            onPress={() => onSelect(tab)}
            style={[styles.tab, isOn && styles.tabOn]}
          >
            <Text numberOfLines={1} style={[styles.label, isOn && styles.labelOn]}>
              {tab}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * Unselected tabs have a transparent line of the same width, so labels do not move on selection.
 * The margin of -1 lays that line over the bar's own border.
 */
const useStyles = themed(({ palette, bucket }) => ({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 26,
    marginBottom: 14,
    borderBottomWidth: 1,
    borderBottomColor: palette.courseTabBorder,
  },
  tab: {
    height: 44,
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
    marginBottom: -1,
  },
  tabOn: { borderBottomColor: COLORS_V2.blue },
  label: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: bucket === 'compact' ? 14 : 15,
    color: palette.courseTabInactive,
  },
  labelOn: { color: palette.courseTabActive },
}));
