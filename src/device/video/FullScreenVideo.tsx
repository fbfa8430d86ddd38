/*
 * Shows a modal for as long as `uri` is set, with the player in it or, once that address has
 * failed, a message. The parent owns the open state: the button, the system's way back and the
 * modal's own request all just call `onClose`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSystemBack } from '@/device/back';
import { fontFamily } from '@/device/fonts';
import { Modal } from '@/device/modal/Modal';
import { BalancedText } from '@/device/text/BalancedText';
import { ControlledVideo } from './ControlledVideo';

type Props = {
  /** Opens while there is one. */
  uri?: string;
  /**
   * Has to clear `uri`, since nothing in here hides the modal by itself.
   */
  onClose: () => void;
};

/** A video over the whole screen, with controls. Other sound pauses. */
export function FullScreenVideo({ uri, onClose }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // Holds the address that failed instead of a flag, so another `uri` gets its own try without a
  // reset. The same address opened again shows the message at once while this component stays
  // mounted.
  const [failed, setFailed] = useState<string>();
  useSystemBack(onClose, !!uri);

  // The close button comes after the video, which puts it on top, and it is there after a failure
  // too.
  return (
    <Modal
      visible={!!uri}
      animationType="fade"
      statusBarTranslucent
      onRequestClose={onClose}
      aria-label="Video"
    >
      <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
        {uri && failed !== uri && <ControlledVideo uri={uri} onError={() => setFailed(uri)} />}
        {uri && failed === uri && (
          <View style={styles.middle}>
            <BalancedText style={styles.text}>This video can&apos;t be played right now.</BalancedText>
          </View>
        )}
        <Pressable
          role="button"
          aria-label="Close"
          onPress={onClose}
          style={({ pressed }) => [styles.close, { top: top + 8 }, pressed && styles.pressed]}
        >
          <Text style={styles.cross}>✕</Text>
        </Pressable>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  text: {
    fontFamily: fontFamily('EuclidCircularB-Regular'),
    fontSize: 16,
    textAlign: 'center',
    color: '#FFFFFF',
  },
  close: {
    position: 'absolute',
    left: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#00000077',
  },
  pressed: { opacity: 0.6 },
  cross: { fontSize: 19, lineHeight: 22, color: '#FFFFFF' },
});
