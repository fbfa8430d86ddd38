/*
 * Offers three reactions to a lesson and marks the chosen one. A press first waits for a short
 * pause; then the reaction is passed on, a changed one is also scored, and a favourable one may
 * bring up the review dialog. The chosen state comes from `useLessonReaction`, so the buttons keep
 * no copy of it.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { AppStoreReviewModal } from '@/components/storeReview/AppStoreReviewModal';
import { useAppStoreReview } from '@/components/storeReview/useAppStoreReview';
import { REACTIONS } from '@/defines';
import { useLessonReaction } from '@/hooks/useLessonReaction';
import { useLessonScoring } from '@/hooks/useLessonScoring';
import { useStable } from '@/hooks/useStable';
import { COLORS } from '@/theme/colors';
import { HeartIcon, LikeIcon } from '@/theme/icons/LineIcons';
import { asChosen } from '@/utils/asChosen';

/**
 * Each button of 48 by 48 takes presses within 56 by 56.
 */
const AROUND = { top: 4, bottom: 4, left: 4, right: 4 };
/** Of several quick taps only the last one counts. */
const SETTLED_MS = 200;

/**
 * The order here is the order on the screen. `as const` keeps the exact values, from which
 * `Choice` is made.
 */
const BUTTONS = [
  { reaction: REACTIONS.superLike, label: 'Love it' },
  { reaction: REACTIONS.like, label: 'Like' },
  { reaction: REACTIONS.dislike, label: 'Dislike' },
] as const;
/**
 * Follows the list above, so a reaction added there is accepted here too.
 */
type Choice = (typeof BUTTONS)[number]['reaction'];

/**
 * Dislike has no icon of its own: it is the like icon turned by 180 degrees.
 */
function ReactionIcon({ reaction, isSelected }: { reaction: Choice; isSelected: boolean }) {
  // The selected button has a white ground, so its icon has to be dark to be seen.
  const color = isSelected ? COLORS.blues.veryDark : COLORS.white;
  if (reaction === 'superLike') return <HeartIcon size={22} color={color} filled={isSelected} />;
  return (
    <View style={reaction === 'dislike' && styles.turned}>
      <LikeIcon size={22} color={color} />
    </View>
  );
}

type Props = { lessonId: string; lessonTitle: string };

/** What the member thinks of the lesson. Who likes one may be asked for a review: give every lesson its own by `key`. */
export function PlayerUserReaction({ lessonId, lessonTitle }: Props) {
  const { reaction, react } = useLessonReaction(lessonId);
  const { saveLessonActionScore } = useLessonScoring();
  const { showReviewModal, checkAndShowReviewModal, handleClose, handleReview } = useAppStoreReview();
  // The pending press, shared by all three buttons, so a tap on one replaces a waiting tap on
  // another.
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);

  // `react` gets every settled press, even one on the reaction already chosen.
  const choose = useStable((pressed: Choice) => {
    void react(pressed);
    // `reaction` is still the value from before this press. Pressing the chosen one again
    // therefore adds no score and asks for no review.
    if (pressed === reaction) return;
    void saveLessonActionScore({ lessonId, action: pressed, lessonTitle });
    // Both like and love lead to the review check; a dislike never does.
    if (pressed !== REACTIONS.dislike) void checkAndShowReviewModal();
  });

  return (
    <>
      {BUTTONS.map(({ reaction: each, label }) => (
        <Pressable
          key={each}
          role="button"
          aria-label={label}
          {...asChosen(each === reaction)}
          hitSlop={AROUND}
          onPress={() => {
            // With taps at 0 and 150 ms, the first timer is cleared and only the second choice is
            // made, at 350 ms.
            clearTimeout(waiting.current);
            waiting.current = setTimeout(() => choose(each), SETTLED_MS);
          }}
          style={({ pressed }) => [
            styles.button,
            each === reaction && styles.selected,
            pressed && styles.pressed,
          ]}
        >
          <ReactionIcon reaction={each} isSelected={each === reaction} />
        </Pressable>
      ))}
      <AppStoreReviewModal visible={showReviewModal} onClose={handleClose} onReview={handleReview} />
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  selected: { backgroundColor: COLORS.white },
  turned: { transform: [{ rotate: '180deg' }] },
  pressed: { opacity: 0.6 },
});
