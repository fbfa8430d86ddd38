/*
 * Fills the screen with a notice to update and one button that opens the store page. The words
 * come with the route, so whoever navigates here decides on them; colours and sizes come from the
 * theme. On arrival the way back is closed and the player is shut down, and nothing in this
 * component navigates on.
 */
import { use, useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SHORT_VERSION } from '@/constants';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { STORE_PAGES } from '@/defines';
import { useNoWayBack } from '@/device/back';
import { Gradient } from '@/device/gradient/Gradient';
import { openStorePage } from '@/device/links';
import { BalancedText } from '@/device/text/BalancedText';
import type { RootScreenProps } from '@/navigation/routes';
import { CrownLogo } from '@/theme/CrownLogo';
import { log } from '@/utils/log';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { splitAt } from './splitAt';

/**
 * Both ends of a glow are the same blue and differ only in the last two digits, the opacity: in
 * the dark scheme it runs from 3D, about 24%, to 00. So it fades out without passing through
 * another colour.
 */
const GLOW = { dark: ['#2EA6F03D', '#2EA6F000'], light: ['#2EA6F02E', '#2EA6F000'] } as const;
const BUTTON = ['#2EA6F0', '#1668C4'] as const;

/** All that is left of the application until it is updated. */
export default function ForceUpdate({ route }: RootScreenProps<'ForceUpdate'>) {
  const { title, description, highlightedText, cta } = route.params;
  const { bucket, scheme, palette, scale } = useV2Theme();
  const insets = useSafeAreaInsets();
  const styles = useStyles();
  useNoWayBack();
  // This screen has no controls for what is playing, so it stops.
  const stop = useEffectEvent(use(TrackPlayerContext).destroyPlayer);
  // Runs on mount alone. The effect event keeps `destroyPlayer` out of the dependencies, so a new
  // function from the context does not stop the player a second time.
  useEffect(() => stop(), []);

  // The corner radius and the crown are fractions of this side, so the tile keeps its proportions:
  // 76 gives a radius of 21.28 and a crown of 48.64, and 92 gives 25.76 and 58.88.
  const side = bucket === 'compact' ? 76 : 92;
  // The three parts are drawn in this order inside one text, so the highlighted words wrap with
  // the rest of the sentence. An empty highlight adds no element.
  const [before, highlighted, after] = splitAt(description, highlightedText);

  // A page that would not open is only logged. The screen stays as it was, so the button can be
  // pressed again.
  async function update() {
    if (!(await openStorePage(STORE_PAGES))) log('[LINKING]', 'Failed to open force update url');
  }

  // The safe area is added here and not in the styles, since the insets come from a hook: a bottom
  // inset of 34, for example, makes the footer's padding 58.
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <Gradient colors={GLOW[scheme]} angle={180} style={styles.glow} />
      <View style={styles.words}>
        <View style={[styles.tile, { width: side, height: side, borderRadius: side * 0.28 }]}>
          <CrownLogo size={side * 0.64} color={palette.logoIcon} strokeWidth={45} />
        </View>
        <Text style={styles.caption}>New version available</Text>
        <BalancedText role="heading" aria-level={1} style={styles.title}>
          {title}
        </BalancedText>
        <BalancedText style={styles.description}>
          {before}
          {!!highlighted && <Text style={styles.highlighted}>{highlighted}</Text>}
          {after}
        </BalancedText>
      </View>
      <View style={[styles.footer, { paddingBottom: insets.bottom + 24 }]}>
        <Pressable
          role="button"
          onPress={update}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Gradient colors={BUTTON} angle={135} style={StyleSheet.absoluteFill} />
          <Text style={[styles.buttonText, { fontSize: scale(17, 'fsDiagCta') }]}>{cta}</Text>
        </Pressable>
        <Text style={styles.version}>You’re on version {SHORT_VERSION}</Text>
      </View>
    </View>
  );
}

/**
 * Built from the theme, so the colours follow the scheme. The glow lies behind the words and lets
 * touches through. The button's radius is half its height, which gives round ends, and `overflow:
 * 'hidden'` cuts the gradient, which fills the whole rectangle, to that shape.
 */
const useStyles = themed(({ palette, scheme, tokens }) => ({
  screen: { flex: 1, paddingHorizontal: 24, backgroundColor: palette.screenBg },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: '55%', pointerEvents: 'none' },
  words: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  tile: { alignItems: 'center', justifyContent: 'center', marginBottom: 28, backgroundColor: palette.logoBg },
  caption: {
    marginBottom: 12,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12,
    letterSpacing: 2,
    textTransform: 'uppercase',
    color: palette.cardMembers,
  },
  title: {
    marginBottom: 12,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 28,
    lineHeight: 34,
    textAlign: 'center',
    color: palette.cardTitle,
  },
  description: {
    maxWidth: 300,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
    color: palette.cardMembers,
  },
  highlighted: {
    fontFamily: FONT_FAMILY_V2.semibold,
    color: scheme === 'dark' ? COLORS_V2.blue : COLORS_V2.cd,
  },
  footer: { alignItems: 'center', gap: 16 },
  button: {
    width: '100%',
    maxWidth: 330,
    height: tokens.btnH,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: tokens.btnH / 2,
  },
  pressed: { transform: [{ scale: 0.99 }] },
  buttonText: { fontFamily: FONT_FAMILY_V2.bold, color: '#FFFFFF' },
  version: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13, color: palette.cardMembers },
}));
