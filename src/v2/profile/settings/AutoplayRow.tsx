import { use } from 'react';
import { Switch, Text, View } from 'react-native';

import { ProfileContext } from '@/contexts/ProfileContext';
import { useAutoplayEnabled } from '@/playback/autoplay';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

export function AutoplayRow() {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { updateProfileAutoplaySetting } = use(ProfileContext);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={styles.title}>Autoplay</Text>
        <Text style={styles.line}>Play the next session when one ends</Text>
      </View>
      <Switch
        aria-label="Autoplay"
        value={useAutoplayEnabled()}
        onValueChange={(autoplay) => void updateProfileAutoplaySetting(autoplay)}
        trackColor={{ true: COLORS_V2.blue, false: palette.dlSwitchTrack }}
        thumbColor="#FFFFFF"
        ios_backgroundColor={palette.dlSwitchTrack}
        // @ts-expect-error Browsers draw a green thumb unless told otherwise.
        activeThumbColor="#FFFFFF"
      />
    </View>
  );
}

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
