/*
 * Fills its tab with one centred line built from the given label. The styles come from `themed`,
 * so background and text take their colours from the palette and not from fixed values.
 */
import { Text, View } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/** Stands for a tab that has no screen. */
export function PlaceholderScreen({ label }: { label: string }) {
  const styles = useStyles();
  return (
    <View style={styles.page}>
      <Text style={styles.text}>{`${label} — coming soon`}</Text>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: palette.screenBg },
  text: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 16, textAlign: 'center', color: palette.cardMembers },
}));
