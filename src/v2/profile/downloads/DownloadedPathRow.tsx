/*
 * Shows a downloaded path as a row that can be swiped to delete and pressed to open. Whether it is
 * open is decided by the parent: a press only calls `onPress`, and the lessons are drawn below
 * once `isOpen` comes back true.
 */
import { View } from 'react-native';

import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { presentUrls } from '@/v2/lib/presentUrls';
import { PictureRow } from '@/v2/profile/PictureRow';
import { DownloadedLessons } from './DownloadedLessons';
import { SwipeToDeleteRow } from './SwipeToDeleteRow';
import type { DownloadedPathEntry } from './useRealDownloads';

type Props = {
  path: DownloadedPathEntry;
  /** Its lessons are shown. */
  isOpen: boolean;
  onPress: () => void;
  onPlay: PlaySessionByTitle;
  onDelete: () => Promise<boolean>;
};

export function DownloadedPathRow({ path, isOpen, onPress, onPlay, onDelete }: Props) {
  const { name, meta, color, lessons } = path;
  // The first lesson lends the path its picture. The list must not be empty: taking the fields of
  // a missing first lesson would throw.
  const [{ thumbImageUrl, imageUrl }] = lessons;
  return (
    <SwipeToDeleteRow
      name={name}
      onDelete={onDelete}
      onPress={onPress}
      isExpanded={isOpen}
      below={isOpen && <DownloadedLessons lessons={lessons} color={color} onPlay={onPlay} />}
    >
      <PictureRow title={name} meta={meta} color={color} imageUrls={presentUrls(thumbImageUrl, imageUrl)}>
        <View style={badge}>
          <CheckIcon size={15} color="#2EC77E" />
        </View>
      </PictureRow>
    </SwipeToDeleteRow>
  );
}

/**
 * The background is the check mark's green, #2EC77E, at 16 percent. Half of 30 as radius makes a
 * circle.
 */
const badge = {
  width: 30,
  height: 30,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 15,
  backgroundColor: 'rgba(46,199,126,0.16)',
} as const;
