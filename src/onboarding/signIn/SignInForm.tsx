/*
 * Lays out a title, optional lines, the fields passed as children and a footer, and puts the
 * accessory view after them. The record in `accessory` drives both ends: its `showFooterButtons`
 * selects the footer, and the whole record goes on to `ProjectAccessoryView`. The footer is then
 * placed either under the scrolling part or at its end, depending on that flag and the height of
 * the window.
 */
import type { PropsWithChildren, ReactNode, Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { ProjectAccessoryView } from '@/components/form/ProjectAccessoryView';
import type { AccessoryRecord } from '@/components/form/useProjectAccessoryView';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import type { KeyboardScrollRef } from '@/device/scrolling/types';
import { BalancedText } from '@/device/text/BalancedText';
import { BoldedText } from '@/onboarding/kit/BoldedText';
import { Foot } from '@/providers/ToastProvider/Foot';
import { DefaultBackground } from '@/theme/DefaultBackground';
import { LoginComponents, loginStyles } from './LoginComponents';

type Props = PropsWithChildren<{
  title: string;
  /**
   * Each line is also its React key, so no two may be equal.
   */
  lines?: readonly string[];
  accessory: AccessoryRecord;
  actionText: string;
  /**
   * Runs from the accessory view only. A button in the footer needs its own handler.
   */
  onSubmit: () => void | Promise<void>;
  /** Stands below the form. While the keyboard is open, `reducedFooter` ends the form instead. */
  footer: ReactNode;
  /**
   * Left out, the full `footer` is used in both states.
   */
  reducedFooter?: ReactNode;
  hasSimpleBack?: boolean;
  scroll?: Ref<KeyboardScrollRef>;
}>;

/** In a lower window is too little room for a form above its footer: they scroll together. */
const LOWEST_WINDOW = 640;

/** The layout of every sign-in screen that has fields. */
export function SignInForm({
  title,
  lines = [],
  accessory,
  actionText,
  onSubmit,
  footer,
  reducedFooter = footer,
  hasSimpleBack,
  scroll,
  children,
}: Props) {
  const isWhole = accessory.showFooterButtons;
  const { height } = useWindowDimensions();
  // With whole footers, a window of 800 keeps the footer below and one of 600 lets it scroll. A
  // reduced footer scrolls at any height.
  const staysBelow = isWhole && height >= LOWEST_WINDOW;
  // Rendered in exactly one of two places. Moving between them mounts it anew, so state kept
  // inside a footer would be lost.
  const foot = <View style={loginStyles.footer}>{isWhole ? footer : reducedFooter}</View>;
  return (
    <ProjectScreenContainer hasSimpleBack={hasSimpleBack}>
      <DefaultBackground />
      <View style={styles.column}>
        <KeyboardScroll
          ref={scroll}
          style={styles.scroll}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="none"
          showsVerticalScrollIndicator={false}
          bottomOffset={56}
        >
          <View style={loginStyles.inputs}>
            <View style={loginStyles.title}>
              <BoldedText
                text={title}
                NormalTextComponent={LoginComponents.TitleTextWhite}
                BoldTextComponent={LoginComponents.TitleTextBlueHighlighted}
              />
            </View>
            {lines.map((line) => (
              <BalancedText key={line} style={loginStyles.description}>
                {line}
              </BalancedText>
            ))}
            {children}
          </View>
          {!staysBelow && foot}
        </KeyboardScroll>
        {staysBelow && <Foot>{foot}</Foot>}
      </View>
      <ProjectAccessoryView {...accessory} actionText={actionText} onCallToAction={onSubmit} />
    </ProjectScreenContainer>
  );
}

const styles = StyleSheet.create({
  // On a tablet the lines of a form stay as short as they are on a phone.
  column: { flex: 1, width: '100%', maxWidth: 528, alignSelf: 'center', paddingHorizontal: 24 },
  scroll: { flex: 1 },
  content: { paddingBottom: 16 },
});
