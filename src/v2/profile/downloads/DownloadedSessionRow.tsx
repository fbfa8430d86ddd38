/*
 * Shows a single downloaded session as a row that can be swiped to delete. Unlike the row of a
 * path it has nothing to open, so a press on it plays the session at once. The play ring is only a
 * sign and has no press handler of its own.
 */
import { View } from 'react-native';

import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { presentUrls } from '@/v2/lib/presentUrls';
import { PictureRow } from '@/v2/profile/PictureRow';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { SwipeToDeleteRow } from './SwipeToDeleteRow';
import type { DownloadedSessionEntry } from './useRealDownloads';

type Props = {
  session: DownloadedSessionEntry;
  onPlay: PlaySessionByTitle;
  onDelete: () => Promise<boolean>;
};

export function DownloadedSessionRow({ session, onPlay, onDelete }: Props) {
  const { palette } = useV2Theme();
  const { title, meta, color, realLesson } = session;
  return (
    <SwipeToDeleteRow name={title} onDelete={onDelete} onPress={() => onPlay(title, color, realLesson)}>
      <PictureRow
        title={title}
        meta={meta}
        color={color}
        imageUrls={presentUrls(realLesson.thumbImageUrl, realLesson.imageUrl)}
      >
        <View style={[ring, { borderColor: palette.profileRowPlayBorder }]}>
          <PlayIcon size={16} color={palette.profileRowPlayIcon} />
        </View>
      </PictureRow>
    </SwipeToDeleteRow>
  );
}

/**
 * Constant, as only the border's colour depends on the theme; that is added where the ring is
 * drawn.
 */
const ring = {
  width: 44,
  height: 44,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1.5,
  borderRadius: 22,
} as const;
