/*
 * Draws a modal panel at the foot of the screen over a dimming backdrop. The parent owns the open
 * state: the backdrop, the system's back action, the modal's close request and the drag hook are
 * all handed onClose, and nothing here closes the sheet by itself. Two animated values add up to
 * the panel's vertical place, one for rising and sinking, one for the drag.
 */
import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, Easing, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSystemBack } from '@/device/back';
import { Backdrop } from '@/device/modal/Backdrop';
import { Modal } from '@/device/modal/Modal';
import { themed } from '../theme/themed';
import { useSheetDrag } from './useSheetDrag';

type Props = PropsWithChildren<{
  isOpen: boolean;
  /** The backdrop, the system's back action and Escape ask for it. */
  onClose: () => void;
  /** What the sheet is for, read aloud when it opens. */
  label: string;
  hasGrabber?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

const RISE_MS = 220;

/** A panel at the foot of the screen, above everything: menus, lists, choices. As high as what it holds. */
export function Sheet({ isOpen, onClose, label, hasGrabber = true, style, children }: Props) {
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  // The initializer function makes the value once, so later renders keep the same one and do not
  // restart the movement.
  const [rise] = useState(() => new Animated.Value(0));
  const { drag, panHandlers } = useSheetDrag(onClose);
  useSystemBack(onClose, isOpen);

  useEffect(() => {
    // A drag may have left an offset from the last time, so each opening starts again from zero.
    if (isOpen) drag.setValue(0);
    const toValue = isOpen ? 1 : 0;
    const easing = Easing.out(Easing.cubic);
    Animated.timing(rise, { toValue, duration: RISE_MS, easing, useNativeDriver: true }).start();
  }, [isOpen, rise, drag]);

  // At rise 0 the panel lies 120 below its place, at 0.5 it lies 60 below, at 1 it is in place. A
  // drag of 30 then puts it 30 lower.
  const translateY = Animated.add(rise.interpolate({ inputRange: [0, 1], outputRange: [120, 0] }), drag);
  return (
    <Modal
      transparent
      visible={isOpen}
      animationType="fade"
      statusBarTranslucent
      onRequestClose={onClose}
      aria-label={label}
    >
      <View style={styles.screen}>
        <Backdrop onPress={onClose} style={styles.backdrop} />
        <Animated.View
          style={[styles.panel, { paddingBottom: bottom + 16, transform: [{ translateY }] }, style]}
        >
          {hasGrabber && (
            <View {...panHandlers} style={styles.handle}>
              <View style={styles.grabber} />
            </View>
          )}
          {children}
        </Animated.View>
      </View>
    </Modal>
  );
}

/**
 * The handle's margin of -12 cancels the panel's top padding and its own padding gives the space
 * back, so the area that takes the drag starts at the panel's edge and is 29 high (12 + 5 + 12).
 */
const useStyles = themed((colors) => ({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  panel: {
    width: '100%',
    maxWidth: 560,
    maxHeight: '88%',
    alignSelf: 'center',
    paddingTop: 12,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.background,
  },
  handle: { marginTop: -12, paddingVertical: 12 },
  grabber: {
    width: 36,
    height: 5,
    alignSelf: 'center',
    borderRadius: 3,
    backgroundColor: colors.baseShade3,
  },
}));
