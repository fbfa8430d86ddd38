/*
 * Centres an icon above one text, for tabs that are empty or, as with notes and shorts, still
 * loading. The caller picks the words.
 */
import { View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { PeopleIcon } from '@/theme/icons/LineIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** Stands in for a tab that has nothing to show. */
export function PlaceholderPane({ text }: { text: string }) {
  const styles = useStyles();
  // The icon takes its colour as a prop and not from the styles, so the palette is read here as
  // well; icon and text share the same entry.
  const { palette } = useV2Theme();
  return (
    <View style={styles.pane}>
      <PeopleIcon size={22} color={palette.courseLsMeta} />
      <BalancedText style={styles.text}>{text}</BalancedText>
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  pane: { alignItems: 'center', gap: 12, paddingVertical: 40, paddingHorizontal: 24 },
  text: {
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 14.5,
    lineHeight: 21,
    textAlign: 'center',
    color: palette.courseLsMeta,
  },
}));
