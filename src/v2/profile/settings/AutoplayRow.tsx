/*
 * Shows the autoplay setting with a switch. The value comes from `useAutoplayEnabled` and changes
 * go out through the profile context, so the row keeps no copy of its own.
 */
import { use } from 'react';
import { Text, View } from 'react-native';

import { ProfileContext } from '@/contexts/ProfileContext';
import { useAutoplayEnabled } from '@/playback/autoplay';
import { ToggleSwitch } from '@/v2/components/ToggleSwitch';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

export function AutoplayRow() {
  const styles = useStyles();
  const { updateProfileAutoplaySetting } = use(ProfileContext);
  // A press asks for the opposite of the value last rendered, and the handler does not wait for
  // the update to finish.
  const isOn = useAutoplayEnabled();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={styles.title}>Autoplay</Text>
        <Text style={styles.line}>Play the next session when one ends</Text>
      </View>
      <ToggleSwitch label="Autoplay" on={isOn} onToggle={() => void updateProfileAutoplaySetting(!isOn)} />
    </View>
  );
}

/**
 * `flex: 1` on the texts pushes the switch to the far end and makes a long line wrap instead of
 * crowding it out.
 */
const useStyles = themed(({ palette }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 18,
    borderBottomWidth: 1,
    borderBottomColor: palette.settingsRowBorder,
  },
  texts: { flex: 1, gap: 3 },
  title: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 15.5, color: palette.settingsRowText },
  line: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13.5, color: palette.settingsSubMeta },
}));
