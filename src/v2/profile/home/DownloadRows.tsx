/*
 * Shows the first few downloads as playable rows with a check badge. The entries of
 * useRealDownloads are brought into one common row shape, paths first, and cut to the limit; with
 * no downloads nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import type { useRealDownloads } from '@/v2/profile/downloads/useRealDownloads';
import { PlayableRow } from '@/v2/profile/rails/PlayableRow';
import type { PillarColor } from '@/v2/theme/pillarColors';

/**
 * Counts paths and sessions together: two paths and four sessions give two paths and one session.
 */
const SHOWN = 3;

type Downloads = ReturnType<typeof useRealDownloads>;
/**
 * For a path, lesson is its first one, which supplies the picture and is what a press plays.
 */
type Row = { key: string; title: string; meta: string; color: PillarColor; lesson?: Lesson };

/** Whole paths come before single sessions. */
const rowsOf = ({ paths, sessions }: Downloads): Row[] =>
  [
    ...paths.map(({ contentGroupId, name, meta, color, lessons }) => ({
      key: contentGroupId,
      title: name,
      meta,
      color,
      lesson: lessons[0],
    })),
    ...sessions.map(({ contentGroupId, title, meta, color, realLesson }) => ({
      key: contentGroupId,
      title,
      meta,
      color,
      lesson: realLesson,
    })),
  ].slice(0, SHOWN);

export function DownloadRows({ downloads, onPlay }: { downloads: Downloads; onPlay: PlaySessionByTitle }) {
  // contentGroupId can serve as key for both kinds, since a group is either a path or a session. A
  // row without a lesson gets no onPress.
  return rowsOf(downloads).map(({ key, title, meta, color, lesson }) => (
    <PlayableRow
      key={key}
      title={title}
      meta={meta}
      color={color}
      imageUrls={[lesson?.thumbImageUrl, lesson?.imageUrl]}
      badge={
        <View style={styles.badge}>
          <CheckIcon size={11} color="#FFFFFF" />
        </View>
      }
      onPress={lesson && (() => onPlay(lesson.title, color, lesson))}
    />
  ));
}

/**
 * The negative offsets let the badge stick out 5 beyond the corner of what it is placed on; a
 * radius of half its width makes it a circle.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: -5,
    bottom: -5,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: '#1FA968',
  },
});
