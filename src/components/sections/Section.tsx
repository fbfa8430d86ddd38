import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { COLORS } from '@/theme/colors';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { font } from '@/theme/text';

export const DISTANCE_BETWEEN_SECTIONS = 30;

const AROUND_ALL = { top: 12, bottom: 12, left: 20, right: 12 };
const BELOW_HEADER: Record<string, number> = { wideList: 8, listCard: 0 };

type Props = PropsWithChildren<{
  title?: string;
  /** The section's cell type. It decides how far below the title the list begins. */
  cellType?: string;
  /** Given only when the whole list is on offer. */
  onSeeAll?: () => void;
  /** The words on the button that leads to the whole list. */
  allText?: string;
  style?: StyleProp<ViewStyle>;
}>;

/** One section of a tab: its title, "All", and what it shows. */
export function Section({ title, cellType = '', onSeeAll, allText = 'All', style, children }: Props) {
  const hasHeader = !!title || !!onSeeAll;
  return (
    <View style={[styles.section, style]}>
      {hasHeader && (
        <View style={[styles.header, { marginBottom: BELOW_HEADER[cellType] ?? 16 }]}>
          <Text role="heading" aria-level={2} style={styles.title}>
            {title}
          </Text>
          {onSeeAll && (
            <Pressable
              role="button"
              aria-label={title ? `${allText}: ${title}` : allText}
              hitSlop={AROUND_ALL}
              onPress={onSeeAll}
              style={({ pressed }) => [styles.all, pressed && styles.pressed]}
            >
              <Text style={styles.allText}>{allText}</Text>
              <NavChevronIcon dir={1} size={14} color={COLORS.greys.darker} />
            </Pressable>
          )}
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { width: '100%', marginBottom: DISTANCE_BETWEEN_SECTIONS },
  // The touch area of "All" reaches beyond the header, so the header has to lie above the list that follows.
  header: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: 16,
  },
  title: { ...font.h3Bold, flex: 1, color: COLORS.white },
  all: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  allText: { ...font.button.default, color: COLORS.greys.darker },
  pressed: { opacity: 0.6 },
});
