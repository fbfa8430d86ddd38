/*
 * Shows the course's shorts as a grid of tiles, or a message while there are none. It only reports
 * which position was pressed; the parent opens the player.
 */
import { View } from 'react-native';

import type { BonusClip } from '@/api/homeFeed/types';
import { formatTime } from '@/utils/dateFormat';
import { LoadState } from '@/v2/components/LoadState';
import { PlaceholderPane } from '@/v2/course/PlaceholderPane';
import { BonusClipTile } from './BonusClipTile';
import { tileGrid } from './tileGrid';

type Props = {
  clips: readonly BonusClip[];
  isLoading: boolean;
  hasFailed: boolean;
  retry: () => void;
  /** For clips without a still. */
  fallbackPicture?: string;
  /**
   * The position in clips as given. The player gets the same list, so sorting or filtering it only
   * here would open the wrong clip.
   */
  onOpen: (position: number) => void;
};

export function ShortsTab({ clips, isLoading, hasFailed, retry, fallbackPicture, onOpen }: Props) {
  // Comes first, because a failed load can leave the list empty too.
  if (hasFailed) return <LoadState isLoading={false} hasFailed retry={retry} what="the shorts" />;
  if (!clips.length)
    return <PlaceholderPane text={isLoading ? 'Loading shorts…' : 'No shorts for this course yet.'} />;
  return (
    <View style={tileGrid}>
      {clips.map(({ id, title, type, thumbnailUrl, durationSeconds }, position) => (
        <BonusClipTile
          key={id}
          title={title}
          picture={thumbnailUrl || fallbackPicture}
          isAnswer={type === 'qa'}
          duration={durationSeconds > 0 ? formatTime(durationSeconds) : undefined}
          onPress={() => onOpen(position)}
        />
      ))}
    </View>
  );
}
