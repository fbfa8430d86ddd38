/*
 * Lays out the panel that the checklist drawers share: a background and, over it, a centred column
 * with an optional head, a title, a description and the caller's children. It keeps no state. The
 * caller's `goBack` goes to the modal wrapper inside a small `navigation` object, so closing stays
 * in the caller's hands.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';

import { SmallModalWrapper } from '@/components/SmallModalWrapper';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { DefaultBackground } from '@/theme/DefaultBackground';
import { CHIN_HEIGHT_TRIMMED_STRICT } from '@/theme/layout';
import { font } from '@/theme/text';

/**
 * `title` and `description` are required but may be empty. `!!` then turns the empty string into
 * `false`, which React skips, so neither an empty heading nor its gap appears.
 */
type Props = PropsWithChildren<{ goBack: () => void; title: string; description: string; head?: ReactNode }>;

/** The checklist's panel, over whatever is open. */
export const ChecklistSheet = ({ goBack, title, description, head, children }: Props) => (
  <SmallModalWrapper navigation={{ goBack }} style="black">
    <Animated.View entering={SlideInDown.duration(320)} style={styles.panel}>
      <DefaultBackground />
      <View style={styles.column}>
        {head && <View style={styles.head}>{head}</View>}
        {!!title && (
          <BalancedText role="heading" aria-level={2} style={styles.title}>
            {title}
          </BalancedText>
        )}
        {!!description && <BalancedText style={styles.description}>{description}</BalancedText>}
        {children}
      </View>
    </Animated.View>
  </SmallModalWrapper>
);

/**
 * The panel clips its content, or the background would cover the rounded corners. The column is at
 * most 528 wide, which leaves 480 for text between the paddings of 24. The chin height is added to
 * the bottom padding: 20 would give 52, and a missing value counts as 0 and gives 32.
 */
const styles = StyleSheet.create({
  panel: { overflow: 'hidden', borderTopLeftRadius: 28, borderTopRightRadius: 28 },
  column: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 528,
    gap: 12,
    padding: 24,
    paddingTop: 32,
    paddingBottom: (CHIN_HEIGHT_TRIMMED_STRICT ?? 0) + 32,
  },
  head: { alignItems: 'center', marginBottom: 8 },
  title: { ...font.h2Bold, lineHeight: 33, textAlign: 'center', color: COLORS.white },
  description: {
    ...font.paragraph,
    marginBottom: 12,
    fontSize: 16,
    lineHeight: 23,
    textAlign: 'center',
    color: COLORS.greys.light,
  },
});
