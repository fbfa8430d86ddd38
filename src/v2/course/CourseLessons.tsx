/*
 * Lists a course's lessons in two groups, the main ones joined by a dotted line and the bonus ones
 * under a heading with their number and length. Both go through `row`, which combines the progress
 * from the hook with the download state from the owner. Playing and downloading are handed back to
 * the owner with the lesson concerned.
 */
import { Text, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import type { useCollectionDownload } from '@/hooks/useCollectionDownload';
import { counted } from '@/utils/counted';
import { formatRuntime } from '@/v2/catalogue/formatRuntime';
import { useRealLessonProgress } from '@/v2/catalogue/useRealLessonProgress';
import { DottedLine } from '@/v2/components/DottedLine';
import { DownloadButton } from '@/v2/components/DownloadButton';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { LESSON_ICON } from './LessonIcon';
import { LessonRow } from './LessonRow';

type Props = {
  main: readonly Lesson[];
  /** Questions and answers, on top of the course. */
  bonus: readonly Lesson[];
  /** The lesson to go on with; −1 once all are done. */
  current: number;
  color: string;
  download: Pick<ReturnType<typeof useCollectionDownload>, 'ofLesson' | 'toggleLesson'>;
  onPlay: (lesson: Lesson) => void;
};

/**
 * In seconds. A lesson without a known length counts as 0, so that one gap doesn't spoil the sum.
 */
const lengthOf = (lessons: readonly Lesson[]) =>
  lessons.reduce((sum, { totalLength }) => sum + (totalLength || 0), 0);

/** All lessons of a course, the bonus below the others. */
export function CourseLessons({ main, bonus, current, color, download, onPlay }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { isLessonDone, lessonProgressPct } = useRealLessonProgress();

  // `position` counts within its own group, so it can be compared with `current` only for main
  // lessons.
  const row = (lesson: Lesson, position: number, isBonus: boolean) => {
    const isDone = isLessonDone(lesson.id);
    // The order of the cases decides: done wins over all, and bonus comes before current. With
    // `current` at 0 the first main lesson is marked, but the first bonus lesson, also at position
    // 0, is not. At −1 no position matches.
    const look = isDone ? 'done' : isBonus ? 'bonus' : position === current ? 'current' : 'plain';
    return (
      <LessonRow
        key={lesson.id}
        title={lesson.title}
        runtime={formatRuntime(lesson.totalLength || 0)}
        look={look}
        color={color}
        percent={isDone ? 0 : lessonProgressPct(lesson)}
        onPress={() => onPlay(lesson)}
      >
        <DownloadButton
          {...download.ofLesson(lesson)}
          title={lesson.title}
          onPress={() => void download.toggleLesson(lesson)}
          size={32}
          iconSize={16}
          ringSize={22}
          color={palette.courseLsMeta}
          activeColor="#2EA6F0"
        />
      </LessonRow>
    );
  };

  // Rounded once, after adding: 90, 100 and 100 seconds are 290, shown as 5 min. Rounding each
  // first would give 6.
  const minutes = Math.round(lengthOf(bonus) / 60);
  // The line comes before the rows, so they are drawn over it. A single lesson has nothing to be
  // joined to and gets none.
  return (
    <>
      <View>
        {main.length > 1 && <DottedLine color={palette.courseLsPath} style={styles.line} />}
        {main.map((lesson, position) => row(lesson, position, false))}
      </View>
      {bonus.length > 0 && (
        <View style={styles.bonus}>
          <View style={styles.head}>
            <Text role="heading" aria-level={2} style={styles.title}>
              BONUS
            </Text>
            <Text style={styles.meta}>{`${counted(bonus.length, 'short session')} · ${minutes} min`}</Text>
          </View>
          {bonus.map((lesson, position) => row(lesson, position, true))}
        </View>
      )}
    </>
  );
}

/**
 * The line stops one icon's height short of the group's top and bottom.
 */
const useStyles = themed(({ palette }) => ({
  line: { position: 'absolute', top: LESSON_ICON, bottom: LESSON_ICON, left: LESSON_ICON / 2 - 1 },
  bonus: {
    marginTop: 18,
    paddingTop: 20,
    borderTopWidth: 1,
    borderTopColor: palette.courseLessonBorder,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: 12,
    marginBottom: 8,
  },
  title: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 13,
    letterSpacing: 1.2,
    color: palette.courseSectionHead,
  },
  meta: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.courseLsMeta },
}));
