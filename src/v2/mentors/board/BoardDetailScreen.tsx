/*
 * Shows one board as a page: its progress, a button that continues it, its mentors, and the path
 * of courses that ends in the goal row. `boardProgress` turns the group into the figures, step
 * states and targets that the other parts read, so these are derived at each render and not
 * stored. The only local state is `playKey`, a counter that `useMastered` raises through its
 * callback and that makes the goal row celebrate.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { MentorCardModel } from '@/contexts/ShellContext';
import { ProgressRing } from '@/device/progressRing/ProgressRing';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { counted } from '@/utils/counted';
import { useMastered } from '@/v2/catalogue/celebration/useMastered';
import type { BoardGroupModel } from '@/v2/catalogue/types';
import { DottedLine } from '@/v2/components/DottedLine';
import { PageFrame, TAB_PAGE_END } from '@/v2/components/PageFrame';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { BoardGoalRow } from './BoardGoalRow';
import { BoardMentorsCard } from './BoardMentorsCard';
import { boardProgress, mentorOfMember } from './boardProgress';
import { BoardStep, STEP_BADGE } from './BoardStep';

type Props = {
  group: BoardGroupModel;
  onBack: () => void;
  onPlayMentor: (mentor: MentorCardModel) => void;
  /**
   * Gets the mentor of a pressed step, while `onPlayMentor` serves the start button.
   */
  onOpenCourse: (mentor: MentorCardModel) => void;
  /**
   * Preferred by the start button when there is a lesson to go to. Without it the button falls
   * back to `onPlayMentor`.
   */
  onPlayRealLesson?: (contentGroupId: string, lessonId: string) => void;
  onToast?: (message: string) => void;
  /** The player lies over it: a celebration waits until it can be seen. */
  isCovered?: boolean;
};

/** A board of advisers as a path through its mentors' courses. */
export function BoardDetailScreen({ group, onBack, onPlayMentor, onOpenCourse, ...props }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // 0 means that nothing has been celebrated yet: `BoardGoalRow` draws its halo, sparkles and glow
  // only above 0.
  const [playKey, setPlayKey] = useState(0);
  const board = boardProgress(group);
  // `lessonCounts` is read by the index of `members`, so the two must keep the same order.
  const { members, lessonCounts, lessonTarget, courseTarget } = board;

  // The id is handed over only for a complete board that is in view. For a board finished while
  // the player lies over the page, the hook gets `undefined` until the player is gone, and only
  // then the id.
  useMastered('board', board.isComplete && !props.isCovered ? group.id : undefined, () => {
    setPlayKey(playKey + 1);
    props.onToast?.('Board completed');
  });

  function start() {
    // A lesson target wins over a course target, as it leads to an exact lesson. With neither of
    // them there is nothing to start, and the button is disabled by the same two values.
    if (lessonTarget && props.onPlayRealLesson)
      props.onPlayRealLesson(lessonTarget.contentGroupId, lessonTarget.lessonId);
    else if (courseTarget) onPlayMentor(courseTarget);
  }

  return (
    <PageFrame title={group.title} titleStyle={styles.title} bar="inside" end={TAB_PAGE_END} onBack={onBack}>
      <Text style={styles.description}>{group.desc}</Text>
      <View style={styles.progress}>
        <ProgressRing
          size={22}
          strokeWidth={2.4}
          progress={board.fraction}
          color="#2EA6F0"
          trackColor={palette.bdPathLine}
        />
        <Text style={styles.progressText}>
          {`${group.done} of ${counted(board.total, 'lesson')} complete `}
          <Text style={styles.faint}>·</Text>
          {` ${counted(members.length, 'course')}`}
        </Text>
      </View>
      <Pressable
        role="button"
        disabled={!lessonTarget && !courseTarget}
        onPress={start}
        style={({ pressed }) => [styles.start, pressed && styles.pressed]}
      >
        <View style={styles.startIcon}>
          <PlayIcon size={14} />
        </View>
        <Text style={styles.startText}>{group.done > 0 ? 'Resume' : 'Start path'}</Text>
        <NavChevronIcon dir={1} size={20} color="#FFFFFF" />
      </Pressable>
      <BoardMentorsCard members={members} opened={group.opened} />
      <Text role="heading" aria-level={2} style={styles.label}>
        YOUR PATH
      </Text>
      <View>
        <DottedLine color={palette.bdPathLine} style={styles.line} />
        {members.map((member, place) => {
          // Not every member need have a mentor to open. Without one the step gets no `onPress`,
          // which disables its card but keeps it on the path.
          const mentor = mentorOfMember(member);
          // The name stands in as key where the author id is empty, so members without an id need
          // different names.
          return (
            <BoardStep
              key={member.realAuthorId || member.name}
              member={member}
              position={place}
              lessonCount={lessonCounts[place]}
              state={board.stateOf(place)}
              onPress={mentor && (() => onOpenCourse(mentor))}
            />
          );
        })}
        <BoardGoalRow
          title={group.goalT}
          text={group.goalD}
          isComplete={board.isComplete}
          playKey={playKey}
        />
      </View>
    </PageFrame>
  );
}

/**
 * `line` is rendered before the steps, so the badges are painted over it. Its `left` is 42 / 2 - 1
 * = 20, next to the badge's centre at 21. A step is at least 84 high with its badge centred, so a
 * badge in the lowest step spans 21 to 63, and a line that starts at 44 begins behind it.
 */
const useStyles = themed(({ palette }) => ({
  title: { fontSize: 31, lineHeight: 37 },
  description: {
    marginTop: 10,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15.5,
    lineHeight: 23,
    color: palette.bdDesc,
  },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 18 },
  progressText: { flexShrink: 1, fontFamily: FONT_FAMILY_V2.medium, fontSize: 14, color: palette.bdProgT },
  faint: { opacity: 0.5 },
  start: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 18,
    paddingHorizontal: 14,
    borderRadius: 28,
    backgroundColor: '#2EA6F0',
  },
  pressed: { opacity: 0.85, transform: [{ scale: 0.99 }] },
  startIcon: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: 'rgba(255,255,255,0.22)',
  },
  startText: { flex: 1, fontFamily: FONT_FAMILY_V2.bold, fontSize: 17, color: '#FFFFFF' },
  label: {
    marginTop: 30,
    marginBottom: 14,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 12.5,
    letterSpacing: 1.4,
    color: palette.bdPlabel,
  },
  line: { position: 'absolute', top: 44, bottom: 44, left: STEP_BADGE / 2 - 1 },
}));
