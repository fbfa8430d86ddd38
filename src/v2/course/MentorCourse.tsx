/*
 * Puts together a mentor's course screen: it loads the course, the bonus clips and the member's
 * progress, and derives from them what the frame and the chosen tab show. The lessons are split
 * into main and bonus ones, and the first main lesson not yet done decides what the start button
 * plays. Playing from the button, a lesson, a note or a link into this course goes through one
 * function. The clip player lies beside the frame and is opened by a position, from the Shorts tab
 * or from a link.
 */
import { useState } from 'react';

import type { Lesson } from '@/api/lessons/types';
import { useCollectionDownload } from '@/hooks/useCollectionDownload';
import { counted } from '@/utils/counted';
import { formatRuntime } from '@/v2/catalogue/formatRuntime';
import { useRealMentorCourse } from '@/v2/catalogue/mentorCourses';
import { mentorPicture } from '@/v2/catalogue/mentorLookups';
import { useRealBonusClips } from '@/v2/catalogue/useRealBonusClips';
import { useRealLessonProgress } from '@/v2/catalogue/useRealLessonProgress';
import { LoadState } from '@/v2/components/LoadState';
import { SaveCourseButton } from '@/v2/components/SaveCourseButton';
import { formatPlays } from '@/v2/lib/formatCount';
import { COLORS_V2 } from '@/v2/theme/constants';
import { colorForPillarType, PILLAR_COLORS } from '@/v2/theme/pillarColors';
import { BonusClipPlayer } from './clips/BonusClipPlayer';
import { ShortsTab } from './clips/ShortsTab';
import { CourseDownload } from './CourseDownload';
import { CourseFrame } from './CourseFrame';
import { overPicture } from './CourseHero';
import { CourseLessons } from './CourseLessons';
import { CourseLessonsSkeleton } from './CourseLessonsSkeleton';
import { CourseNotes } from './CourseNotes';
import type { CourseTab } from './CourseTabs';
import { PlaceholderPane } from './PlaceholderPane';
import type { CourseDetailScreenProps } from './types';
import { useDeepOpen } from './useDeepOpen';

const ACCENT = '#2EA6F0';
/**
 * Stands for a number or a runtime that is not known, while loading or after a failure.
 */
const UNKNOWN = '—';

type Props = CourseDetailScreenProps & { authorId: string };

