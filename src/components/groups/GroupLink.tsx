/*
 * Draws a one-line link that is there only when it has a title, so cards can pass cardOf's
 * groupTitle without checking it first.
 */
import { Pressable, StyleSheet, Text } from 'react-native';

import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = { title?: string | null; marginTop?: number; onPress?: () => void };

/** From a lesson's card to the group around it. */
export const GroupLink = ({ title, marginTop, onPress }: Props) =>
  !!title && (
    <Pressable
      role="link"
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [{ marginTop }, styles.link, pressed && styles.pressed]}
    >
      <Text numberOfLines={1} style={styles.text}>
        {title}
      </Text>
    </Pressable>
  );

/**
 * alignSelf keeps the touch area as wide as the title instead of the whole row, and maxWidth makes
 * a long title end within the card.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', maxWidth: '100%' },
  text: { ...font.small, color: COLORS.golds.dark },
  pressed: { opacity: 0.6 },
});
