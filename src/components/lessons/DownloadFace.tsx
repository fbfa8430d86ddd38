/*
 * Draws the download button of one lesson, with a different icon for each download state.
 * `useLessonDownload` supplies the state, the fraction and the press handler, while this component
 * chooses the label, icon and background from them. A change to what a press does therefore
 * belongs in the hook.
 */
import { StyleSheet } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { COLORS } from '@/theme/colors';
import { ClockIcon, DownloadDoneIcon, DownloadIcon } from '@/theme/icons/ProfileIcons';
import { RoundLessonButton } from './RoundLessonButton';
import { useLessonDownload, type DownloadedItemHandlers } from './useLessonDownload';

type Props = DownloadedItemHandlers & { lesson: Lesson; group: ContentGroup };

/**
 * Read out before the lesson's title. Queued and downloading share a label because a press treats
 * them alike; `downloaded` names a state rather than an action, hence its colon.
 */
const LABELS = {
  download: 'Download',
  downloadQueue: 'Stop downloading',
  downloading: 'Stop downloading',
  downloaded: 'Downloaded:',
} as const;

/** Takes a lesson to the device, and shows how far it has come. */
export function DownloadFace({ lesson, group, ...handlers }: Props) {
  const { state, fraction, press } = useLessonDownload(lesson, group, handlers);
  // These two states get a dark disc behind the icon. While downloading, the ring's track has that
  // same colour, and the clock of a queued lesson stands without a disc.
  const isResting = state === 'download' || state === 'downloaded';
  return (
    <RoundLessonButton
      label={`${LABELS[state]} ${lesson.title}`}
      onPress={press}
      style={isResting && styles.resting}
    >
      {state === 'download' && <DownloadIcon size={18} color={COLORS.white} />}
      {state === 'downloadQueue' && <ClockIcon size={22} color={COLORS.greys.medium} />}
      {state === 'downloaded' && <DownloadDoneIcon size={20} color={COLORS.blue} />}
      {state === 'downloading' && (
        <ProgressRing
          size={28}
          strokeWidth={4}
          // Never 0, so that the ring shows a dot from the start.
          progress={Math.max(0.0005, fraction)}
          color={COLORS.blue}
          trackColor={COLORS.blues.dark}
          label="Downloading"
        >
          <DownloadIcon size={14} color={COLORS.white} />
        </ProgressRing>
      )}
    </RoundLessonButton>
  );
}

const styles = StyleSheet.create({ resting: { backgroundColor: COLORS.blues.dark } });