/** The main course of a mentor of the catalogue. */
export function MentorCourse({ mentor, authorId, initialMediaId, onBack, onToast, onPlayRealLesson }: Props) {
  const [tab, setTab] = useState<CourseTab>('Course');
  // The position in clips.clips that the player opens with. Undefined means closed; 0 is the first
  // clip, so test for undefined and not for a falsy value.
  const [openClip, setOpenClip] = useState<number>();
  const { primaryCourse, courses, ...load } = useRealMentorCourse(authorId);
  const clips = useRealBonusClips(authorId);
  const { isLessonDone } = useRealLessonProgress();

  const course = primaryCourse?.contentGroup;
  const lessons = primaryCourse?.lessons ?? [];
  // Only these lessons are numbered, counted and added to the runtime. Questions and answers go to
  // the bonus.
  const main = lessons.filter(({ isQuestionAndAnswer }) => !isQuestionAndAnswer);
  const bonus = lessons.filter(({ isQuestionAndAnswer }) => isQuestionAndAnswer);
  // The first lesson not done, even if later ones are. It is -1 when all are done or there are
  // none.
  const current = main.findIndex(({ id }) => !isLessonDone(id));
  // With -1 the start button falls back to the first main lesson, and without main lessons to the
  // first bonus one. It stays undefined when the course has no lessons.
  const next = main[Math.max(0, current)] ?? lessons[0];
  const color = PILLAR_COLORS[colorForPillarType(course?.pillarType)].c;
  // A course that is already there stays on screen while it loads again; the skeleton is for the
  // first load.
  const isLoading = load.isLoading && !primaryCourse;
  const isKnown = !isLoading && !load.hasFailed;

  const download = useCollectionDownload({
    collection: course,
    lessons,
    onToast,
    downloadingMessage: 'Downloading course…',
    downloadedMessage: 'Course downloaded for offline',
  });

  // The whole lesson list goes along as context, bonus included, not just the main lessons.
  const play = (lesson: Lesson) => {
    if (course) onPlayRealLesson(lesson, { contentGroup: course, lessons });
  };
  // Waits for the course and the clips, because a link can point into either; searching earlier
  // could miss a target that is still loading.
  useDeepOpen({
    mediaId: initialMediaId,
    isReady: !load.isLoading && !clips.isLoading,
    hasFailed: load.hasFailed || clips.hasFailed,
    clips: clips.clips,
    lessons,
    courses,
    // The tab is changed too, so that closing the player leaves the member at the shorts.
    openClip(position) {
      setTab('Shorts');
      setOpenClip(position);
    },
    play,
    playElsewhere: onPlayRealLesson,
    onToast,
  });

  // An empty address falls through to the next picture, which ?? would not do. While loading, null
  // holds the place, so the mentor's own picture does not appear just before the course's.
  const picture = course?.imageUrl || mentor.coursePicture || (isLoading ? null : mentorPicture(mentor));
  // A lesson without a length counts as 0, so that one gap does not turn the sum into NaN.
  const runtime = formatRuntime(main.reduce((sum, { totalLength }) => sum + (totalLength || 0), 0));
  const isEmpty = isKnown && !lessons.length;
  const facts = isKnown ? [counted(main.length, 'lesson'), runtime] : [`${UNKNOWN} lessons`, UNKNOWN];
  // With lessons 1 and 2 done, current is 2 and the label says Lesson 3. Both 0 and -1 give "Start
  // course", so a finished course starts over from its first lesson.
  const startLabel = current > 0 ? `Resume · Lesson ${current + 1}` : 'Start course';

  // Functions, so that only the chosen tab's content is made. CourseNotes, for one, is mounted
  // only while its tab is selected.
  const bodies: Record<CourseTab, () => React.ReactNode> = {
    Course: () => {
      if (isLoading) return <CourseLessonsSkeleton />;
      if (load.hasFailed) return <LoadState {...load} what="this course" />;
      if (!lessons.length) return <PlaceholderPane text="No lessons yet" />;
      return (
        <CourseLessons
          main={main}
          bonus={bonus}
          current={current}
          color={color}
          download={download}
          onPlay={play}
        />
      );
    },
    Shorts: () => <ShortsTab {...clips} fallbackPicture={picture ?? undefined} onOpen={setOpenClip} />,
    Discussion: () => <PlaceholderPane text="No discussion for this course yet." />,
    Notes: () => <CourseNotes lessons={lessons} main={main} onPlay={play} />,
  };

  return (
    <>
      <CourseFrame
        picture={picture}
        pillar={course && { name: course.pillarType ?? 'Financial', color: COLORS_V2.blue }}
        facts={isEmpty ? [] : facts}
        title={course?.title || mentor.courseTitle || mentor.name}
        mentorName={mentor.name}
        learners={isKnown && !course ? UNKNOWN : formatPlays(primaryCourse?.totalPlays)}
        onBack={onBack}
        start={
          next
            ? { label: startLabel, onPress: () => play(next) }
            : isLoading
              ? { label: 'Loading…' }
              : undefined
        }
        save={
          course &&
          lessons.length > 0 && (
            <SaveCourseButton courseId={course.id} iconSize={21} color="#FFFFFF" style={overPicture} />
          )
        }
        download={
          lessons.length > 0 && (
            <CourseDownload
              state={download.state}
              progress={download.progress}
              onPress={() => void download.toggle()}
              activeColor={ACCENT}
            />
          )
        }
        tab={tab}
        onSelectTab={setTab}
      >
        {bodies[tab]()}
      </CourseFrame>
      <BonusClipPlayer
        clips={clips.clips}
        startIndex={openClip}
        mentorName={mentor.name}
        onClose={() => setOpenClip(undefined)}
      />
    </>
  );
}
