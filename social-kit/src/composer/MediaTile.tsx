/*
 * Frames one picture or video in a composer and lays the state of its upload over it. useUpload
 * supplies that state: a ring or spinner while it loads, a button to try again after a failure,
 * and a cross when it isn't loading and may be removed. Removing deletes a newly uploaded file
 * first, then tells the owner, then forgets the upload. If the deletion fails, the item stays.
 */
import { useState, type PropsWithChildren } from 'react';
import { ActivityIndicator, Pressable, View } from 'react-native';

import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { deleteRozadFile } from '../data/files';
import { forgetUpload, upload, useUpload, type ComposerMediaItem } from '../data/uploads';
import { CloseIcon } from '../elements/icons';
import { KitIcon } from '../elements/KitIcon';
import { store } from '../store/store';
import { themed } from '../theme/themed';

export type TileProps = {
  item: ComposerMediaItem;
  /** Not while the post is on its way. */
  canRemove?: boolean;
  /**
   * Called when the file is deleted or there was none to delete here. Taking the item out of the
   * list is up to the owner.
   */
  onRemove: (item: ComposerMediaItem) => void;
};

const names = { image: 'picture', video: 'video' } as const;

/** One picture or video of a post: how far its upload is, and a way to take it out again. */
export function MediaTile({ item, canRemove = true, onRemove, children }: PropsWithChildren<TileProps>) {
  const styles = useStyles();
  // A percent of 45 fills the ring to 0.45. At 100 the upload can still be loading, and a spinner
  // takes over from the full ring. The content stays pale until there is a fileId.
  const { fileId, percent, hasFailed, isLoading } = useUpload(item);
  const name = names[item.kind];
  const [isLeaving, setLeaving] = useState(false);

  async function remove() {
    // Set before the wait, so that the disabled cross can't start a second deletion. Only a
    // failure clears it, as the owner is expected to drop the tile otherwise.
    setLeaving(true);
    // Only a new file is deleted here. One that an edited post had before is deleted by the cloud, together with the
    // edit.
    if (fileId && !item.fileId)
      try {
        await deleteRozadFile(fileId);
      } catch {
        store.ui.showToastMessage({ toastMessage: `The ${name} wasn't removed. Please try again.` });
        setLeaving(false);
        return;
      }
    onRemove(item);
    // Not reached after a failed deletion, so a tile that stays keeps its upload state.
    forgetUpload(item.url);
  }

  return (
    <View style={styles.tile}>
      <View style={[styles.picture, !fileId && styles.pale]}>{children}</View>
      {isLoading && (
        <View style={styles.middle}>
          {percent < 100 ? (
            <ProgressRing
              size={28}
              strokeWidth={3}
              progress={percent / 100}
              color="#1FA2F0"
              trackColor="#FFFFFF"
              label={`Uploading ${name}`}
            />
          ) : (
            <ActivityIndicator aria-label={`Uploading ${name}`} color="#FFFFFF" />
          )}
        </View>
      )}
      {hasFailed && (
        <Pressable
          role="button"
          aria-label={`Upload ${name} again`}
          onPress={() => void upload(item)}
          style={({ pressed }) => [styles.middle, pressed && styles.pressed]}
        >
          <View style={styles.retry}>
            <KitIcon name="toastIcon" width={24} height={24} />
          </View>
        </Pressable>
      )}
      {canRemove && !isLoading && (
        <Pressable
          role="button"
          aria-label={`Remove ${name}`}
          disabled={isLeaving}
          onPress={() => void remove()}
          style={({ pressed }) => [styles.corner, pressed && styles.pressed]}
        >
          <View style={styles.cross}>
            <CloseIcon color="#FFFFFF" width={11} height={11} />
          </View>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The corner is 44 by 44 to give the press more room than the drawn disc, which is 11 + 2 × 7 = 25
 * wide. On a failed upload the button to try again covers the whole tile; the corner comes later
 * in the tree and so lies above it.
 */
const useStyles = themed((colors) => ({
  tile: { flex: 1, borderRadius: 8, overflow: 'hidden', backgroundColor: colors.line },
  picture: { flex: 1 },
  pale: { opacity: 0.5 },
  middle: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  retry: { padding: 10, borderRadius: 24, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'flex-end',
    padding: 7,
  },
  cross: { padding: 7, borderRadius: 13, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  pressed: { opacity: 0.6 },
}));
