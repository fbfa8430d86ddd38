/*
 * Draws the feed's list header, which is in one of four states: skeleton cards, a failure notice
 * with a retry, a notice that there are no sessions, or nothing. The skeleton wins over both
 * notices, and a failure rules out the empty notice. Whatever is drawn, the outer view reports its
 * height through `onHeight`, because the rows below start where it ends.
 */
import { View } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { LiveText } from '@/device/text/LiveText';
import { asLoading } from '@/utils/asLoading';
import { TryAgain } from '@/v2/components/TryAgain';
import { SessionCardSkeleton } from '@/v2/feed/cards/SessionCardSkeleton';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import type { RealFeed } from './useRealFeed';

type Props = {
  feed: RealFeed;
  isShowingSkeleton: boolean;
  onRetry: () => void;
  onHeight: (height: number) => void;
};

/** What stands above the rows: the outlines of the first cards, or why there are none. */
export function FeedHead({ feed, isShowingSkeleton, onRetry, onHeight }: Props) {
  const styles = useStyles();
  // An empty feed is claimed only once loading has ended without a failure. During a refresh the
  // parent turns the skeleton off, so a feed that is loading without sessions shows neither
  // notice.
  const isEmpty = !feed.hasFailed && !feed.isLoading && !hasSessions(feed);
  return (
    <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      {isShowingSkeleton && (
        <View {...asLoading('Loading sessions')}>
          <SessionCardSkeleton isTop />
          <SessionCardSkeleton />
          <SessionCardSkeleton />
        </View>
      )}
      {feed.hasFailed && !isShowingSkeleton && (
        <View style={styles.notice}>
          <LiveText style={styles.text}>{"Your sessions couldn't be loaded."}</LiveText>
          <TryAgain onPress={onRetry} />
        </View>
      )}
      {isEmpty && !isShowingSkeleton && (
        <View style={styles.notice}>
          <BalancedText style={styles.text}>No sessions available yet — check back soon.</BalancedText>
        </View>
      )}
    </View>
  );
}

/**
 * The daily lesson counts only together with its collection: a lesson without one, beside four
 * empty lists, still gives false.
 */
const hasSessions = (feed: RealFeed) =>
  !!(feed.dailyKeloLesson && feed.dailyKeloCollection) ||
  [feed.newLessons, feed.recentlyPlayed, feed.unreadSessions, feed.topRankedSessions].some(
    (list) => list.length > 0,
  );

const useStyles = themed(({ palette }) => ({
  notice: { alignItems: 'center', gap: 16, paddingVertical: 48, paddingHorizontal: 32 },
  text: {
    fontFamily: FONT_FAMILY_V2.medium,
    fontSize: 15.5,
    lineHeight: 22,
    textAlign: 'center',
    color: palette.feedEndSecondary,
  },
}));
