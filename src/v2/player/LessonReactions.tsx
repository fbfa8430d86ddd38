import { useState } from 'react';

import { REACTIONS, type Reaction } from '@/defines';
import { useLessonReaction } from '@/hooks/useLessonReaction';
import { useChromeLook } from './chromeLook';
import { LiveDislikeIcon, LiveLikeIcon, LiveSuperLikeIcon } from './playerIcons';
import { RoundButton } from './RoundButton';

const BUTTONS = [
  { reaction: REACTIONS.superLike, label: 'Love it', Icon: LiveSuperLikeIcon },
  { reaction: REACTIONS.like, label: 'Like', Icon: LiveLikeIcon },
  { reaction: REACTIONS.dislike, label: 'Dislike', Icon: LiveDislikeIcon },
] as const;

type ButtonsProps = {
  isVideo: boolean;
  isSelected: (reaction: Reaction) => boolean;
  onPress: (reaction: Reaction) => void;
};

function ReactionButtons({ isVideo, isSelected, onPress }: ButtonsProps) {
  const { actionDisc, actionIcon } = useChromeLook(isVideo);
  return BUTTONS.map(({ reaction, label, Icon }) => {
    const selected = isSelected(reaction);
    return (
      <RoundButton
        key={reaction}
        label={label}
        size={48}
        selected={selected}
        background={selected ? '#2EA6F0' : actionDisc}
        onPress={() => onPress(reaction)}
      >
        <Icon size={24} color={selected ? '#FFFFFF' : actionIcon} selected={selected} />
      </RoundButton>
    );
  });
}

/** The member's reaction to one lesson: give every lesson its own by `key`. */
export function LessonReactions({ lessonId, isVideo }: { lessonId: string; isVideo: boolean }) {
  const { reaction, react } = useLessonReaction(lessonId);
  return <ReactionButtons isVideo={isVideo} isSelected={(each) => each === reaction} onPress={react} />;
}

/** Of a card without a lesson: each is on or off by itself, and nothing is stored. */
export function DemoReactions() {
  const [selected, setSelected] = useState<Reaction[]>([]);
  return (
    <ReactionButtons
      isVideo={false}
      isSelected={(reaction) => selected.includes(reaction)}
      onPress={(reaction) =>
        setSelected(
          selected.includes(reaction)
            ? selected.filter((other) => other !== reaction)
            : [...selected, reaction],
        )
      }
    />
  );
}
