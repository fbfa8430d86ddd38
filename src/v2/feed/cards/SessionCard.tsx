import { memo, useEffect, useEffectEvent, useState } from 'react';

import { Inert } from '@/device/inert/Inert';
import { useClock } from '@/device/clock/useClock';
import type { SessionCardModel } from '@/v2/lib/sessionCards';
import { themed } from '@/v2/theme/themed';
import { joinedText, kickerOf } from './cardTexts';
import { CommentsFace } from './CommentsFace';
import { CoveredFront } from './CoveredFront';
import { FaceLayer } from './FaceLayer';
import { PollFace } from './PollFace';
import { SessionCardFront } from './SessionCardFront';
import { SwipeAway } from './SwipeAway';
import { TakeawaysFace } from './TakeawaysFace';
import { noteTurned } from './turnedCards';
import { useCardFaces, type CardFaceName } from './useCardFaces';

export type SessionCardProps = {
  card: SessionCardModel;
  /** Its place among the session cards of its list; −1 where that means nothing. */
  index: number;
  /** Today's daily session at the head of the feed. */
  isTop?: boolean;
  /** The figures of its lesson; a card without one carries its own. */
  live?: { members: string; comments?: number };
  onPressPlay: () => void;
  /** "Read" on a card without takeaways. */
  onPressRead?: () => void;
  /** A vote on a card without a lesson. */
  onVotePoll?: () => void;
  onOpenTakeaways?: () => void;
  onReadTakeaways?: () => void;
  bookmarked?: boolean;
  /** Left out, the card remembers by itself whether it is saved. */
  onToggleBookmark?: () => void;
  onDismiss?: () => void;
  /** The card was swiped to the right; without it the save button's action runs. */
  onSwipeBookmark?: () => void;
  onBookmarkFly?: () => void;
  onRevealInput?: (distance: number) => void;
  swipeDisabled?: boolean;
  fillHeight?: boolean;
  height?: number;
  /** Fits the card's content to the height of a feed card. */
  hugContent?: boolean;
  realPollVotedOptionIndex?: number;
  onRealPollVote?: (index: number) => void;
  realPollIsSubmitting?: boolean;
  realPollSubmittingOptionIndex?: number;
  forcedFace?: CardFaceName;
  /** Changes when the list is filled anew. */
  round?: number;
  /** Opens this face of the card. A new record does so again. */
  faceRequest?: { face: string };
};

const isFaceName = (name: string): name is CardFaceName => ['poll', 'takes', 'comments'].includes(name);

