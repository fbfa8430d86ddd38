/*
 * Shows the cover of a community, with a button to pick another and, after a failed upload, one to
 * send it again. A picked item goes to the parent through onPick and comes back as the cover
 * property. The state of its upload is read from that same item, so nothing about it is kept here.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { Picture } from '@/device/pictures/Picture';
import { attachPicture } from '../composer/attachMedia';
import { useFile } from '../data/files';
import { upload, useUpload, type ComposerMediaItem } from '../data/uploads';
import { FONTS } from '../theme/fonts';

type Props = {
  /** A picked one. */
  cover?: ComposerMediaItem;
  /** The community's present one. */
  avatarFileId?: string;
  onPick: (cover: ComposerMediaItem) => void;
};

/** The community's picture, and a button for another one. One that didn't arrive can be sent again. */
export function CoverField({ cover, avatarFileId, onPick }: Props) {
  // Hooks must run on every render, so this one is called even when a picked cover hides its
  // result.
  const present = useFile({ fileId: avatarFileId, imageSize: 'large' });
  const { isLoading, hasFailed } = useUpload(cover);

  async function pick() {
    const picked = await attachPicture('library');
    // When nothing was picked, the present cover stays and no upload starts.
    if (!picked) return;
    // The parent gets the item without waiting for the upload, so the new picture can be shown
    // while it is still being sent.
    onPick(picked);
    void upload(picked);
  }
  return (
    <View style={styles.area}>
      <Picture
        source={cover?.url ?? present}
        color="#898e9e"
        style={[StyleSheet.absoluteFill, hasFailed && styles.pale]}
      />
      <View style={styles.veil} />
      {cover && hasFailed && <CoverButton label="Upload Again" onPress={() => void upload(cover)} />}
      <CoverButton label="Upload Image" isBusy={isLoading} onPress={() => void pick()} />
    </View>
  );
}

/**
 * isBusy adds the spinner and marks the button as busy, but doesn't disable it.
 */
type ButtonProps = { label: string; isBusy?: boolean; onPress: () => void };

const CoverButton = ({ label, isBusy, onPress }: ButtonProps) => (
  <Pressable
    role="button"
    aria-busy={isBusy}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    {isBusy && <ActivityIndicator size="small" color="#FFFFFF" />}
    <Text style={styles.text}>{label}</Text>
  </Pressable>
);

/**
 * The veil is drawn after the picture and before the buttons, so it darkens the one and keeps the
 * white labels of the others readable. The pale style fades a picture whose upload has failed.
 */
const styles = StyleSheet.create({
  area: {
    height: 220,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: '#898e9e',
  },
  pale: { opacity: 0.4 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.25)' },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: '#FFFFFF',
  },
  pressed: { opacity: 0.6 },
  text: { fontFamily: FONTS.semibold, fontSize: 15, color: '#FFFFFF' },
});
