/*
 * Draws a centred block with an icon, a heading, a description and a button. Heading and
 * description come from the section, and an empty one counts as missing and gets the fixed text.
 * The button's label is fixed, but where it leads is up to the caller, through onSeeAll.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { TextSearchIcon } from '@/components/icons';
import { DISTANCE_BETWEEN_SECTIONS } from '@/components/sections/Section';
import { BalancedText } from '@/device/text/BalancedText';
import type { SectionProps } from '@/screens/Tabs/types';
import { COLORS } from '@/theme/colors';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

/**
 * Lets the button take touches up to 12 beyond each edge without making it look larger or moving
 * its neighbours.
 */
const AROUND = { top: 12, bottom: 12, left: 12, right: 12 };

/** Ends a tab with the way to everything else. */
export const CollectionLessonsMore = ({ section, onSeeAll }: SectionProps) => (
  <View style={styles.block}>
    <TextSearchIcon color={COLORS.utility.whiteTransparent} />
    <BalancedText role="heading" aria-level={2} style={styles.title}>
      {section.title || 'Looking for more?'}
    </BalancedText>
    <BalancedText style={styles.description}>
      {section.description || "Expand your mind. Watch thousands of lessons from the world's best."}
    </BalancedText>
    <Pressable
      role="button"
      hitSlop={AROUND}
      onPress={onSeeAll}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text style={styles.label}>SEE ALL EXPERTS</Text>
      <NavChevronIcon dir={1} size={24} color={COLORS.white} />
    </Pressable>
  </View>
);

/**
 * The block is drawn without Section, so it sets the usual distance to what follows by itself.
 */
const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    gap: 16,
    marginTop: 42,
    marginBottom: DISTANCE_BETWEEN_SECTIONS,
    paddingTop: 20,
    paddingHorizontal: 20,
  },
  title: { ...font.h3Bold, textAlign: 'center', color: COLORS.whiteDisabled },
  description: { ...font.paragraphBold, textAlign: 'center', color: COLORS.whiteDisabled },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 24,
    paddingVertical: 12,
    borderRadius: RADIUS.medium,
    backgroundColor: COLORS.blue,
  },
  label: { ...font.paragraphBold, color: COLORS.white },
  pressed: { opacity: 0.7 },
});
