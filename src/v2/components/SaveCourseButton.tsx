import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import { described } from '@/device/text/described';
import { useSavedGroup } from '@/hooks/useSavedGroup';
import { BookmarkFilledIcon, BookmarkIcon } from '@/theme/icons/LineIcons';
import { asChosen } from '@/utils/asChosen';

type Props = {
  courseId: string;
  /** The course's title, where several such buttons are on the page: a screen reader says it. */
  title?: string;
  iconSize: number;
  color: string;
  style?: StyleProp<ViewStyle>;
};

/** Keeps a mentor's course on the member's list. */
export function SaveCourseButton({ courseId, title, iconSize, color, style }: Props) {
  const { isSaved, toggle } = useSavedGroup(courseId);
  return (
    <Pressable
      role="button"
      aria-label="Save"
      {...described(title)}
      {...asChosen(isSaved)}
      hitSlop={8}
      onPress={() => void toggle()}
      style={({ pressed }) => [style, pressed && { opacity: 0.7, transform: [{ scale: 0.94 }] }]}
    >
      {isSaved ? (
        <BookmarkFilledIcon size={iconSize} color="#2EA6F0" />
      ) : (
        <BookmarkIcon size={iconSize} color={color} />
      )}
    </Pressable>
  );
}
