import { StyleSheet, Text } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import { choiceKeys } from '@/device/choiceKeys';
import { OnboardingKit as Kit } from './OnboardingKit';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

type Props = { label: string; badge?: string; isSelected: boolean; onPress: () => void };

/** One answer of a single choice. It stands in a view with the role "radiogroup". */
export const OnboardingOptionButton = ({ label, badge, isSelected, onPress }: Props) => (
  <Kit.OptionButton isSelected={isSelected} onPress={onPress} {...choiceKeys(onPress)}>
    <Kit.OptionCheckContainer>
      <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
        {isSelected ? (
          <>
            <Circle cx={12} cy={12} r={11} fill={COLORS.white} />
            <Path
              d="M7 12.4l3.4 3.4L17 9"
              stroke={COLORS.blues.primary2}
              strokeWidth={2.4}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          </>
        ) : (
          <Circle cx={12} cy={12} r={10} stroke="#B9C3CC" strokeWidth={2} />
        )}
      </Svg>
    </Kit.OptionCheckContainer>
    <Kit.OptionButtonText isSelected={isSelected}>{label}</Kit.OptionButtonText>
    {badge && <Text style={[styles.badge, isSelected && styles.selected]}>{badge}</Text>}
  </Kit.OptionButton>
);

const styles = StyleSheet.create({
  badge: { ...font.paragraphBold, color: COLORS.black },
  selected: { color: COLORS.white },
});