/** A session as a card, which turns over to its poll, its takeaways and its discussion. */
export const SessionCard = memo(function SessionCard({
  card,
  index,
  isTop = false,
  live,
  height,
  hugContent,
  fillHeight,
  faceRequest,
  onOpenTakeaways,
  onToggleBookmark,
  onRealPollVote,
  ...props
}: SessionCardProps) {
  const styles = useStyles();
  const faces = useCardFaces(card, index, props);
  const [ownSaved, setOwnSaved] = useState(false);

  const { realLesson } = card;
  const postId = realLesson?.rozadPostId;
  const ownMembers = isTop ? `${card.members} members joined today's conversation` : joinedText(card.members);

  function open(face: CardFaceName) {
    faces.show(face);
    if (face === 'takes') onOpenTakeaways?.();
  }

  const answerRequest = useEffectEvent((face: string) => {
    if (isFaceName(face) && face !== faces.open && faces.has(face)) open(face);
  });
  useEffect(() => {
    if (faceRequest) answerRequest(faceRequest.face);
  }, [faceRequest]);

  const isTurned = !!faces.open && faces.isTouched;
  const turnBack = useEffectEvent(() => faces.close());
  useEffect(() => (isTurned ? noteTurned(() => turnBack()) : undefined), [isTurned]);

  const save = onToggleBookmark ?? (() => setOwnSaved(!ownSaved));
  const hosted = realLesson && {
    votedOptionIndex: props.realPollVotedOptionIndex,
    onVoteOption: onRealPollVote && ((option: number) => (faces.touch(), onRealPollVote(option))),
    isSubmitting: props.realPollIsSubmitting,
    submittingOptionIndex: props.realPollSubmittingOptionIndex,
  };
  const face = (name: CardFaceName) => ({
    visible: faces.open === name,
    color: card.color,
    onBack: faces.close,
  });
  const place = (name: CardFaceName) => {
    const isUnseen = faces.shown !== name;
    return { when: isUnseen, style: [styles.whole, isUnseen && styles.unseen] };
  };
  const kicker = useClock(() => kickerOf(card, isTop));
  const isStretched = fillHeight || height !== undefined;
  // Only a fitted card has its height without its front. Any other needs the front drawn, also beneath an open face.
  const isFitted = hugContent || height !== undefined;

  return (
    <SwipeAway
      label={card.title}
      enabled={!props.swipeDisabled && faces.open !== 'comments'}
      staysWhenSaved={!!card.isDailyBacklog}
      onDismiss={props.onDismiss}
      onSave={props.onSwipeBookmark ?? save}
      onFly={props.onBookmarkFly}
      style={[styles.card, isStretched && styles.stretched, height !== undefined && styles.fixed]}
    >
      <Inert when={!!faces.open} style={isStretched && styles.stretched}>
        {faces.hasFront || !isFitted ? (
          <SessionCardFront
            card={card}
            kicker={kicker}
            members={live ? live.members : ownMembers}
            comments={live ? live.comments : card.comments}
            isSaved={onToggleBookmark ? !!props.bookmarked : ownSaved}
            height={height}
            hugContent={hugContent}
            pollClosings={faces.closings.poll}
            commentClosings={faces.closings.comments}
            onPressSave={save}
            onPressRead={() => (faces.has('takes') ? open('takes') : props.onPressRead?.())}
            onPressPlay={props.onPressPlay}
            onPressPoll={() => open('poll')}
            onPressComments={() => open('comments')}
          />
        ) : (
          <CoveredFront height={height} hugContent={hugContent} />
        )}
      </Inert>
      {faces.made.length > 0 && (
        <FaceLayer key={faces.round} isOpen={!!faces.open} startsOpen={faces.startsOpen}>
          {faces.made.includes('poll') && (
            <Inert {...place('poll')}>
              <PollFace
                {...face('poll')}
                {...hosted}
                question={card.poll.q}
                total={card.poll.total}
                options={card.poll.opts}
                isToday={isTop}
                onVote={props.onVotePoll}
                teaserComment={realLesson ? undefined : card.cmts[0]}
                teaserPostId={postId}
                onPressTeaser={() => open('comments')}
              />
            </Inert>
          )}
          {faces.made.includes('takes') && (
            <Inert {...place('takes')}>
              <TakeawaysFace
                {...face('takes')}
                title={card.title}
                takes={card.takes}
                onPressPlay={props.onPressPlay}
                onReadToEnd={props.onReadTakeaways}
              />
            </Inert>
          )}
          {faces.made.includes('comments') && (
            <Inert {...place('comments')}>
              <CommentsFace
                {...face('comments')}
                title={card.title}
                comments={card.cmts}
                realPostId={postId}
                realCommentCount={live?.comments}
                isRealLesson={!!realLesson}
                onRevealInput={props.onRevealInput}
              />
            </Inert>
          )}
        </FaceLayer>
      )}
    </SwipeAway>
  );
});

const useStyles = themed(({ tokens }) => ({
  card: { marginTop: 10, marginHorizontal: tokens.cardMx, marginBottom: 22 },
  stretched: { flex: 1 },
  fixed: { marginTop: 0, marginBottom: 0 },
  whole: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  unseen: { opacity: 0 },
}));
