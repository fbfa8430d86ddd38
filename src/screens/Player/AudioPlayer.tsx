import { use, useEffect, useEffectEvent, useRef } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { StackScreenProps } from '@react-navigation/stack';
import { BlurView } from 'expo-blur';
import Svg, { Path } from 'react-native-svg';

import { CustomImage } from '@/components/CustomImage';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { PLAYER_BODY_MARGIN_HORIZONTAL } from '@/defines';
import { useSystemBack } from '@/device/back';
import { useKeepAwake } from '@/device/keepAwake';
import { BalancedText } from '@/device/text/BalancedText';
import type { PlayerParams } from '@/navigation/routes';
import { useCustomPlaybackState, useCustomProgress } from '@/playback/audioEngineHooks';
import { AudioPlayerPlaybackIcon } from './PlayerPlaybackIcon';
import { PlayerProgressBar } from './PlayerProgressBar';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT_TRIMMED_STRICT, SCREEN_HEIGHT, SCREEN_WIDTH, STATUS_BAR_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';

const AROUND = { top: 12, bottom: 12, left: 12, right: 12 };

const Jump = ({ direction, onPress }: { direction: 'forward' | 'backward'; onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label={direction === 'forward' ? 'Forward 15 seconds' : 'Back 15 seconds'}
    hitSlop={AROUND}
    onPress={onPress}
    style={({ pressed }) => [styles.jump, pressed && styles.pressed]}
  >
    <Svg width={36} height={36} viewBox="0 0 36 36" fill="none">
      <Path
        d={
          direction === 'forward'
            ? 'M18 5.500a13 13 0 1 0 13 13M18 1.500l5 4-5 4'
            : 'M18 5.500a13 13 0 1 1-13 13M18 1.500l-5 4 5 4'
        }
        stroke={COLORS.white}
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
    <Text style={styles.seconds}>15</Text>
  </Pressable>
);

/** A lesson full screen, over the shared audio engine. */
export function AudioPlayer({ navigation, route }: StackScreenProps<PlayerParams, 'AudioPlayer'>) {
  const { content, contentGroup, onPlayerDismiss, showDismissButton } = route.params;
  const { playerPause, playerMove, playerRate, playerChangeRate, playerSeekToPosition } =
    use(TrackPlayerContext);
  const { playerProgress, forceUpdate } = useCustomProgress();
  const state = useCustomPlaybackState();
  const wasDismissed = useRef(false);
  const picture = content.imageUrl ?? contentGroup?.imageUrl;
  const place = (contentGroup?.itemIds.indexOf(content.id) ?? 0) + 1 || 1;
  useKeepAwake();

  /** The opener goes on from here, at most once. */
  function dismiss() {
    if (wasDismissed.current) return;
    wasDismissed.current = true;
    playerPause();
    onPlayerDismiss?.();
  }

  function onBack() {
    navigation.goBack();
    if (showDismissButton) dismiss();
  }
  useSystemBack(onBack, !!showDismissButton);

  const onEnded = useEffectEvent(() => {
    if (showDismissButton) dismiss();
  });
  useEffect(() => {
    if (state === 'ended') onEnded();
  }, [state]);

  return (
    <ProjectScreenContainer
      hasBackAsDismiss={showDismissButton}
      onBack={onBack}
      backgroundColor={COLORS.black}
    >
      <CustomImage url={picture} style={StyleSheet.absoluteFill} />
      <BlurView intensity={60} tint="dark" style={StyleSheet.absoluteFill} />
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <View style={styles.content}>
        <View style={styles.cover}>
          <View style={styles.frame}>
            <CustomImage url={picture} style={styles.picture} />
          </View>
          <Text style={styles.chapter}>{`Lesson ${place}`}</Text>
          <BalancedText role="heading" style={styles.title}>
            {content.title}
          </BalancedText>
        </View>
        <PlayerProgressBar
          key={content.id}
          playerProgress={playerProgress}
          onSlidingCompleted={(seconds) => {
            playerSeekToPosition(seconds);
            forceUpdate();
          }}
        />
        <View style={styles.transport}>
          <Jump direction="backward" onPress={() => playerMove('backward')} />
          <AudioPlayerPlaybackIcon />
          <Jump direction="forward" onPress={() => playerMove('forward')} />
        </View>
        <Pressable
          role="button"
          aria-label={`Speed, ${playerRate}x`}
          onPress={() => playerChangeRate()}
          style={({ pressed }) => [styles.rate, pressed && styles.pressed]}
        >
          <Text style={styles.rateText}>{`${playerRate}x`}</Text>
        </Pressable>
      </View>
    </ProjectScreenContainer>
  );
}

const COVER = Math.min(SCREEN_WIDTH * 0.6, SCREEN_HEIGHT * 0.34);

const styles = StyleSheet.create({
  // The words stay readable over a bright picture.
  shade: { backgroundColor: COLORS.blues.veryDarkTransparent },
  content: {
    flex: 1,
    width: '100%',
    maxWidth: 528,
    alignSelf: 'center',
    alignItems: 'center',
    paddingTop: STATUS_BAR_HEIGHT + 56,
    paddingHorizontal: PLAYER_BODY_MARGIN_HORIZONTAL,
    paddingBottom: (CHIN_HEIGHT_TRIMMED_STRICT ?? 0) + 24,
  },
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  frame: {
    width: COVER,
    height: COVER,
    padding: 8,
    borderRadius: 20,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
    boxShadow: '0px 16px 40px rgba(0, 0, 0, 0.35)',
  },
  picture: { flex: 1, borderRadius: 12, overflow: 'hidden' },
  chapter: {
    ...font.smallMedium,
    marginTop: 20,
    marginBottom: 6,
    letterSpacing: 1.5,
    textTransform: 'uppercase',
    color: COLORS.greys.dark,
  },
  title: { ...font.h2Bold, lineHeight: 32, textAlign: 'center', color: COLORS.white },
  transport: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 18 },
  jump: { width: 44, height: 44, marginHorizontal: 14, alignItems: 'center', justifyContent: 'center' },
  seconds: { ...font.smallBoldAlternative, position: 'absolute', fontSize: 11, color: COLORS.white },
  rate: {
    width: 56,
    height: 56,
    marginTop: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  rateText: { ...font.h4Bold, color: COLORS.white },
  pressed: { opacity: 0.6 },
});
