/*
 * Shows the member's picture as a round button and lets them choose another. A press opens an
 * alert with two sources, `pick` fetches a picture from the chosen one, and `onPick` hands it to
 * the parent. Nothing is kept here: the new picture appears once the parent passes it back as
 * `photo`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { showAlert } from '@/device/dialogs';
import { Picture } from '@/device/pictures/Picture';
import { attachPicture } from '../composer/attachMedia';
import type { ComposerMediaItem } from '../data/uploads';
import { KitIcon } from '../elements/KitIcon';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

type Props = {
  /** Its address; without one a mark stands for it. */
  photo?: string;
  onPick: (photo: ComposerMediaItem) => void;
};

/**
 * Side of the button, and the measure for the circle and the icon: 88 gives a corner radius of 44.
 */
const SIZE = 88;

/** A member's own picture. A press asks for another one. */
export function ProfilePhoto({ photo, onPick }: Props) {
  const styles = useStyles();
  const { background } = useKitTheme();

  // If `attachPicture` gives nothing back, `onPick` is not called and the present photo stays.
  async function pick(from: 'camera' | 'library') {
    const picked = await attachPicture(from);
    if (picked) onPick(picked);
  }
  const ask = () =>
    showAlert('Select a Photo', '', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Take Photo', onPress: () => void pick('camera') },
      { text: 'Choose from Library', onPress: () => void pick('library') },
    ]);

  return (
    <Pressable
      role="button"
      aria-label="Change photo"
      onPress={ask}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <View style={styles.round}>
        {photo ? (
          <Picture source={photo} color="#DDD9D5" style={StyleSheet.absoluteFill} />
        ) : (
          <KitIcon name="userIcon" width={SIZE} height={SIZE} />
        )}
      </View>
      <View style={styles.badge}>
        <KitIcon name="cameraIcon" color={background} width={16} height={16} />
      </View>
    </Pressable>
  );
}

/**
 * The badge lies beside `round`, not inside it, because `overflow: 'hidden'` there would cut it
 * off at the circle's edge.
 */
const useStyles = themed((colors) => ({
  button: { alignSelf: 'center', width: SIZE, height: SIZE },
  pressed: { opacity: 0.7 },
  round: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, overflow: 'hidden' },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.base,
  },
}));
