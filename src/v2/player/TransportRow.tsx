/*
 * Lays out the player's row of transport buttons and ties them to the playback store and the
 * lesson changes. The values shown are selected from the store one by one, so a position report
 * need not redraw the row unless a selected value differs. Presses go the other way, to the
 * controls in the store or to the functions in changes. Without changes, both lesson buttons stand
 * there disabled.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useStore } from '@/utils/createStore';
import { useChromeLook } from './chromeLook';
import { NextRingButton } from './NextRingButton';
import type { Playback } from './playback';
import { Back10Icon, Forward10Icon, NextIcon, PauseGlyphIcon, PlayGlyphIcon, PrevIcon } from './playerIcons';
import { RoundButton } from './RoundButton';
import type { LessonChanges } from './useLessonChanges';

/** From here on "Previous" goes back to the lesson's start. */
const RESTART_AFTER_S = 3;

type Props = {
  playback: Playback;
  isVideo: boolean;
  /** What comes before and after; a card without a lesson stands alone. */
  changes?: LessonChanges;
};

export function TransportRow({ playback, isVideo, changes }: Props) {
  const { disc, icon } = useChromeLook(isVideo);
  // Selects the comparison and not the position: it is false at 3.0 and true at 3.1, so the row
  // follows this one crossing and not each report.
  const canRestart = useStore(playback, ({ position }) => position > RESTART_AFTER_S);
  const isLoaded = useStore(playback, (state) => state.isLoaded);
  // Read at the press, not at the render: stateOf makes new controls for each engine state, and
  // older ones would still decide by the old state.
  const controls = () => playback.get().controls;
  return (
    <View style={styles.row}>
      <RoundButton
        label="Previous"
        size={44}
        hitSlop={8}
        background={disc}
        disabled={!changes || !(changes.hasPrevious || (isLoaded && canRestart))}
        onPress={() => changes?.goToPrevious()}
      >
        <PrevIcon size={26} color={icon} />
      </RoundButton>
      <RoundButton
        label="Back 10 seconds"
        size={44}
        hitSlop={8}
        background={disc}
        disabled={!isLoaded}
        onPress={() => controls().skip(-1)}
      >
        <Back10Icon size={27} color={icon} />
      </RoundButton>
      <PlayButton playback={playback} isVideo={isVideo} />
      <RoundButton
        label="Forward 10 seconds"
        size={44}
        hitSlop={8}
        background={disc}
        disabled={!isLoaded}
        onPress={() => controls().skip(1)}
      >
        <Forward10Icon size={27} color={icon} />
      </RoundButton>
      {changes ? (
        <NextRingButton
          countdown={changes.countdown}
          backgroundColor={disc}
          iconColor={icon}
          disabled={!changes.next.nextLesson}
          onPress={changes.goToNext}
        />
      ) : (
        <RoundButton label="Next" size={44} background={disc} disabled onPress={() => {}}>
          <NextIcon size={26} color={icon} />
        </RoundButton>
      )}
    </View>
  );
}

function PlayButton({ playback, isVideo }: Pick<Props, 'playback' | 'isVideo'>) {
  const { disc, icon } = useChromeLook(isVideo);
  const isPlaying = useStore(playback, (state) => state.isPlaying);
  // A video shows its own spinner, in the middle of the picture.
  const isLoading = useStore(playback, (state) => state.isWaiting) && !isVideo;
  // Waiting is asked before playing, so a lesson that is both shows the spinner. The button stays
  // enabled meanwhile, because toggle pauses an engine that is waiting.
  return (
    <RoundButton
      label={isLoading ? 'Loading' : isPlaying ? 'Pause' : 'Play'}
      aria-busy={isLoading}
      size={66}
      background={disc}
      onPress={() => playback.get().controls.toggle()}
    >
      {isLoading ? (
        <ActivityIndicator aria-label="Loading" color={icon} />
      ) : isPlaying ? (
        <PauseGlyphIcon size={30} color={icon} />
      ) : (
        <PlayGlyphIcon size={30} color={icon} />
      )}
    </RoundButton>
  );
}

/**
 * The row's greatest width is 176 + 66 + 80 = 322. Below that, space-between shrinks the gaps and
 * leaves the buttons their size.
 */
const styles = StyleSheet.create({
  // 20 between the buttons, and less in a narrow window.
  row: {
    width: '100%',
    maxWidth: 4 * 44 + 66 + 4 * 20,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'space-between',
  },
});
