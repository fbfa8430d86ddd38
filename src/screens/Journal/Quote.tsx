/*
 * Shows a quoted text with its author below, if there is one. The line beside them is the left
 * border of their container, so it grows with a text that wraps.
 */
import { StyleSheet, Text, View } from 'react-native';

import { COLORS } from '@/theme/colors';
import { AppStylesCSS } from '@/theme/styles';

/**
 * The colour reaches the text alone: the author keeps its own grey.
 */
type Props = { text: string; author?: string; color?: string; isBold?: boolean };

/** What a reflection begins with, beside a line as tall as it. */
export const Quote = ({ text, author, color = COLORS.greys.medium, isBold = false }: Props) => (
  <View style={styles.quote}>
    <Text style={[isBold ? styles.bold : styles.text, { color }]}>{text}</Text>
    {!!author && <Text style={styles.author}>{author}</Text>}
  </View>
);

const { font } = AppStylesCSS;

const styles = StyleSheet.create({
  quote: { gap: 4, paddingLeft: 12, borderLeftWidth: 1, borderLeftColor: COLORS.greys.darker },
  text: font.paragraph,
  bold: font.paragraphBold,
  author: { ...font.small, color: COLORS.greys.medium },
});
