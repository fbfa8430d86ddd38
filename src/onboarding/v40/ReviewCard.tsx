/*
 * Renders a card with a row of five gold stars above the `body` text, the stars being announced to
 * screen readers as one image called "Five stars".
 */
import { StyleSheet, Text, View } from 'react-native';

import { FiveStarsDrawing } from '@/components/storeReview/FiveStarsDrawing';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

/** What another member says. */
export const ReviewCard = ({ body }: { body: string }) => (
  <View style={styles.card}>
    <View accessible role="img" aria-label="Five stars">
      <FiveStarsDrawing fill={COLORS.gold} />
    </View>
    <Text style={styles.body}>{body}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 10, padding: 18, borderRadius: RADIUS.big, backgroundColor: '#12303F' },
  body: { ...font.paragraph, lineHeight: 22, color: COLORS.white },
});
