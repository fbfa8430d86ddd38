/*
 * Draws the one dialog from the state that `createToasts` holds. `showModal` there merges new
 * settings into the former ones and sets `isVisible`; the ways to close it here end in
 * `hideModal`, which only clears that flag. The settings therefore stay, and the contents remain
 * drawn while the dialog fades out. It is the default export because `ToastProvider` loads it
 * lazily on first use.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { useSystemBack } from '@/device/back';
import { Backdrop } from '@/device/modal/Backdrop';
import { Modal } from '@/device/modal/Modal';
import { BalancedText } from '@/device/text/BalancedText';
import { described } from '@/device/text/described';
import { FilledText } from '@/device/text/FilledText';
import { COLORS } from '@/theme/colors';
import { DefaultBackground } from '@/theme/DefaultBackground';
import { font } from '@/theme/text';
import { useStore } from '@/utils/createStore';
import type { Toasts } from './createToasts';

/**
 * The title names the dialog for screen readers, with the message as its description; without a
 * title the message becomes the name and no description is passed.
 */
export default function ToastModal({ toasts }: { toasts: Toasts }) {
  const isVisible = useStore(toasts.modal, (state) => state.isVisible);
  // A title or button from an earlier dialog stays unless the new call replaces it: after one with
  // the title 'Offline', a call with only a message still shows 'Offline'.
  const settings = useStore(toasts.modal, (state) => state.settings);
  const { title, message, buttonLabel, buttonAction, backdropDismiss, animationType } = settings;
  const { hideModal } = toasts.value;
  useSystemBack(hideModal, isVisible);

  return (
    <Modal
      transparent
      visible={isVisible}
      animationType={animationType}
      statusBarTranslucent
      onRequestClose={hideModal}
      aria-label={title || message}
      {...described(title && message)}
    >
      <View style={styles.backdrop}>
        <Backdrop onPress={backdropDismiss ? hideModal : undefined} />
        <View style={styles.box}>
          <DefaultBackground />
          <Pressable role="button" aria-label="Close" hitSlop={12} onPress={hideModal} style={styles.close}>
            <Svg width={16} height={16} viewBox="0 0 16 16">
              <Path d="M2 2l12 12M14 2L2 14" stroke="white" strokeWidth={2} strokeLinecap="round" />
            </Svg>
          </Pressable>
          {!!title && (
            <BalancedText role="heading" style={styles.title}>
              {title}
            </BalancedText>
          )}
          <View style={styles.messageArea}>
            {!!message && <FilledText style={styles.message}>{message}</FilledText>}
          </View>
          {!!buttonLabel && (
            <View style={styles.buttonArea}>
              <Pressable
                role="button"
                hitSlop={12}
                onPress={() => {
                  // The action starts before the dialog closes, and a promise that it returns is
                  // not awaited. Without an action the button only closes.
                  buttonAction?.();
                  hideModal();
                }}
              >
                <Text style={styles.buttonLabel}>{buttonLabel}</Text>
              </Pressable>
            </View>
          )}
        </View>
      </View>
    </Modal>
  );
}

/**
 * The box takes at most 80 percent of either direction and stops at 420 wide: a screen 400 wide
 * gives 320, one 1000 wide gives 420.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.utility.blackTransparentBackground,
  },
  box: { width: '80%', maxWidth: 420, maxHeight: '80%', borderRadius: 10, overflow: 'hidden' },
  close: { alignSelf: 'flex-end', marginTop: 20, marginRight: 20 },
  title: { fontSize: 18, fontWeight: 'bold', textAlign: 'center', color: COLORS.white },
  messageArea: { alignItems: 'center', paddingHorizontal: 20, paddingVertical: 40 },
  message: { marginBottom: 10, fontSize: 16, textAlign: 'center', color: COLORS.white },
  buttonArea: {
    alignItems: 'center',
    marginTop: 10,
    padding: 20,
    borderTopWidth: 1,
    borderTopColor: COLORS.whiteDisabled,
  },
  buttonLabel: { ...font.button.default, color: COLORS.blue },
});
