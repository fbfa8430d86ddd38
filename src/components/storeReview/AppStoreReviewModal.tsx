/*
 * Asks the member whether they want to leave a review before the store comes into play. It holds
 * no state: the owner controls `visible` and has to set it to false in response to either
 * callback. The backdrop, the system's back action, the modal's close request and "Maybe Later"
 * all lead to onClose, so each of them counts as declining; only "Leave a Review" calls onReview.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { useSystemBack } from '@/device/back';
import { Backdrop } from '@/device/modal/Backdrop';
import { Modal } from '@/device/modal/Modal';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { DefaultBackground } from '@/theme/DefaultBackground';
import { AppStylesCSS } from '@/theme/styles';
import { FiveStarsDrawing } from './FiveStarsDrawing';

type Props = { visible: boolean; onClose: () => void; onReview: () => void };

export function AppStoreReviewModal({ visible, onClose, onReview }: Props) {
  // `visible` goes along because this component stays mounted while the modal is hidden, and a
  // hidden modal has no business with the back action.
  useSystemBack(onClose, visible);
  return (
    <Modal
      transparent
      visible={visible}
      animationType="fade"
      statusBarTranslucent
      onRequestClose={onClose}
      aria-label="Review Kelo"
    >
      <View style={styles.backdrop}>
        <Backdrop onPress={onClose} />
        <View style={styles.box}>
          <DefaultBackground />
          <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
            <FiveStarsDrawing width={200} height={40} style={styles.stars} />
            <Text role="heading" aria-level={2} style={styles.title}>
              {'Your review would \n make a huge difference!'}
            </Text>
            <BalancedText style={styles.message}>
              Your voice helps others just like you discover Kelo—and fuels us to keep raising the bar. Thank
              you!
            </BalancedText>
            <Pressable role="button" style={[styles.button, styles.primary]} onPress={onReview}>
              <Text style={styles.primaryLabel}>Leave a Review</Text>
            </Pressable>
            <Pressable role="button" style={styles.button} onPress={onClose}>
              <Text style={styles.secondaryLabel}>Maybe Later</Text>
            </Pressable>
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}

/**
 * Taken from the module's scope below the component, which works because the component reads its
 * styles only when it renders, after the whole module has run.
 */
const { button, font } = AppStylesCSS;

/**
 * The box is at most 80% of the screen high and clips its children to the rounded corners.
 * `scroll` has flexGrow 0, as a ScrollView would otherwise grow to fill the space it gets; this
 * way the box is only as high as its content and scrolls once that exceeds the limit.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  box: { width: '80%', maxWidth: 420, maxHeight: '80%', borderRadius: 10, overflow: 'hidden' },
  scroll: { flexGrow: 0 },
  content: { alignItems: 'center', paddingHorizontal: 20, paddingBottom: 16 },
  stars: { marginVertical: 30 },
  title: { ...font.h3Bold, textAlign: 'center', color: COLORS.white },
  message: { ...font.paragraphSpacedOut, marginVertical: 20, textAlign: 'center', color: COLORS.grey },
  button: { ...button.default, width: '100%' },
  primary: { backgroundColor: COLORS.blues.primary },
  primaryLabel: { ...font.button.default, color: COLORS.white },
  secondaryLabel: { ...font.button.default, color: COLORS.greys.whiteDisabled },
});
