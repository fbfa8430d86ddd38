import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { BonusClip } from '@/api/homeFeed/types';
import { useSystemBack } from '@/device/back';
import { Modal } from '@/device/modal/Modal';
import { SnapList } from '@/device/scrolling/SnapList';
import { ClearIcon } from '@/theme/icons/ProfileIcons';
import { ClipPage } from './ClipPage';

/** Clips are upright: 9 wide for 16 high. A wider window shows them whole, in its middle. */
const UPRIGHT = 9 / 16;

type Props = {
  clips: readonly BonusClip[];
  /** The clip that it opens with. Without one it is closed. */
  startIndex?: number;
  mentorName: string;
  onClose: () => void;
};

/** Short videos over the whole screen, one below the other. Other sound pauses. */
export function BonusClipPlayer({ startIndex, onClose, ...props }: Props) {
  useSystemBack(onClose, startIndex !== undefined);
  return (
    <Modal
      visible={startIndex !== undefined}
      animationType="slide"
      statusBarTranslucent
      supportedOrientations={['portrait']}
      onRequestClose={onClose}
      aria-label="Shorts"
    >
      {startIndex !== undefined && <Clips {...props} startIndex={startIndex} onClose={onClose} />}
    </Modal>
  );
}

function Clips({ clips, startIndex, mentorName, onClose }: Props & { startIndex: number }) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [active, setActive] = useState(startIndex);
  return (
    <View style={styles.screen}>
      <SnapList
        // When the window is turned, a new list is made, which starts at the shown clip. The old list could not find
        // its place again, because only the neighbours of the shown clip are drawn.
        key={String(width > height)}
        vertical
        isHeavy
        label="Shorts"
        data={clips}
        keyOf={({ id }) => id}
        itemSize={height}
        initialIndex={active}
        onIndexChange={setActive}
        style={styles.list}
        render={(clip, position) => (
          <ClipPage
            clip={clip}
            mentorName={mentorName}
            active={position === active}
            width={Math.min(width, height * UPRIGHT)}
            height={height}
            bottomInset={bottom}
          />
        )}
      />
      <Pressable
        role="button"
        aria-label="Close"
        hitSlop={10}
        onPress={onClose}
        style={({ pressed }) => [styles.close, { top: top + 8 }, pressed && styles.pressed]}
      >
        <ClearIcon size={18} color="#FFFFFF" />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#05090F' },
  list: { flex: 1 },
  close: {
    position: 'absolute',
    left: 16,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: 'rgba(6,14,24,0.55)',
  },
  pressed: { opacity: 0.6 },
});
