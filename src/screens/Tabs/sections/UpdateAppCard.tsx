/*
 * Draws a card from the section's data: a title, a description with one part set off, and a button
 * to the store page. `splitAt` cuts the description in three, and the pieces are nested in one
 * `Text` so that they flow as a single paragraph.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import type { TabSection } from '@/api/appData/types';
import { Section } from '@/components/sections/Section';
import { STORE_PAGES } from '@/defines';
import { openStorePage } from '@/device/links';
import { BalancedText } from '@/device/text/BalancedText';
import { splitAt } from '@/screens/ForceUpdate/splitAt';
import { COLORS } from '@/theme/colors';
import { BUTTON_SIZES, RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { log } from '@/utils/log';

/**
 * Each field may be missing. Without a title or `cta` the card and its button are still drawn,
 * just without those words.
 */
type Update = { title?: string; description?: string; highlightedText?: string; cta?: string };

/** Invites to a newer version. */
export function UpdateAppCard({ section }: { section: TabSection<unknown, Update> }) {
  // The defaults see to it that `splitAt` gets two strings even if the section has no data.
  const { title, description = '', highlightedText = '', cta } = section.data ?? {};
  // The middle piece gets its own style only when it isn't empty.
  const [before, highlighted, after] = splitAt(description, highlightedText);

  async function update() {
    // The result tells whether the page was opened. A failure goes to the log, and the card stays
    // as it is.
    if (!(await openStorePage(STORE_PAGES))) log('[LINKING]', 'Failed to open store url');
  }

  return (
    <Section style={styles.card}>
      <BalancedText role="heading" aria-level={2} style={styles.title}>
        {title}
      </BalancedText>
      <Text style={styles.description}>
        {before}
        {!!highlighted && <Text style={styles.highlighted}>{highlighted}</Text>}
        {after}
      </Text>
      <Pressable
        role="button"
        onPress={() => void update()}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.buttonText}>{cta}</Text>
      </Pressable>
    </Section>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 'auto',
    minHeight: 76,
    gap: 8,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: RADIUS.default,
    backgroundColor: COLORS.greys.veryDark,
  },
  title: { ...font.h3Bold, color: COLORS.white },
  description: { ...font.paragraph, color: COLORS.greys.medium },
  highlighted: { ...font.paragraphMedium, color: COLORS.golds.dark },
  button: {
    height: BUTTON_SIZES.default,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 8,
    borderRadius: RADIUS.default,
    backgroundColor: COLORS.white,
  },
  buttonText: { ...font.button.default, color: COLORS.black },
  pressed: { opacity: 0.7 },
});
