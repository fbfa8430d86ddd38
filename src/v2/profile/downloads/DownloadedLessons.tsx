/*
 * Lists the downloaded lessons of one path, each as a pressable line with a check mark, a small
 * picture and the title. A press hands the title, the path's colour and the lesson itself to
 * `onPlay`; the component keeps no state of its own.
 */
import { Pressable, Text, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import type { PlaySessionByTitle } from '@/contexts/ShellContext';
import { CheckIcon } from '@/theme/icons/ProfileIcons';
import { SessionCardThumb, THUMB_SIZE } from '@/v2/components/SessionCardThumb';
import { presentUrls } from '@/v2/lib/presentUrls';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';

/**
 * Used twice, for the picture and for the frame that clips it. Both must take the same value, or
 * the picture is cut off or leaves a gap.
 */
const SCALE = 0.354;

/**
 * One colour serves all the lessons: it is that of the path, not of a single lesson.
 */
type Props = { lessons: readonly Lesson[]; color: PillarColor; onPlay: PlaySessionByTitle };

/** What is there of an open path. */
export function DownloadedLessons({ lessons, color, onPlay }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.list}>
      {lessons.map((lesson) => (
        <Pressable
          key={lesson.id}
          role="button"
          aria-label={`Play ${lesson.title}`}
          onPress={() => onPlay(lesson.title, color, lesson)}
          style={({ pressed }) => [styles.lesson, pressed && styles.pressed]}
        >
          <View style={styles.node}>
            <CheckIcon size={12} color="#FFFFFF" />
          </View>
          <View style={styles.thumb}>
            <SessionCardThumb
              color={color}
              scale={SCALE}
              imageUrls={presentUrls(lesson.thumbImageUrl, lesson.imageUrl)}
            />
          </View>
          <Text numberOfLines={1} style={styles.title}>
            {lesson.title}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * The title's `flex: 1` gives it the width left over beside the mark and the picture, so a long
 * one is shortened instead of running out of the line. The border at the top of `list` parts it
 * from what stands above.
 */
const useStyles = themed(({ palette }) => ({
  list: { paddingVertical: 6, borderTopWidth: 1, borderTopColor: palette.dlItemBorder },
  lesson: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 7, paddingHorizontal: 16 },
  pressed: { opacity: 0.6 },
  node: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#2EA6F0',
  },
  thumb: { width: THUMB_SIZE * SCALE, height: THUMB_SIZE * SCALE, overflow: 'hidden' },
  title: { flex: 1, fontFamily: FONT_FAMILY_V2.medium, fontSize: 15, color: palette.dlName },
}));
