import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View, type PressableProps } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { MessageFoot } from '@/providers/ToastProvider/MessageFoot';
import { COLORS } from '@/theme/colors';
import {
  BUTTON_SIZES,
  CHIN_HEIGHT_TRIMMED_STRICT,
  RADIUS,
  SCREEN_HEIGHT,
  SCREEN_WIDTH,
  STATUS_BAR_HEIGHT,
} from '@/theme/layout';
import { font } from '@/theme/text';

/** A small phone: everything stands a little closer. */
export const IS_SHORT_SCREEN = SCREEN_HEIGHT < 740;
/**
 * Between the lines of a text whose line breaks are given. On a narrow phone those lines don't fit, and each would
 * leave a single word on the next one.
 */
export const LINE_BREAK = SCREEN_WIDTH < 375 ? ' ' : '\n';

const Container = ({ children }: PropsWithChildren) => <View style={styles.container}>{children}</View>;

/** Behind the whole step. */
const BackgroundImage = ({ children }: PropsWithChildren) => (
  <View aria-hidden style={[StyleSheet.absoluteFill, styles.background]}>
    {children}
  </View>
);

const SafeArea = ({ children }: PropsWithChildren) => <View style={styles.safeArea}>{children}</View>;

/**
 * On a tablet the lines stay as short as they are on a phone, and what is asked stands in the middle. `isWide`: it holds
 * a row of pictures, which take the page's width. `isTall`: it holds more than a question and its answers.
 */
const ContentWrapper = ({
  isWide,
  isTall,
  children,
}: PropsWithChildren<{ isWide?: boolean; isTall?: boolean }>) => (
  <View style={[styles.content, isWide && styles.wideContent, isTall && styles.tallContent]}>{children}</View>
);

/** `isLong`: it would take four lines otherwise. */
const Title = ({ isLong, children }: PropsWithChildren<{ isLong?: boolean }>) => (
  <BalancedText role="heading" aria-level={1} style={[styles.title, isLong && styles.longTitle]}>
    {children}
  </BalancedText>
);
const TitleHighlight = ({ children }: PropsWithChildren) => <Text style={styles.highlight}>{children}</Text>;

const OptionButton = ({ isSelected, ...button }: PressableProps & { isSelected: boolean }) => (
  <Pressable
    role="radio"
    aria-checked={isSelected}
    style={({ pressed }) => [styles.option, isSelected && styles.selected, pressed && styles.pressed]}
    {...button}
  />
);
const OptionCheckContainer = ({ children }: PropsWithChildren) => (
  <View style={styles.check}>{children}</View>
);
const OptionButtonText = ({ isSelected, children }: PropsWithChildren<{ isSelected: boolean }>) => (
  <Text style={[styles.optionText, isSelected && styles.selectedText]}>{children}</Text>
);

const ButtonWrapper = ({ children }: PropsWithChildren) => (
  <View style={styles.foot}>
    {children}
    <MessageFoot height={FOOT_TOP + BUTTON_SIZES.big + FOOT_BOTTOM + (CHIN_HEIGHT_TRIMMED_STRICT ?? 0)} />
  </View>
);
const ContinueButton = ({ disabled, ...button }: PressableProps) => (
  <Pressable
    role="button"
    disabled={disabled}
    style={({ pressed }) => [styles.button, disabled && styles.disabled, pressed && styles.pressed]}
    {...button}
  />
);
const ContinueButtonText = ({ children }: PropsWithChildren) => (
  <Text style={styles.buttonText}>{children}</Text>
);

/** What the steps of this flow are drawn with. */
export const OnboardingKit = {
  Container,
  BackgroundImage,
  SafeArea,
  ContentWrapper,
  Title,
  TitleHighlight,
  OptionButton,
  OptionCheckContainer,
  OptionButtonText,
  ButtonWrapper,
  ContinueButton,
  ContinueButtonText,
};

const OPTION_HEIGHT = IS_SHORT_SCREEN ? 50 : 56;
const FOOT_TOP = 12;
const FOOT_BOTTOM = CHIN_HEIGHT_TRIMMED_STRICT ? 8 : 24;

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: COLORS.blues.veryDark },
  background: { overflow: 'hidden', pointerEvents: 'none' },
  safeArea: { flex: 1, paddingTop: STATUS_BAR_HEIGHT, paddingBottom: CHIN_HEIGHT_TRIMMED_STRICT },
  content: {
    flex: 1,
    width: '100%',
    maxWidth: 528,
    maxHeight: 800,
    alignSelf: 'center',
    marginVertical: 'auto',
    paddingHorizontal: 24,
  },
  wideContent: { maxWidth: 1100 },
  tallContent: { maxHeight: 920 },
  title: {
    ...font.h1Bold,
    ...(IS_SHORT_SCREEN ? { fontSize: 28, lineHeight: 34 } : { fontSize: 32, lineHeight: 39 }),
    letterSpacing: -0.4,
    color: COLORS.white,
  },
  longTitle: IS_SHORT_SCREEN ? { fontSize: 25, lineHeight: 31 } : { fontSize: 28, lineHeight: 35 },
  highlight: { color: COLORS.pink },
  option: {
    width: '100%',
    minHeight: OPTION_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 18,
    borderWidth: 2,
    borderRadius: RADIUS.forHeight(OPTION_HEIGHT),
    borderColor: COLORS.white,
    backgroundColor: COLORS.white,
  },
  selected: { borderColor: COLORS.blues.primary2, backgroundColor: COLORS.blues.primary2 },
  pressed: { opacity: 0.85 },
  check: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  optionText: { ...font.h4Bold, flex: 1, color: COLORS.black },
  selectedText: { color: COLORS.white },
  foot: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingTop: FOOT_TOP,
    paddingBottom: FOOT_BOTTOM,
  },
  button: {
    width: '100%',
    height: BUTTON_SIZES.big,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.forHeight(BUTTON_SIZES.big),
    backgroundColor: COLORS.blues.primary2,
  },
  disabled: { opacity: 0.5 },
  buttonText: { ...font.button.big, color: COLORS.white },
});
