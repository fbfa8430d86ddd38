/*
 * Turns a fixed list of reactions into round buttons, in the order of that list. The caller is
 * asked about each reaction separately, so whether one choice excludes another is up to the
 * caller. A selected button is white on blue, and the others take the look that fits a video or a
 * plain page.
 */
import { REACTIONS, type Reaction } from '@/defines';
import { useChromeLook } from './chromeLook';
import { LiveDislikeIcon, LiveLikeIcon, LiveSuperLikeIcon } from './playerIcons';
import { RoundButton } from './RoundButton';

const BUTTONS = [
  { reaction: REACTIONS.superLike, label: 'Love it', Icon: LiveSuperLikeIcon },
  { reaction: REACTIONS.like, label: 'Like', Icon: LiveLikeIcon },
  { reaction: REACTIONS.dislike, label: 'Dislike', Icon: LiveDislikeIcon },
] as const;

type Props = {
  isVideo: boolean;
  isSelected: (reaction: Reaction) => boolean;
  onPress: (reaction: Reaction) => void;
};

/** Love it, like it, or not. */
export function ReactionButtons({ isVideo, isSelected, onPress }: Props) {
  const { actionDisc, actionIcon } = useChromeLook(isVideo);
  // Returned without a wrapper, so the buttons are laid out directly by the row they are put in.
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
