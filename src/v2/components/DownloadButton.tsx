import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import { described } from '@/device/text/described';
import type { CollectionDownloadState } from '@/hooks/useCollectionDownload';
import { DownloadDoneIcon, DownloadIcon } from '@/theme/icons/ProfileIcons';
import { DownloadProgressIcon } from '@/v2/theme/icons/DownloadProgressIcon';

type Props = {
  /** State, progress and what a press does come from `useCollectionDownload`. */
  state: CollectionDownloadState;
  progress: number;
  onPress: () => void;
  /** What is downloaded, for the label: "path", "course". Left out for a single lesson. */
  what?: string;
  /** The title, where several such buttons are on the page: a screen reader says it. */
  title?: string;
  size: number;
  iconSize?: number;
  /** Of the ring that fills while the download runs. */
  ringSize?: number;
  color: string;
  /** While it downloads, and once it is there. */
  activeColor: string;
  /** The ground; the button is round unless it says otherwise. */
  style?: StyleProp<ViewStyle>;
};

/** Puts something on the device for the time without a connection, stops that, or takes it off again. */
export function DownloadButton({ state, progress, onPress, what, title, ...look }: Props) {
  const { size, color, activeColor, iconSize = 20, ringSize = 24, style } = look;
  const thing = what ? ` ${what}` : '';
  const labels = {
    download: `Download${thing}`,
    downloading: `Stop downloading${thing}`,
    downloaded: 'Remove download',
  };
  return (
    <Pressable
      role="button"
      aria-label={labels[state]}
      {...described(title)}
      hitSlop={size < 44 ? 8 : 0}
      onPress={onPress}
      style={({ pressed }) => [
        { width: size, height: size, borderRadius: size / 2, alignItems: 'center', justifyContent: 'center' },
        style,
        pressed && { opacity: 0.7, transform: [{ scale: 0.96 }] },
      ]}
    >
      {state === 'download' && <DownloadIcon size={iconSize} color={color} />}
      {state === 'downloading' && (
        <DownloadProgressIcon
          size={ringSize}
          color={activeColor}
          progress={progress}
          indeterminate={progress === 0}
        />
      )}
      {state === 'downloaded' && <DownloadDoneIcon size={iconSize} color={activeColor} />}
    </Pressable>
  );
}
