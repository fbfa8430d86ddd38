import { View } from 'react-native';

import { PlayIcon } from '@/theme/icons/LineIcons';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { useV2Theme } from '@/v2/theme/useV2Theme';

export const LESSON_ICON = 34;
const DONE = '#2EA6F0';

export type LessonLook = 'done' | 'current' | 'bonus' | 'plain';

/** The round start of a lesson's row, which tells how far the member has come. */
export function LessonIcon({ look, color }: { look: LessonLook; color: string }) {
  const { palette } = useV2Theme();
  const border = {
    done: DONE,
    current: color,
    bonus: `${color}8C`,
    plain: palette.courseLsIconBorder,
  }[look];
  return (
    <View
      style={{
        width: LESSON_ICON,
        height: LESSON_ICON,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 1.6,
        borderRadius: LESSON_ICON / 2,
        borderColor: border,
        // The line behind the icons must not shine through.
        backgroundColor: look === 'done' ? DONE : palette.courseSheetBg,
      }}
    >
      {look === 'done' ? (
        <CheckIcon size={15} color="#FFFFFF" />
      ) : (
        <PlayIcon size={14} color={look === 'plain' ? palette.courseLsIconColor : color} />
      )}
    </View>
  );
}
