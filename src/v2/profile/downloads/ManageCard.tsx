/*
 * Draws the Wi-Fi switch and the button that deletes all downloads; it keeps no state and leaves
 * both actions to its parent.
 */
import { Pressable, Text, View } from 'react-native';

import { TrashIcon, WifiIcon } from '@/theme/icons/ProfileIcons';
import { ToggleSwitch } from '@/v2/components/ToggleSwitch';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/**
 * Fixed rather than taken from the palette, so icon and label have the same red in each scheme.
 */
const RED = '#EF5350';

/**
 * onDeleteAll may be async, as it is in DownloadsScreen; its promise is not awaited here, so the
 * parent has to report the outcome.
 */
type Props = { isWifiOnly: boolean; onToggleWifi: () => void; onDeleteAll: () => void };

export function ManageCard({ isWifiOnly, onToggleWifi, onDeleteAll }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <WifiIcon size={22} color={palette.dlName} />
        <Text style={styles.label}>Download over Wi-Fi only</Text>
        <ToggleSwitch label="Download over Wi-Fi only" on={isWifiOnly} onToggle={onToggleWifi} />
      </View>
      <Pressable
        role="button"
        onPress={onDeleteAll}
        style={({ pressed }) => [styles.row, styles.second, pressed && styles.pressed]}
      >
        <TrashIcon size={22} color={RED} />
        <Text style={[styles.label, { color: RED }]}>Delete all downloads</Text>
      </Pressable>
    </View>
  );
}

/**
 * The label's flex: 1 takes the free width and pushes the switch to the right edge. The line
 * between the rows is the top border of the second one.
 */
const useStyles = themed(({ palette }) => ({
  card: {
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: palette.dlManageBorder,
    backgroundColor: palette.dlManageBg,
  },
  row: { minHeight: 58, flexDirection: 'row', alignItems: 'center', gap: 14 },
  second: { borderTopWidth: 1, borderTopColor: palette.dlManageBorder },
  pressed: { opacity: 0.6 },
  label: { flex: 1, fontFamily: FONT_FAMILY_V2.medium, fontSize: 15.5, color: palette.dlName },
}));
