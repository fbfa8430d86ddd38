import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';

const STAR = 'M9 1.6l2.2 4.6 5 .7-3.6 3.5.9 5L9 13l-4.5 2.4.9-5L1.8 6.9l5-.7z';

/** What another member says. */
export const ReviewCard = ({ body }: { body: string }) => (
  <View style={styles.card}>
    <View role="img" aria-label="Five stars">
      <Svg width={96} height={18} viewBox="0 0 96 18">
        {[0, 1, 2, 3, 4].map((star) => (
          <Path key={star} d={STAR} transform={`translate(${star * 19.5} 0)`} fill={COLORS.gold} />
        ))}
      </Svg>
    </View>
    <Text style={styles.body}>{body}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: 10, padding: 18, borderRadius: RADIUS.big, backgroundColor: '#12303F' },
  body: { ...font.paragraph, lineHeight: 22, color: COLORS.white },
});
