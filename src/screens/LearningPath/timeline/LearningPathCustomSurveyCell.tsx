/*
 * Draws a survey card with one button, and beside it the bullet that closes the timeline. It keeps
 * no state: texts, label and the disabled flag come from the caller, which decides when the survey
 * may open and what a press does. Only the bullet is worked out here, from the survey's status:
 * everything but 'inProgress', a missing status too, shows as 'notStarted'.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { SurveyStatus } from '@/api/appData/types';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';
import { font } from '@/theme/text';
import { Bullet } from './Bullet';

type Props = {
  title: string;
  description: string;
  buttonLabel: string;
  onPress: () => void;
  /**
   * Blocks the press and greys the button, but leaves the label alone, so the caller has to pass a
   * label that fits.
   */
  isDisabled: boolean;
  nextSurveyStatus?: SurveyStatus;
};

/** The survey that ends the line, and takes the path further. */
export const LearningPathCustomSurveyCell = ({
  title,
  description,
  buttonLabel,
  onPress,
  isDisabled,
  nextSurveyStatus,
}: Props) => (
  <View style={styles.besideLine}>
    <View style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.description}>{description}</Text>
      <Pressable
        role="button"
        disabled={isDisabled}
        onPress={onPress}
        style={({ pressed }) => [styles.button, isDisabled && styles.disabled, pressed && styles.pressed]}
      >
        <Text style={[styles.label, isDisabled && styles.disabledLabel]}>{buttonLabel}</Text>
      </Pressable>
    </View>
    <Bullet state={nextSurveyStatus === 'inProgress' ? 'inProgress' : 'notStarted'} isLast />
  </View>
);

/**
 * One theme entry gives both disabled colours, so the button and its label grey out together.
 */
const { background, label } = COLORS.utility.button.primaryDisabled;

const styles = StyleSheet.create({
  besideLine: { paddingLeft: 22 },
  card: { gap: 8, padding: 16, borderRadius: RADIUS.default, backgroundColor: COLORS.greys.veryDark },
  title: { ...font.h4Bold, color: COLORS.white },
  description: { ...font.paragraph, color: COLORS.greys.medium },
  button: { ...AppStylesCSS.button.default, marginTop: 8, backgroundColor: COLORS.blues.primary2 },
  disabled: { backgroundColor: background },
  pressed: { opacity: 0.8 },
  label: { ...font.button.default, color: COLORS.white },
  disabledLabel: { color: label },
});
