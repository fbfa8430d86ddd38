/*
 * Shows the text of an empty list, with an optional bold line above it. A missing or empty
 * normalText falls back to the generic one, so callers can pass a section's placeholderText
 * unchecked.
 */
import { StyleSheet, View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { genericEmptyStateData, type EmptyState } from './emptyStates';

/**
 * The `!!` matters: an empty boldText would otherwise be rendered as a bare string inside a View,
 * which React Native doesn't allow.
 */
export const EmptyStateCell = ({ emptyStateItem = {} }: { emptyStateItem?: EmptyState }) => (
  <View style={styles.cell}>
    {!!emptyStateItem.boldText && <BalancedText style={styles.bold}>{emptyStateItem.boldText}</BalancedText>}
    <BalancedText style={styles.normal}>
      {emptyStateItem.normalText || genericEmptyStateData.normalText}
    </BalancedText>
  </View>
);

const styles = StyleSheet.create({
  cell: {
    minHeight: 256,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingHorizontal: 32,
    paddingBottom: 20,
  },
  bold: { ...font.paragraphMedium, textAlign: 'center', color: COLORS.white },
  normal: { ...font.paragraph, textAlign: 'center', color: COLORS.white },
});
