/*
 * Makes a placeholder component for a section: `toCome('Polls')` gives one that shows "Polls —
 * coming soon" under the title from its props. Call it once at module level, since each call gives
 * a new component type.
 */
import { StyleSheet, Text } from 'react-native';

import { Section } from '@/components/sections/Section';
import type { SectionProps } from './types';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

/** Stands in for a section that is still being made. */
export const toCome = (name: string) =>
  function SectionToCome({ title }: SectionProps) {
    return (
      <Section title={title}>
        <Text style={styles.text}>{`${name} — coming soon`}</Text>
      </Section>
    );
  };

const styles = StyleSheet.create({
  text: { ...font.paragraph, marginHorizontal: 16, color: COLORS.greys.medium },
});
