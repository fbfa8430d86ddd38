/*
 * Stacks a heading and a smaller-ranked title, both centred, with emphasised runs in pink.
 * `isPlain` on the second keeps it from counting as another heading of the page.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { RemoteConfigText } from '@/onboarding/kit/RemoteConfigText';
import { COLORS } from '@/theme/colors';
import { SCREEN_WIDTH } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';

/**
 * At a screen width of 360 the block is 300 wide and centred, leaving 30 on each side. At 319 the
 * condition is false, spreading it adds nothing, and the block gets no fixed width.
 */
const ONBOARDING_WIDTH_OF_TEXT_ELEMENTS = 300;
const ONBOARDING_SCREEN_WIDTH_LIMIT_OF_TEXT_ELEMENTS = 320;

/**
 * The run components live at module level to keep their identity between renders. They read
 * `styles` when drawn, by which time it exists.
 */
const Heading = ({ children }: PropsWithChildren) => <Text style={styles.heading}>{children}</Text>;
const HeadingBold = ({ children }: PropsWithChildren) => <Text style={styles.headingBold}>{children}</Text>;
const Title = ({ children }: PropsWithChildren) => <Text style={styles.title}>{children}</Text>;
const TitleBold = ({ children }: PropsWithChildren) => <Text style={styles.titleBold}>{children}</Text>;

/** What a page has to say, in two sizes. */
export const TextBlock = ({ heading, title }: { heading: string; title: string }) => (
  <View style={styles.block}>
    <RemoteConfigText
      text={heading}
      textAlign="center"
      NormalTextComponent={Heading}
      BoldTextComponent={HeadingBold}
    />
    <RemoteConfigText
      isPlain
      text={title}
      textAlign="center"
      NormalTextComponent={Title}
      BoldTextComponent={TitleBold}
    />
  </View>
);

const { font } = AppStylesCSS;

/**
 * The width is chosen once, as the module loads.
 */
const styles = StyleSheet.create({
  block: {
    gap: 24,
    marginVertical: 32,
    ...(SCREEN_WIDTH >= ONBOARDING_SCREEN_WIDTH_LIMIT_OF_TEXT_ELEMENTS && {
      width: ONBOARDING_WIDTH_OF_TEXT_ELEMENTS,
      alignSelf: 'center',
    }),
  },
  heading: { ...font.h4, color: COLORS.white },
  headingBold: { ...font.h4Bold, color: COLORS.pink },
  title: { ...font.h3, color: COLORS.white },
  titleBold: { ...font.h3, color: COLORS.pink },
});
