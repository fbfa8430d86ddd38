/*
 * Lays out one radio option as a mark, a label and an optional badge, all following the isSelected
 * flag from the parent.
 */
import { StyleSheet, Text } from 'react-native';

import { choiceKeys } from '@/device/choiceKeys';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { ChoiceMark } from './ChoiceMark';
import { OnboardingKit as Kit } from './OnboardingKit';

/**
 * A press is only reported. Keeping a single option selected is up to the parent, which must also
 * cope with a press on the one already selected.
 */
type Props = { label: string; badge?: string; isSelected: boolean; onPress: () => void };

/** One answer of a single choice. It stands in a view with the role "radiogroup". */
export const OnboardingOptionButton = ({ label, badge, isSelected, onPress }: Props) => (
  <Kit.OptionButton isSelected={isSelected} onPress={onPress} {...choiceKeys}>
    <Kit.OptionCheckContainer>
      <ChoiceMark isChosen={isSelected} />
    </Kit.OptionCheckContainer>
    <Kit.OptionButtonText isSelected={isSelected}>{label}</Kit.OptionButtonText>
    {badge && <Text style={[styles.badge, isSelected && styles.selected]}>{badge}</Text>}
  </Kit.OptionButton>
);

/**
 * The badge turns white with the label, because a selected option's background changes from white
 * to blue.
 */
const styles = StyleSheet.create({
  badge: { ...font.paragraphBold, color: COLORS.black },
  selected: { color: COLORS.white },
});
