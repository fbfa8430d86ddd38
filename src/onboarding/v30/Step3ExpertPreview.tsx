/*
 * Previews one expert video that fits the member's goal, above a row of expert portraits. The goal
 * comes from the route or, failing that, from the profile, and picks the video once at mount. The
 * screen holds the paused flag for the card, turns the card's playback reports into analytics
 * events and stores the video as a favourite on request. Going on reports the step, pauses the
 * video and opens the next screen.
 */
import { use, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { expertFavoriteId, isExpertVideoSaved } from '@/api/profile/expertFavorites';
import { CustomImage } from '@/components/CustomImage';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { ToastContext } from '@/contexts/ToastContext';
import { BalancedText } from '@/device/text/BalancedText';
import { useFavorites } from '@/hooks/useFavorites';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { ContinueFoot } from '@/onboarding/kit/ContinueFoot';
import { OnboardingKit as Kit } from '@/onboarding/kit/OnboardingKit';
import { useOnboardingStep } from '@/onboarding/kit/useOnboardingStep';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { log } from '@/utils/log';
import { ExpertVideoCard, type PlaybackReport } from './ExpertVideoCard';
import { getBoardOfExperts, getExpertVideo, publicFile } from './expertVideos';

const step = { route: 'NewOnboardingStep3', screenName: 'expert_preview', tag: '[STEP3]' } as const;

/** A short video on what the member is solving for, and who else is there to ask. */
export default function Step3ExpertPreview({
  navigation,
  route,
}: OnboardingScreenProps<'NewOnboardingStep3'>) {
  const { currentProfile } = use(ProfileContext);
  const { getValue } = use(RemoteConfigContext);
  const { sendEvent } = use(AnalyticsContext);
  const { showToast } = use(ToastContext);
  const { addToFavorites } = useFavorites();
  const { goOn, report } = useOnboardingStep(step);
  // Starts as false, so the video plays by itself as soon as it has loaded.
  const [paused, setPaused] = useState(false);
  const stored = currentProfile?.onboarding?.onboarding_goal;
  // The parameter wins, as it is the answer just given. The stored goal serves when the screen is
  // opened without one, and is used only if it is a string.
  const intent = route.params?.selectedIntent ?? (typeof stored === 'string' ? stored : undefined);
  // Chosen once: a later change of profile or configuration doesn't swap the video while it plays,
  // and the card keeps state that belongs to a single video.
  const [video] = useState(() => getExpertVideo(getValue, intent));
  const [board] = useState(() => getBoardOfExperts(getValue));
  // Worked out from the profile on each render and not kept in a state, so the button turns to
  // "Saved" when the profile's favourites contain this video's key.
  const isSaved = isExpertVideoSaved(currentProfile?.lessonFavorites, video.key);

  // Adds the video's details to the numbers from the card. The id is turned into text for the
  // event, and the sending isn't awaited, so playback never waits for analytics.
  const onReport = (playback: PlaybackReport) =>
    void sendEvent(
      EVENTS.onboarding_video_playback({
        ...playback,
        videoId: String(video.id),
        videoTitle: video.title,
        expertName: video.expertName,
        relatedIntent: video.relatedIntent,
      }),
    );

  function onSave() {
    // A saved video stays pressable, but a second press only shows a message: it neither adds the
    // favourite twice nor removes it.
    if (isSaved) {
      showToast('Already saved to your list');
      return;
    }
    try {
      void addToFavorites({
        linkedContentId: expertFavoriteId(video),
        linkedContentTitle: video.title,
        linkedGroupId: 'new_onboarding_expert_videos',
      });
    } catch (error) {
      log('[STEP3]', 'The video can’t be made a favourite', error);
      showToast('Failed to save video');
    }
  }

  const onContinue = () =>
    goOn(() => {
      // An empty title is reported as "Unknown", so the value is never blank.
      report({
        completed: true,
        question: 'Expert video preview',
        selectedValue: video.title || 'Unknown',
      });
      // A stack keeps this screen mounted beneath the next one, where the looping video would
      // otherwise go on playing. Someone who comes back finds it paused and can start it with a
      // press.
      setPaused(true);
      navigation.navigate('NewOnboardingStep4');
    });

  // The card shares paused and setPaused with this screen, so a press on the video and the foot
  // button work on the same value. The "+7" tile is a fixed text and doesn't depend on how many
  // experts the board lists.
  return (
    <Kit.Container>
      <Kit.SafeArea>
        <Kit.ContentWrapper isTall>
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.scroll}>
            <BalancedText role="heading" aria-level={1} style={styles.title}>
              Here&apos;s an insight that solves that exact challenge:
            </BalancedText>
            <ExpertVideoCard
              video={video}
              paused={paused}
              onPausedChange={setPaused}
              isSaved={isSaved}
              onSave={onSave}
              onReport={onReport}
              onError={() => showToast('Failed to load video')}
            />
            <Text role="heading" aria-level={2} style={styles.boardTitle}>
              Your Board of Experts
            </Text>
            <View style={styles.board}>
              {board.map(({ id, image, label }) => (
                <View key={id} style={styles.expert}>
                  <CustomImage url={publicFile(image)} color={COLORS.blues.dark2} style={styles.portrait} />
                  <Text style={styles.label}>{label}</Text>
                </View>
              ))}
              <View style={styles.expert}>
                <View style={[styles.portrait, styles.more]}>
                  <Text style={styles.moreText}>+7</Text>
                </View>
              </View>
            </View>
          </ScrollView>
          <ContinueFoot text="That Was Good — What's Next?" onPress={onContinue} />
        </Kit.ContentWrapper>
      </Kit.SafeArea>
    </Kit.Container>
  );
}

/**
 * Each expert tile has flex 1, so the portraits share the row's width evenly, the "+7" tile
 * included, and the aspect ratio keeps them square at any number.
 */
const styles = StyleSheet.create({
  scroll: { gap: 20, paddingTop: 24, paddingBottom: 16 },
  title: { ...font.h2Bold, fontSize: 24, lineHeight: 31, textAlign: 'center', color: COLORS.white },
  boardTitle: { ...font.h3Bold, marginTop: 8, color: COLORS.white },
  board: { flexDirection: 'row', gap: 12 },
  expert: { flex: 1, gap: 8 },
  portrait: { width: '100%', aspectRatio: 1, borderRadius: RADIUS.regular, overflow: 'hidden' },
  label: { ...font.small, textAlign: 'center', color: COLORS.greys.light },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.white,
    backgroundColor: COLORS.greys.darker,
  },
  moreText: { ...font.h3Bold, color: COLORS.blues.veryDark },
});
