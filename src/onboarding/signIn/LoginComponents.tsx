import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, type TextStyle } from 'react-native';

import { COLORS } from '@/theme/colors';
import {
  BUTTON_SIZES,
  CHIN_HEIGHT_TRIMMED_STRICT,
  RADIUS,
  SCREEN_HEIGHT,
  STATUS_BAR_HEIGHT,
} from '@/theme/layout';
import { font } from '@/theme/text';

const around = (points: number) => ({ top: points, bottom: points, left: points, right: points });

/** How far beyond their edges small texts still take a touch. */
export const loginHitSlops = { loginButton: around(16), termsAndPolicyButton: around(8) };

const run = (style: TextStyle) =>
  function Run({ children }: PropsWithChildren) {
    return <Text style={style}>{children}</Text>;
  };

/** The runs of the sign-in and onboarding titles, for `BoldedText`. */
export const LoginComponents = {
  TitleTextWhite: run({ ...font.h2Bold, color: COLORS.white }),
  TitleTextBlueHighlighted: run({ ...font.h2Bold, color: COLORS.blues.primary2 }),
  TitleTextGoldHighlighted: run({ ...font.h2Bold, color: COLORS.golds.dark }),
  TitleTextLargeWhite: run({ ...font.h1Bold, color: COLORS.white }),
  TitleTextLargePinkHighlighted: run({ ...font.h1Bold, color: COLORS.pink }),
  /** The intro's title on narrow screens. */
  TitleTextSmallWhite: run({ ...font.h2, color: COLORS.white }),
  TitleTextSmallPinkHighlighted: run({ ...font.h2, color: COLORS.pink }),
};

const pill = {
  height: BUTTON_SIZES.big,
  borderRadius: RADIUS.forHeight(BUTTON_SIZES.big),
  alignItems: 'center',
  justifyContent: 'center',
} as const;

/** On a small phone the longest form just fits with less air between its lines. */
const gap = SCREEN_HEIGHT < 700 ? 8 : 16;

/** What the sign-in screens share. */
export const loginStyles = StyleSheet.create({
  inputs: { marginTop: STATUS_BAR_HEIGHT + 42 },
  title: { marginVertical: gap },
  description: { ...font.paragraph, marginBottom: gap, color: COLORS.greys.light },
  input: { marginBottom: 8 },
  // Without a bar of the system beneath it, the last line still keeps off the edge.
  footer: { marginTop: 8, marginBottom: CHIN_HEIGHT_TRIMMED_STRICT || 20 },
  footerButton: { ...pill, width: '100%', marginBottom: 16, backgroundColor: COLORS.blue },
  footerButtonText: { ...font.button.big, color: COLORS.white },
  disabled: { opacity: 0.6 },
  pressed: { opacity: 0.8 },
  footerTextRow: { flexDirection: 'row', justifyContent: 'center' },
  footerText: { ...font.paragraph, color: COLORS.white },
  footerTextHighlight: { color: COLORS.blues.primary2 },
  forgotPassword: { ...font.paragraph, marginVertical: 8, color: COLORS.greys.darker },
});
