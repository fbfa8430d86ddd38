/*
 * Shows the social kit's navigator for the signed-in member, or what stands in its way: nothing
 * without a profile, a message with a retry button when the connection is unavailable, a spinner
 * until it is initialised. The checks run in that order, and the navigator is mounted only when
 * all are passed. An effect hands the member's id to the draft keeper, and the space below the
 * navigator follows the tab bar and the mini player.
 */
import { use, useEffect } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SocialNavigator } from 'social-kit/navigation/SocialNavigator';

import { ProfileContext } from '@/contexts/ProfileContext';
import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { BalancedText } from '@/device/text/BalancedText';
import { LiveText } from '@/device/text/LiveText';
import { NETWORK_UNAVAILABLE } from '@/providers/RozadProvider/texts';
import { MINI_PLAYER_HEIGHT } from '@/v2/miniPlayer/MiniPlayerBar';
import { useHasMiniPlayer } from '@/v2/miniPlayer/miniPlayerRoom';
import { useIsFootAway } from '@/v2/shell/footStore';
import { FLOATING_GAP } from '@/v2/shell/TabBar';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { keepDraftsOf } from './keptDrafts';
import type { NetworkScreenProps } from './types';

/** Between the mini player and the tab bar. */
const GAP = 8;

/** The members' network, opened on a post when there is one. The shell mounts it anew for every post. */
export default function NetworkScreen({ initialPostId }: NetworkScreenProps) {
  const styles = useStyles();
  const { tokens } = useV2Theme();
  const { top } = useSafeAreaInsets();
  const { currentProfile } = use(ProfileContext);
  const hasPlayer = useHasMiniPlayer();
  const isFootAway = useIsFootAway();
  const { isRozadInitialized, isRozadUnavailable, retryRozadConnection } = use(RozadIntegrationContext);

  const memberId = currentProfile?.id;
  // Stands above the early returns, so it runs even while the connection is still being made or
  // has failed. Repeated calls for the same member change nothing, because `keepDraftsOf`
  // remembers whom it last served.
  useEffect(() => {
    if (memberId) keepDraftsOf(memberId);
  }, [memberId]);

  if (!memberId) return null;
  // Must come before the check for initialisation: a connection that failed may never be
  // initialised, and the member would see the spinner instead of the way to try again.
  if (isRozadUnavailable)
    return (
      <View style={[styles.page, { paddingTop: top }]}>
        <Text role="heading" aria-level={1} style={styles.title}>
          Network
        </Text>
        <View style={styles.middle}>
          <BalancedText role="heading" aria-level={2} style={styles.heading}>
            {NETWORK_UNAVAILABLE.title}
          </BalancedText>
          <LiveText style={styles.text}>{NETWORK_UNAVAILABLE.text}</LiveText>
          <Pressable
            role="button"
            onPress={retryRozadConnection}
            style={({ pressed }) => [styles.button, pressed && styles.pressed]}
          >
            <Text style={styles.buttonText}>Try again</Text>
          </Pressable>
        </View>
      </View>
    );
  if (!isRozadInitialized)
    return (
      <View style={[styles.page, styles.middle, { paddingTop: top }]}>
        <ActivityIndicator aria-label="Loading" size="large" color={COLORS_V2.blue} />
      </View>
    );

  // The mini player adds 68 to the room for the tab bar: its height of 60 and the gap of 8. The
  // padding is dropped altogether while the foot is away, whether or not there is a player.
  const barsRoom = tokens.tabbarH + FLOATING_GAP + (hasPlayer ? MINI_PLAYER_HEIGHT + GAP : 0);
  return (
    <View style={[styles.page, { paddingBottom: isFootAway ? 0 : barsRoom }]}>
      <SocialNavigator initialParams={initialPostId ? { postId: initialPostId } : undefined} />
    </View>
  );
}

/**
 * The title is set here because the kit's own screens are not mounted when it shows; it is smaller
 * in the compact bucket, 25 instead of 28.
 */
const useStyles = themed(({ palette, bucket }) => ({
  page: { flex: 1, backgroundColor: palette.networkBg },
  title: {
    marginTop: 14,
    marginHorizontal: 20,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: bucket === 'compact' ? 25 : 28,
    color: palette.networkTitle,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingHorizontal: 32 },
  heading: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 20,
    textAlign: 'center',
    color: palette.networkTitle,
  },
  text: {
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
    color: palette.pathsLearnPoint,
  },
  button: {
    marginTop: 12,
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 32,
    borderRadius: 24,
    backgroundColor: COLORS_V2.blue,
  },
  pressed: { opacity: 0.8 },
  buttonText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 16, color: '#FFFFFF' },
}));
