/*
 * Lays out one path's page in a single scroll view: the head, what the path teaches, its
 * followers, the lessons, the goal, and a grid of other outcomes. The lessons' progress is reduced
 * to one count that feeds both the ring in the head and the goal row. The scroll offset is kept in
 * a ref that belongs to the caller, so it outlasts this page and can be restored at the next
 * mount.
 */
import { useLayoutEffect, useRef, type RefObject } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { OutcomeGoal } from '@/api/goals/types';
import type { useCollectionDownload } from '@/hooks/useCollectionDownload';
import type { PathCardModel } from '@/v2/catalogue/types';
import { aboveTabs, TAB_PAGE_END } from '@/v2/components/PageFrame';
import { presentUrls } from '@/v2/lib/presentUrls';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { FOLLOWER_LINE_HEIGHT, FollowerLine } from './FollowerLine';
import { LearnList } from './LearnList';
import { PathGoalRow } from './PathGoalRow';
import { PathHead } from './PathHead';
import { PathLessonRow } from './PathLessonRow';
import { PathOutcomeGrid } from './PathOutcomeGrid';
import type { CurrentPath } from './useCurrentPath';

/**
 * The progress must have an entry for each of the path's realLessons, in the same order, because
 * the rows look theirs up by position. A missing entry would throw.
 */
type Props = Pick<CurrentPath, 'progress' | 'memberCount' | 'joinedThisWeek'> & {
  path: PathCardModel;
  pulseKey: number;
  download: ReturnType<typeof useCollectionDownload>;
  /** Where the member was on the page before another one took its place. */
  scrolledToRef: RefObject<number>;
  onPressAll: () => void;
  /**
   * Gets the lesson's position from 0; the rows share this one function.
   */
  onPressLesson: (position: number) => void;
  onPressOutcome: (outcome: OutcomeGoal) => void;
};

export function PathPage({ path, progress, memberCount, joinedThisWeek, pulseKey, ...props }: Props) {
  const { scrolledToRef, onPressLesson } = props;
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const page = useRef<ScrollView>(null);
  // Matched to the lessons by position. The thumbnail is passed before the full image, the reverse
  // of the order in OutcomeFavorite.
  const pictures = path.realLessons.map(({ thumbImageUrl, imageUrl }) =>
    presentUrls(thumbImageUrl, imageUrl),
  );
  // With 2 of 5 lessons done, the ring gets 2 and 5, and the goal counts as mastered once both
  // numbers are equal.
  const done = progress.filter(({ isDone }) => isDone).length;

  // A layout effect runs before the screen is painted, so the page doesn't flash at its top first.
  // An offset of 0 needs no scrolling. Nothing here resets the ref, so a caller that wants to open
  // a page at the top must set it to 0 beforehand.
  useLayoutEffect(() => {
    if (scrolledToRef.current) page.current?.scrollTo({ y: scrolledToRef.current, animated: false });
  }, [scrolledToRef]);

  // An undefined memberCount holds the follower line's height free, so the lessons don't jump when
  // the number arrives; at 0 neither the gap nor the line is drawn. The double negation matters,
  // as a bare 0 would be rendered as text outside a Text.
  return (
    <ScrollView
      ref={page}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={100}
      onScroll={({ nativeEvent }) => {
        // Writing to the ref causes no render, so scrolling stays cheap.
        scrolledToRef.current = nativeEvent.contentOffset.y;
      }}
      style={[styles.page, aboveTabs]}
      contentContainerStyle={{ paddingTop: top + 22, paddingBottom: TAB_PAGE_END }}
    >
      <View style={styles.inset}>
        <PathHead
          name={path.name}
          done={done}
          total={progress.length}
          pulseKey={pulseKey}
          download={props.download}
          onPressAll={props.onPressAll}
        />
        <View style={styles.about}>
          {path.learn.length > 0 && <LearnList points={path.learn} />}
          {memberCount === undefined && <View style={{ height: FOLLOWER_LINE_HEIGHT }} />}
          {!!memberCount && <FollowerLine memberCount={memberCount} joinedThisWeek={joinedThisWeek} />}
        </View>
        {path.realLessons.map(({ id, title }, position) => (
          <PathLessonRow
            key={id}
            title={title}
            position={position}
            color={path.color}
            done={progress[position].isDone}
            progressPct={progress[position].percent}
            isFirst={position === 0}
            imageUrls={pictures[position]}
            onPressPosition={onPressLesson}
          />
        ))}
        <PathGoalRow goal={path.goal} isMastered={done === progress.length} pulseKey={pulseKey} />
      </View>
      <Text role="heading" aria-level={2} style={[styles.inset, styles.heading]}>
        Browse by outcome
      </Text>
      <PathOutcomeGrid onPressCategory={props.onPressOutcome} />
    </ScrollView>
  );
}

/**
 * The inset equals the grid's own side padding, 16 or 20. That is why the grid stands outside the
 * inset view: within it, its tiles would be indented twice.
 */
const useStyles = themed(({ palette, bucket }) => ({
  page: { flex: 1, backgroundColor: palette.pathsBg },
  inset: { paddingHorizontal: bucket === 'compact' ? 16 : 20 },
  about: { gap: 16, marginTop: 20, marginBottom: 12 },
  heading: {
    marginTop: 34,
    marginBottom: 16,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 20,
    color: palette.pathsCatsHead,
  },
}));
