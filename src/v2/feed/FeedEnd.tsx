/*
 * Draws the closing block under the feed's rows: the crown, two lines of text and a refresh
 * button. It holds no state of its own: the parent passes `isRefreshing` and `onRefresh` straight
 * through to the button, so the button also shows a refresh that was started elsewhere. While
 * there is a mini player, a second style gives the block more room at the bottom.
 */
import { Text, View } from 'react-native';

import { RefreshButton } from '@/device/scrolling/refresh';
import { BalancedText } from '@/device/text/BalancedText';
import { CrownLogo } from '@/theme/CrownLogo';
import { MINI_PLAYER_HEIGHT } from '@/v2/miniPlayer/MiniPlayerBar';
import { useHasMiniPlayer } from '@/v2/miniPlayer/miniPlayerRoom';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

type Props = { isRefreshing: boolean; onRefresh: () => void };

/** Sends the member off. The feed ends on purpose. */
export function FeedEnd({ isRefreshing, onRefresh }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const hasPlayer = useHasMiniPlayer();
  return (
    <View style={[styles.end, hasPlayer && styles.aboveMiniPlayer]}>
      <CrownLogo size={52} color={palette.feedEndPrimary} variant="brand" />
      <BalancedText style={styles.first}>{"Life isn't about endless scrolling."}</BalancedText>
      <Text style={styles.second}>Pick a session and grow!</Text>
      <RefreshButton
        refreshing={isRefreshing}
        onRefresh={onRefresh}
        color={palette.feedEndSecondary}
        style={styles.refresh}
      />
    </View>
  );
}

/**
 * The room below the button. `aboveMiniPlayer` comes later in the style array and replaces
 * `paddingBottom` instead of adding to it, so it has to count this space in again before the
 * player's height and a gap of 8.
 */
const SPACE = 220;

const useStyles = themed(({ palette }) => ({
  end: { alignItems: 'center', paddingTop: 36, paddingHorizontal: 24, paddingBottom: SPACE },
  aboveMiniPlayer: { paddingBottom: SPACE + MINI_PLAYER_HEIGHT + 8 },
  first: {
    marginTop: 18,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 16.5,
    textAlign: 'center',
    color: palette.feedEndPrimary,
  },
  refresh: { marginTop: 14 },
  second: {
    marginTop: 6,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15,
    textAlign: 'center',
    color: palette.feedEndSecondary,
  },
}));
