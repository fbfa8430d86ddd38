import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { Inert } from '@/device/inert/Inert';
import { MessageFoot } from '@/providers/ToastProvider/MessageFoot';
import { parseLrc } from '@/v2/lib/lrc';
import type { SessionCardModel } from '@/v2/models';
import { ActionRow } from './ActionRow';
import { DEMO_LINES, DemoPlayback } from './DemoPlayback';
import { LessonAudio } from './LessonAudio';
import { LessonVideo } from './LessonVideo';
import { LyricsWindow } from './LyricsWindow';
import type { Playback } from './playback';
import { playerStyles } from './playerStyles';
import { SeekBar } from './SeekBar';
import { TransportRow } from './TransportRow';
import { presentUrls } from '@/v2/lib/presentUrls';
import type { useLessonChanges } from './useLessonChanges';
import type { useSelfHidingControls } from './useSelfHidingControls';
import type { OnToast } from '@/contexts/ShellContext';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** Over a light page the video's lower edge fades over this much, and the controls stay above it. */
const LIGHT_EDGE = 32;
const PANEL_GAP = 12;

type Props = {
  card: SessionCardModel;
  lesson?: Lesson;
  collection?: ContentGroup;
  title: string;
  color: PillarColor;
  pageColor: string;
  height: number;
  bottomInset: number;
  playback: Playback;
  changes: ReturnType<typeof useLessonChanges>;
  controls: ReturnType<typeof useSelfHidingControls>;
  onScrubbing: (isScrubbing: boolean) => void;
  onToast?: OnToast;
  /** How far the panel's end stands above that of the screen; none while it is scrolled away. */
  peek?: number;
};

/** What plays, with everything that moves it. */
export function NowPanel(props: Props) {
  const { card, lesson, collection, title, color, pageColor, height, bottomInset } = props;
  const { playback, changes, controls, onScrubbing, onToast, peek } = props;
  const [chromeHeight, setChromeHeight] = useState(0);
  const { scheme } = useV2Theme();
  const [videoAttempt, setVideoAttempt] = useState(0);
  const isVideo = lesson?.mediaType === 'video';
  const isDark = scheme === 'dark';
  const lines = lesson ? parseLrc(lesson.lrcTranscript ?? '') : DEMO_LINES;
  const imageUrls = lesson ? presentUrls(lesson.imageUrl, lesson.thumbImageUrl) : (card.imageUrls ?? []);

  return (
    <View style={[{ height }, !isVideo && styles.panel]}>
      {!lesson && <DemoPlayback playback={playback} />}
      {lesson && !isVideo && <LessonAudio lesson={lesson} collection={collection} playback={playback} />}
      {lesson && isVideo && (
        <LessonVideo
          key={videoAttempt}
          lesson={lesson}
          collection={collection}
          playback={playback}
          pageColor={pageColor}
          ink={isDark ? pageColor : '#0A1420'}
          areControlsShown={controls.isShown}
          onToggleControls={controls.toggle}
          onRetry={() => setVideoAttempt(videoAttempt + 1)}
        />
      )}
      {isVideo ? (
        <View style={styles.free} />
      ) : (
        <LyricsWindow
          key={lesson?.id}
          lines={lines}
          playback={playback}
          color={color}
          imageUrls={imageUrls}
        />
      )}
      <Animated.View style={[playerStyles.fading, !controls.isShown && playerStyles.hidden]}>
        <Inert
          when={!controls.isShown}
          onTouchStart={controls.keep}
          onPointerDown={controls.keep}
          onLayout={({ nativeEvent }) => setChromeHeight(nativeEvent.layout.height)}
          style={[
            playerStyles.narrow,
            styles.chrome,
            isVideo && { paddingBottom: bottomInset + (isDark ? 8 : LIGHT_EDGE) },
          ]}
        >
          <TransportRow
            playback={playback}
            countdown={changes.countdown}
            isVideo={isVideo}
            hasLesson={!!lesson}
            hasPrevious={changes.hasPrevious}
            hasNext={!!changes.next.nextLesson}
            onPrevious={changes.goToPrevious}
            onNext={changes.goToNext}
          />
          <SeekBar key={lesson?.id} playback={playback} isVideo={isVideo} onScrubbing={onScrubbing} />
          <ActionRow playback={playback} lesson={lesson} title={title} isVideo={isVideo} onToast={onToast} />
          {peek && <MessageFoot height={peek + PANEL_GAP + chromeHeight} />}
        </Inert>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: PANEL_GAP },
  free: { flex: 1, pointerEvents: 'none' },
  chrome: { gap: 18, paddingHorizontal: 20 },
});
