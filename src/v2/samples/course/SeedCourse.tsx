/*
 * Fills the shared course frame with sample data looked up by the mentor's video id. Saving,
 * downloading and the chosen tab are plain component state, so they start afresh whenever the
 * screen is mounted. Downloads are tracked by the lesson's position, which ties the buttons in the
 * rows to the one for the whole course. Playing, going back and messages are left to the callbacks
 * of the caller.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { BookmarkFilledIcon, BookmarkIcon } from '@/theme/icons/LineIcons';
import { asChosen } from '@/utils/asChosen';
import { courseLessons, courseTotalRuntime, youtubeThumbUrl } from '@/v2/catalogue/mentorLookups';
import { DownloadButton } from '@/v2/components/DownloadButton';
import { BonusClipTile } from '@/v2/course/clips/BonusClipTile';
import { tileGrid } from '@/v2/course/clips/tileGrid';
import { CourseDownload } from '@/v2/course/CourseDownload';
import { CourseFrame } from '@/v2/course/CourseFrame';
import { overPicture } from '@/v2/course/CourseHero';
import type { CourseTab } from '@/v2/course/CourseTabs';
import { LessonRow } from '@/v2/course/LessonRow';
import { PlaceholderPane } from '@/v2/course/PlaceholderPane';
import { NO_NOTES } from '@/v2/course/texts';
import type { CourseDetailScreenProps } from '@/v2/course/types';
import { BONUS_CLIPS, COURSE_LEARN, COURSE_META } from '@/v2/samples/mentorSeeds';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { LearnBox } from './LearnBox';
import { SeedQuestions } from './SeedQuestions';

/**
 * Colours a course without an entry in COURSE_META, and the download buttons of all courses.
 */
const ACCENT = '#1FA2F0';
/** How far the lesson to go on with was heard, in percent. */
const HEARD = 35;

/** The course of a sample mentor: every way to play it leads to the mentor's video, and nothing is stored. */
export default function SeedCourse({ mentor, onBack, onToast, onPlayLesson }: CourseDetailScreenProps) {
  const { palette } = useV2Theme();
  const [tab, setTab] = useState<CourseTab>('Course');
  const [isSaved, setSaved] = useState(false);
  // Holds positions in lessons, counted from 0, not titles or ids.
  const [downloaded, setDownloaded] = useState<ReadonlySet<number>>(new Set());
  // Drives the button for the whole course. It is set by toggleAll alone, not worked out from the
  // set above.
  const [isWholeDownloaded, setWholeDownloaded] = useState(false);
  const { name, yt } = mentor;
  const lessons = courseLessons(yt);
  // A video id without an entry gives undefined, and the empty object then lets all three defaults
  // apply: the title becomes the mentor's name.
  const { title = name, pillar = 'Financial', color = ACCENT } = COURSE_META[yt] ?? {};
  // Counted from 0, while the start button counts from 1: index 2 reads "Lesson 3".
  const current = lessons.findIndex((lesson) => lesson.current);
  const runtime = courseTotalRuntime(yt);
  // Needs its capital letter, as JSX takes a lowercase name for a built-in element.
  const SaveIcon = isSaved ? BookmarkFilledIcon : BookmarkIcon;

  // All three lines see the flag as it was when drawn, since setting it takes effect in the next
  // render. With false and three lessons, the set becomes 0, 1, 2 and the toast says the course
  // was downloaded.
  function toggleAll() {
    setWholeDownloaded(!isWholeDownloaded);
    setDownloaded(new Set(isWholeDownloaded ? [] : lessons.keys()));
    onToast(isWholeDownloaded ? 'Download removed' : 'Course downloaded');
  }
  function toggleOne(position: number) {
    // Works on a copy, as React compares by identity and would not redraw for the same set.
    const next = new Set(downloaded);
    // delete returns false if the position wasn't there, and then it is added. One call thus both
    // tests and removes.
    if (!next.delete(position)) next.add(position);
    setDownloaded(next);
  }
  // Nothing is really fetched, so there is no state between the two and progress stays 0.
  const downloadLook = (isThere: boolean) => ({
    state: isThere ? ('downloaded' as const) : ('download' as const),
    progress: 0,
    activeColor: ACCENT,
  });

  // Functions rather than elements, so that just the chosen pane is built. The Record type makes a
  // new CourseTab fail to compile until it has a body here.
  const bodies: Record<CourseTab, () => React.ReactNode> = {
    // A lesson that is done looks done even if it is also the current one. The current lesson gets
    // the fixed percentage, the others 0.
    Course: () =>
      lessons.map((lesson, position) => (
        <LessonRow
          key={lesson.title}
          title={lesson.title}
          runtime={lesson.duration}
          look={lesson.done ? 'done' : lesson.current ? 'current' : 'plain'}
          color={color}
          percent={lesson.current ? HEARD : 0}
          onPress={onPlayLesson}
        >
          <DownloadButton
            {...downloadLook(downloaded.has(position))}
            onPress={() => toggleOne(position)}
            size={32}
            iconSize={16}
            color={palette.courseLsMeta}
          />
        </LessonRow>
      )),
    // The clips are the same for all mentors; the picture is what ties them to this one.
    Shorts: () => (
      <View style={tileGrid}>
        {BONUS_CLIPS.map((clip) => (
          <BonusClipTile key={clip.title} {...clip} picture={youtubeThumbUrl(yt)} onPress={onPlayLesson} />
        ))}
      </View>
    ),
    Discussion: () => <SeedQuestions mentorName={name} />,
    Notes: () => <PlaceholderPane text={NO_NOTES} />,
  };

  return (
    <CourseFrame
      picture={youtubeThumbUrl(yt)}
      pillar={{ name: pillar, color }}
      facts={[`${lessons.length} lessons`, runtime]}
      title={title}
      mentorName={name}
      learners={mentor.views}
      onBack={onBack}
      start={{ label: `Resume · Lesson ${current + 1}`, onPress: onPlayLesson }}
      save={
        <Pressable
          role="button"
          aria-label="Save"
          {...asChosen(isSaved)}
          hitSlop={8}
          onPress={() => setSaved(!isSaved)}
          style={overPicture}
        >
          <SaveIcon size={21} color={isSaved ? '#2EA6F0' : '#FFFFFF'} />
        </Pressable>
      }
      download={<CourseDownload {...downloadLook(isWholeDownloaded)} onPress={toggleAll} />}
      intro={
        <LearnBox
          points={COURSE_LEARN[yt] ?? []}
          closing={`Plus ${lessons.length} lessons across ${runtime}`}
        />
      }
      tab={tab}
      onSelectTab={setTab}
    >
      {bodies[tab]()}
    </CourseFrame>
  );
}
