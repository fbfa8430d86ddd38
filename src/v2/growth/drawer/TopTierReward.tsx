import { use, useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { useLevel } from '@/contexts/LevelContext';
import { ShellContext } from '@/contexts/ShellContext';
import { REWARD_EMAIL } from '@/defines';
import { openAddress } from '@/device/links';
import { GiftGlyphIcon } from '@/v2/growth/glyphs';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { drawerColors, GOLD } from './drawerColors';

const MAIL = {
  subject: 'My call with the KELO CEO',
  body: 'Hello,\n\nI have reached the top tier and would like to arrange my private call.\n\nThank you!',
};
const ADDRESS = `mailto:${REWARD_EMAIL}?subject=${encodeURIComponent(MAIL.subject)}&body=${encodeURIComponent(MAIL.body)}`;

/** What awaits the member at the very top. */
export function TopTierReward() {
  const styles = useStyles();
  const { say } = use(ShellContext);
  const { requirements, report } = useLevel();
  const [wasAsked, setAsked] = useState(false);
  const isRequested = wasAsked || requirements.some(({ key, done }) => key === 'call' && done);

  async function schedule() {
    if (!(await openAddress(ADDRESS))) {
      say(`No email app found. Write to ${REWARD_EMAIL}`);
      return;
    }
    setAsked(true);
    report('call');
  }

  return (
    <View style={styles.card}>
      <Text style={styles.kicker}>TOP TIER REWARD</Text>
      <View style={styles.row}>
        <GiftGlyphIcon size={34} color={GOLD} />
        <View style={styles.texts}>
          <Text style={styles.title}>1-hour call with the KELO CEO</Text>
          <Text style={styles.description}>A private hour about what comes next for you.</Text>
        </View>
      </View>
      <Pressable
        role="button"
        onPress={schedule}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.buttonText}>{isRequested ? 'Call requested' : 'Schedule your call'}</Text>
      </Pressable>
    </View>
  );
}

const useStyles = themed(({ scheme }) => {
  const colors = drawerColors(scheme);
  return {
    card: {
      gap: 14,
      marginTop: 18,
      padding: 16,
      borderWidth: 1,
      borderRadius: 20,
      borderColor: colors.goldEdge,
      backgroundColor: colors.goldBox,
    },
    kicker: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 11, letterSpacing: 1.1, color: colors.gold },
    row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
    texts: { flex: 1, gap: 3 },
    title: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 16, lineHeight: 21, color: colors.title },
    description: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13.5, lineHeight: 19, color: colors.text },
    button: {
      height: 48,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 24,
      backgroundColor: GOLD,
    },
    pressed: { opacity: 0.85 },
    buttonText: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 15, color: '#12202F' },
  };
});
