/*
 * Draws the save button of a card: the filled icon when it is saved, the outlined one otherwise.
 * The state belongs to the parent, so a press changes nothing here.
 */
import { Pressable } from 'react-native';

import { BookmarkFilledIcon, BookmarkIcon } from '@/theme/icons/LineIcons';
import { asChosen } from '@/utils/asChosen';

const SIZE = 23.4;

type Props = { isSaved: boolean; color: string; onPress: () => void };

export function SaveButton({ isSaved, color, onPress }: Props) {
  const Icon = isSaved ? BookmarkFilledIcon : BookmarkIcon;
  return (
    <Pressable role="button" aria-label="Save" {...asChosen(isSaved)} hitSlop={10} onPress={onPress}>
      <Icon size={SIZE} color={color} />
    </Pressable>
  );
}
