/*
 * Shows a full-width row that opens the founder diagnostic's web address when pressed anywhere.
 * The mark on its left is drawn from a single path, and the texts are fixed.
 */
import { Pressable, Text, View } from 'react-native';
import { Path } from 'react-native-svg';

import { FOUNDER_DIAGNOSTIC_URL } from '@/defines';
import { openAddress } from '@/device/links';
import { Drawing, round } from '@/theme/icons/Drawing';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** Three petals about a centre, with a spoke between each two. */
function FounderMark({ color }: { color: string }) {
  // One path holds a petal going up from the centre at 12, 12 and a shorter spoke going down.
  // Turned by 0, 120 and 240 degrees, the spoke of each turn falls between the petals of the other
  // two: the unturned one points straight down, between the petals at 120 and 240.
  return (
    <Drawing size={26} stroke={color} strokeWidth={1.6} {...round}>
      {[0, 120, 240].map((angle) => (
        <Path
          key={angle}
          d="M12 12C8.6 9.4 8.6 4.6 12 2.2 15.4 4.6 15.4 9.4 12 12ZM12 12V17.5"
          transform={`rotate(${angle} 12 12)`}
        />
      ))}
    </Drawing>
  );
}

/** The way to the complete diagnostic on the web. */
export function FounderLink() {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The result of opening the address is dropped on purpose with void, so nothing in this row
  // reacts to how it went. The row dims only while it is pressed.
  return (
    <Pressable
      role="link"
      onPress={() => void openAddress(FOUNDER_DIAGNOSTIC_URL)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.mark}>
        <FounderMark color={palette.rpKicker} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.kicker}>INVESTOR-GRADE · ON WEB</Text>
        <Text style={styles.title}>Get the full Founder Diagnostic</Text>
        <Text style={styles.description}>
          This 5-pillar report is just a small subsection for app users. Unlock the complete founder
          diagnostic.
        </Text>
      </View>
      <Text style={styles.chevron}>›</Text>
    </Pressable>
  );
}

/**
 * The line above the row is its top border, with 30 free over it and 26 under it. The texts take
 * the width between mark and chevron, so the description wraps and the chevron keeps to the right
 * edge.
 */
const useStyles = themed(({ palette, tokens }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginTop: 30,
    paddingTop: 26,
    borderTopWidth: 1,
    borderTopColor: palette.rpSep,
  },
  pressed: { opacity: 0.7 },
  mark: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: palette.rpPathBg,
  },
  texts: { flex: 1 },
  kicker: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpMicro,
    letterSpacing: 0.9,
    color: palette.rpKicker,
  },
  title: {
    marginTop: 4,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.rpLead,
    color: palette.rpPathName,
  },
  description: {
    marginTop: 4,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: tokens.rpSmall,
    lineHeight: 18,
    color: palette.rpPathOut,
  },
  chevron: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 22, color: palette.rpPathOut },
}));
