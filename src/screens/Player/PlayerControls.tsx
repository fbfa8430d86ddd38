/*
 * Lays out the controls of a player: the progress bar, the transport row and a foot with speed,
 * reactions and sharing. It holds no playback state. Values come in through the props, and presses
 * go back out through the callbacks or the methods of `playback`. Sharing is the one action
 * carried out here, with a toast as its possible answer.
 */
import { use, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { JumpIcon, NextIcon, PreviousIcon, ShareIcon } from '@/components/miniPlayer/transportIcons';
import { ToastContext } from '@/contexts/ToastContext';
import { CONTENT_SHARE_MESSAGE, PLAYER_BODY_MARGIN_HORIZONTAL } from '@/defines';
import type { AudioProgress } from '@/device/audio/types';
import { shareAction } from '@/device/links/shareAction';
import { COLORS } from '@/theme/colors';
import { DownloadDoneIcon } from '@/theme/icons/ProfileIcons';
import { font } from '@/theme/text';
import { PlayerButton } from './PlayerButton';
import { PlayerProgressBar } from './PlayerProgressBar';
import { PlayerUserReaction } from './PlayerUserReaction';
import type { CollectionPlayback } from './useCollectionPlayback';

type Props = {
  /**
   * Its title goes into the share message and, with the id, to the reaction buttons.
   */
  content: Lesson;
  /**
   * Shows the badge above the progress bar. When left out, there is no badge.
   */
  isDownloaded?: boolean;
  /**
   * Handed on whole to the progress bar, which works out the times and the knob's place from it.
   */
  progress: AudioProgress;
  /**
   * Decides whether the previous and next buttons can be pressed, and does the moving between
   * lessons.
   */
  playback: CollectionPlayback;
  /** The play or pause button. */
  main: ReactNode;
  /**
   * Shown as it is and also spoken: 1.5 gives "1.5x" and the label "Speed, 1.5x".
   */
  rate: number;
  /**
   * Carries no value. The owner picks the next rate and hands it back through `rate`.
   */
  onChangeRate: () => void;
  /**
   * Tells only the direction. The owner decides the distance, which has to agree with the 15
   * seconds that the labels speak of.
   */
  onMove: (direction: 'forward' | 'backward') => void;
  /**
   * Receives the place to go to, counted from the start of the lesson, and not a distance from the
   * current position.
   */
  onSeek: (seconds: number) => void;
  /**
   * Called when a drag of the knob begins, before any `onSeek` from that drag.
   */
  onSeekStarted?: () => void;
};

/** What both players are worked with. */
export function PlayerControls({
  content,
  isDownloaded,
  progress,
  playback,
  main,
  rate,
  onChangeRate,
  onMove,
  onSeek,
  onSeekStarted,
}: Props) {
  const { showToast } = use(ToastContext);

  // Only the outcome 'copied' gets a toast; any other outcome passes without a message from here.
  async function share() {
    const outcome = await shareAction(CONTENT_SHARE_MESSAGE(content.title));
    if (outcome === 'copied') showToast('Copied, ready to paste');
  }

  return (
    <View style={styles.body}>
      {isDownloaded && (
        <View style={styles.downloaded}>
          <DownloadDoneIcon size={14} color={COLORS.white} />
          <Text style={styles.downloadedText}>Downloaded</Text>
        </View>
      )}
      <PlayerProgressBar
        playerProgress={progress}
        onSlidingStarted={onSeekStarted}
        onSlidingCompleted={onSeek}
      />
      <View style={styles.transport}>
        <PlayerButton
          label="Previous lesson"
          disabled={!playback.hasPrevious}
          onPress={playback.playPrevious}
        >
          <PreviousIcon color={COLORS.white} />
        </PlayerButton>
        <PlayerButton label="Back 15 seconds" onPress={() => onMove('backward')}>
          <JumpIcon direction="backward" size={34} />
        </PlayerButton>
        {main}
        <PlayerButton label="Forward 15 seconds" onPress={() => onMove('forward')}>
          <JumpIcon direction="forward" size={34} />
        </PlayerButton>
        <PlayerButton label="Next lesson" disabled={!playback.hasNext} onPress={playback.playNext}>
          <NextIcon color={COLORS.white} />
        </PlayerButton>
      </View>
      <View style={styles.foot}>
        <PlayerButton isRound label={`Speed, ${rate}x`} onPress={onChangeRate}>
          <Text style={styles.rate}>{`${rate}x`}</Text>
        </PlayerButton>
        <PlayerUserReaction lessonId={content.id} lessonTitle={content.title} />
        <PlayerButton isRound label="Share" onPress={() => void share()}>
          <ShareIcon size={22} color={COLORS.white} />
        </PlayerButton>
      </View>
    </View>
  );
}

/**
 * The body takes the full width up to 528 and stays in the middle of wider screens.
 */
const styles = StyleSheet.create({
  body: {
    width: '100%',
    maxWidth: 528,
    alignSelf: 'center',
    paddingHorizontal: PLAYER_BODY_MARGIN_HORIZONTAL,
  },
  downloaded: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    marginTop: 8,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.14)',
  },
  downloadedText: { ...font.small, letterSpacing: 0.2, color: COLORS.white },
  transport: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 10,
  },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 20,
    marginBottom: 16,
  },
  rate: { ...font.paragraphBold, color: COLORS.white },
});
