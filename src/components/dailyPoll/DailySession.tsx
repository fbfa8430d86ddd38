import { StyleSheet, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { useDailySessionPoll } from '@/hooks/useDailySessionPoll';
import { STATUS_BAR_HEIGHT, TOP_NAV_BAR_SIZE } from '@/theme/layout';
import { DailyPollQuestionCard } from './DailyPollQuestionCard';
import { DailyPollResultsCard } from './DailyPollResultsCard';
import { DailySessionReplayRow } from './DailySessionReplayRow';
import { FullWidthDailyCard } from './FullWidthDailyCard';
import { useDailySessionState } from './useDailySessionState';

type Props = {
  group: ContentGroup;
  lesson?: Lesson;
  onPress: (group: ContentGroup) => void;
  onGoToContentGroup?: (group: ContentGroup) => void;
  /** Left out where the session can't be heard again from here. */
  onReplay?: () => void;
  /** The post under which the session is discussed. */
  onOpenPost: (postId: string) => void;
};

/** The session of the day: its card until it was heard, then its question, and after the vote the poll's result. */
export function DailySession({ group, lesson, onPress, onGoToContentGroup, onReplay, onOpenPost }: Props) {
  const poll = useDailySessionPoll(lesson?.id, lesson?.rozadPostId);
  const { results, post, answeredOptionIndex, submittingOptionIndex } = poll;
  const { state } = useDailySessionState(lesson?.id, poll.isAnsweredToday);

  if (results && state === 'completedVoted') {
    const openPost = () => post?.postId && onOpenPost(post.postId);
    return (
      <DailyPollResultsCard
        results={results}
        post={post}
        answeredOptionIndex={answeredOptionIndex}
        onReplay={onReplay}
        onViewDiscussion={openPost}
        onReplyInThread={openPost}
      />
    );
  }
  if (results && state === 'completedUnvoted')
    return (
      <View style={styles.question}>
        <DailyPollQuestionCard
          results={results}
          onSelectOption={(index) => void poll.submitAnswer(index)}
          submittingOptionIndex={submittingOptionIndex}
        />
        {onReplay && <DailySessionReplayRow onPress={onReplay} />}
      </View>
    );
  return <FullWidthDailyCard item={group} onPress={onPress} onGoToContentGroup={onGoToContentGroup} />;
}

const styles = StyleSheet.create({
  // On the home this card comes first, and the header floats over it: its content begins lower.
  question: { marginHorizontal: 16, paddingTop: STATUS_BAR_HEIGHT + TOP_NAV_BAR_SIZE + 15 },
});
