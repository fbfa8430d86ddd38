/*
 * Draws a card with a line of text and one button, on top of a shimmer that fills the whole frame.
 * It keeps no state: the status chooses the button's label and a press goes straight to the
 * caller's handler. The status "notStarted" gives "Start survey", and any other value, undefined
 * included, gives "Resume survey".
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { SurveyStatus } from '@/api/appData/types';
import { Gradient } from '@/device/gradient/Gradient';
import { Shimmer } from '@/device/shimmer/Shimmer';
import { COLORS, SURVEY_CELL_SHIMMER_COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';
import { font } from '@/theme/text';

const NIGHT = [COLORS.veryDarkPurple, COLORS.blues.royal];

/** Invites to the survey, in a frame of light. */
export const SurveyCell = ({ status, onPress }: { status?: SurveyStatus; onPress: () => void }) => (
  <View style={styles.frame}>
    <Shimmer colors={SURVEY_CELL_SHIMMER_COLORS} style={[StyleSheet.absoluteFill, styles.light]} />
    <Gradient colors={NIGHT} angle={180} style={styles.card}>
      <Text style={styles.text}>
        The transformational value of the Kelo app comes from the personalized coaching experience
      </Text>
      <Pressable
        role="button"
        onPress={onPress}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.label}>{status === 'notStarted' ? 'Start survey' : 'Resume survey'}</Text>
      </Pressable>
    </Gradient>
  </View>
);

/**
 * The frame's padding of 2 is the width of shimmer that stays visible around the card. The card's
 * radius is smaller by the same 2, so that both curves run parallel at the corners; change the two
 * numbers together.
 */
const styles = StyleSheet.create({
  frame: { marginHorizontal: 16, padding: 2 },
  light: { borderRadius: RADIUS.default },
  card: { gap: 16, padding: 16, borderRadius: RADIUS.default - 2, overflow: 'hidden' },
  text: { ...font.paragraphMedium, color: COLORS.white },
  button: { ...AppStylesCSS.button.default, width: '100%', backgroundColor: COLORS.blues.primary2 },
  pressed: { opacity: 0.8 },
  label: { ...font.button.default, color: COLORS.white },
});
