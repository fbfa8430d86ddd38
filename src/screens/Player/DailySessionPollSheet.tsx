import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import type { PollResults } from '@/api/lessonPolls';
import type { DailySessionPost } from '@/api/rozad/getDailySessionPost';
import { MemberCount } from '@/components/dailyPoll/MemberCount';
import { PollOptions } from '@/components/dailyPoll/PollOptions';
import { PollResultBars } from '@/components/dailyPoll/PollResultBars';
import { pollStyles } from '@/components/dailyPoll/pollStyles';
import { SessionPostCard } from '@/components/dailyPoll/SessionPostCard';
import { DragHandle } from '@/components/notes/DragHandle';
import { BlurView } from '@/device/blur/BlurView';
import { Modal } from '@/device/modal/Modal';
import { BalancedText } from '@/device/text/BalancedText';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';

type Props = {
  visible: boolean;
  results?: PollResults;
  post?: DailySessionPost;
  answeredOptionIndex?: number;
  submittingOptionIndex?: number;
  onSubmitAnswer: (index: number) => void;
  onDone: () => void;
  onViewDiscussion?: (postId: string) => void;
};

const TextButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.done, pressed && pollStyles.pressed]}
  >
    <Text style={styles.doneText}>{label}</Text>
  </Pressable>
);

/** Ends the session of the day with its question. It closes only through its own buttons. */
export function DailySessionPollSheet(props: Props) {
  const { visible, results, post, answeredOptionIndex, submittingOptionIndex } = props;
  const { onSubmitAnswer, onDone, onViewDiscussion } = props;
  if (!results) return null;
  const isAnswered = answeredOptionIndex !== undefined;
  return (
    <Modal visible={visible} transparent animationType="slide" onRequestClose={() => {}}>
      <View style={styles.backdrop}>
        <View style={styles.sheet}>
          <BlurView tint="dark" intensity={60} style={StyleSheet.absoluteFill} />
          <DragHandle />
          <ScrollView
            bounces={false}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.content}
          >
            <Text style={pollStyles.eyebrow}>{"Today's session complete"}</Text>
            <BalancedText role="heading" aria-level={2} style={styles.heading}>
              {isAnswered ? "Here's where members stand" : 'Where do you stand?'}
            </BalancedText>
            {!isAnswered && (
              <BalancedText style={styles.invitation}>
                Choose your position and compare it with Kelo members around the world.
              </BalancedText>
            )}
            <MemberCount total={results.total} />
            <BalancedText style={pollStyles.question}>{results.question}</BalancedText>
            {isAnswered ? (
              <PollResultBars results={results} answeredOptionIndex={answeredOptionIndex} among="members" />
            ) : (
              <PollOptions
                options={results.options}
                onSelectOption={onSubmitAnswer}
                submittingOptionIndex={submittingOptionIndex}
              />
            )}
            {isAnswered && post && (
              <>
                <Text style={[pollStyles.eyebrow, styles.conversation]}>{"From today's conversation"}</Text>
                <SessionPostCard
                  post={post}
                  isOverlay
                  onViewDiscussion={onViewDiscussion && (() => onViewDiscussion(post.postId))}
                />
              </>
            )}
            {submittingOptionIndex === undefined && (
              <TextButton label={isAnswered ? 'Done for today' : 'Not now'} onPress={onDone} />
            )}
          </ScrollView>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  sheet: {
    height: '86%',
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: 'rgba(1, 14, 22, 0.86)',
  },
  content: { paddingTop: 20, paddingHorizontal: 20, paddingBottom: (CHIN_HEIGHT ?? 0) + 20 },
  heading: { ...font.h2Bold, marginTop: 8, marginBottom: 8, color: COLORS.white },
  invitation: { ...font.paragraph, marginBottom: 12, color: COLORS.greys.dark },
  conversation: { marginTop: 20, marginBottom: 10 },
  done: { minHeight: 48, marginTop: 12, alignItems: 'center', justifyContent: 'center' },
  doneText: { ...font.paragraphBold, color: COLORS.white },
});
