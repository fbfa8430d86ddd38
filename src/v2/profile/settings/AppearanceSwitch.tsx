/*
 * Lets the member choose between the system's appearance, light and dark. The choice is kept
 * outside the component: `useV2ThemePreference` gives it, a press sets it through
 * `setV2ThemePreference`, and the options are drawn from what the hook returns. To assistive
 * technology the three are radio buttons in one group.
 */
import { Pressable, Text, View } from 'react-native';

import { choiceKeys } from '@/device/choiceKeys';
import { setV2ThemePreference, useV2ThemePreference } from '@/theme/colorScheme';
import { MoonIcon, SunIcon, SystemThemeIcon } from '@/theme/icons/ProfileIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/**
 * Their order is the order on the screen. `as const` keeps each `preference` a literal type
 * instead of a plain string.
 */
const options = [
  { preference: 'system', label: 'System', Icon: SystemThemeIcon },
  { preference: 'light', label: 'Light', Icon: SunIcon },
  { preference: 'dark', label: 'Dark', Icon: MoonIcon },
] as const;

export function AppearanceSwitch() {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // This is the preference, not the scheme that results from it. With 'system' chosen, System is
  // marked, whether the page is light or dark.
  const chosen = useV2ThemePreference();
  return (
    <View style={styles.block}>
      <Text style={styles.heading}>Appearance</Text>
      <View role="radiogroup" aria-label="Appearance" style={styles.group}>
        {options.map(({ preference, label, Icon }) => {
          // The checked state, the background and the colours of icon and label all follow from
          // this one comparison, so they change together.
          const isOn = preference === chosen;
          // `choiceKeys` is spread after `onPress`, so a prop of the same name in it would win
          // over those above. `style` comes later and stands.
          return (
            <Pressable
              key={preference}
              role="radio"
              aria-label={`${label} appearance`}
              aria-checked={isOn}
              onPress={() => setV2ThemePreference(preference)}
              {...choiceKeys}
              style={[styles.option, isOn && styles.optionOn]}
            >
              <Icon color={isOn ? palette.settingsThemeOnText : palette.settingsThemeText} />
              <Text style={[styles.label, isOn && styles.labelOn]}>{label}</Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The options share the width equally through `flex: 1`. The group's radius of 16 less its padding
 * of 4 gives the options' 12, so the corners run side by side.
 */
const useStyles = themed(({ palette }) => ({
  block: {
    gap: 12,
    paddingTop: 8,
    paddingBottom: 22,
    borderBottomWidth: 1,
    borderBottomColor: palette.settingsAppearanceBorder,
  },
  heading: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15.5, color: palette.settingsAppearanceLabel },
  group: {
    flexDirection: 'row',
    gap: 4,
    padding: 4,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.settingsThemeBorder,
    backgroundColor: palette.settingsThemeBg,
  },
  option: {
    flex: 1,
    height: 42,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    borderRadius: 12,
  },
  optionOn: { backgroundColor: palette.settingsThemeOnBg },
  label: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: palette.settingsThemeText },
  labelOn: { color: palette.settingsThemeOnText },
}));
