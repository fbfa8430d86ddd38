/*
 * Draws one stop of a board's path: a round badge, and beside it a card with the course's title,
 * figures and pitch. The caller works out the state and the lesson count, while title, runtime and
 * pitch are looked up from the member here. `state` styles the badge, and `current` also changes
 * the card and adds a label to it.
 */
import { Pressable, Text, View } from 'react-native';

import { CheckIcon, NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { counted } from '@/utils/counted';
import { memberCourseTitle, type BoardMember } from '@/v2/catalogue/mentorLookups';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { memberPitch, memberRuntime, type StepState } from './boardProgress';

/**
 * Also sizes the badge of `BoardGoalRow` and places the dotted line in `BoardDetailScreen`, so a
 * change here keeps steps, goal and line aligned.
 */
export const STEP_BADGE = 42;

type Props = {
  member: BoardMember;
  /** From 0. */
  position: number;
  lessonCount: number;
  /**
   * `done` swaps the number for a check mark, while `current` and `gold` keep the number and
   * recolour it. Any other state gets the plain badge.
   */
  state: StepState;
  /** Left out where no course can be opened. */
  onPress?: () => void;
};

/** One mentor's course on a board's path. */
export function BoardStep({ member, position, lessonCount, state, onPress }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // Passed on as `aria-current` too, so the current step is not told by colour alone.
  const isCurrent = state === 'current';
  // An empty runtime is filtered out before the parts are joined, so the line ends after the
  // lesson count without a loose separator.
  const runtime = memberRuntime(member);
  // Without a pitch its text is not rendered at all, because an empty one would still take up the
  // gap and margin.
  const pitch = memberPitch(member);
  // The badge counts from 1, so position 0 reads 1. The badge stands outside the pressable: only
  // the card reacts to a press, and it is disabled when `onPress` is missing.
  return (
    <View style={styles.row}>
      <View
        style={[
          styles.badge,
          state === 'done' && styles.done,
          isCurrent && styles.currentBadge,
          state === 'gold' && styles.gold,
        ]}
      >
        {state === 'done' ? (
          <CheckIcon size={16} color="#FFFFFF" />
        ) : (
          <Text
            style={[styles.number, isCurrent && styles.currentNumber, state === 'gold' && styles.goldNumber]}
          >
            {position + 1}
          </Text>
        )}
      </View>
      <Pressable
        role="button"
        disabled={!onPress}
        aria-current={isCurrent ? 'step' : undefined}
        onPress={onPress}
        style={({ pressed }) => [styles.card, isCurrent && styles.current, pressed && styles.pressed]}
      >
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {memberCourseTitle(member)}
          </Text>
          <Text numberOfLines={1} style={styles.meta}>
            {[member.name, counted(lessonCount, 'lesson'), runtime].filter(Boolean).join(' · ')}
          </Text>
          {!!pitch && (
            <Text numberOfLines={2} style={styles.pitch}>
              {pitch}
            </Text>
          )}
        </View>
        {isCurrent && <Text style={styles.pill}>Current</Text>}
        <NavChevronIcon dir={1} size={17} color={palette.bdChev} />
      </Pressable>
    </View>
  );
}

/**
 * State styles come after the base style in each list, so `currentBadge` and `gold` override just
 * the border colour and keep the rest. The pill's `lineHeight` equals its height of 24, which
 * centres the single line, and its `overflow` clips the background to the rounded ends.
 */
const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, marginBottom: 12 },
  badge: {
    width: STEP_BADGE,
    height: STEP_BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: STEP_BADGE / 2,
    borderColor: palette.bdStepNumBorder,
    backgroundColor: palette.bdStepNumBg,
  },
  done: { borderColor: '#2EA6F0', backgroundColor: '#2EA6F0' },
  currentBadge: { borderColor: '#2EA6F0' },
  gold: { borderColor: '#F5C518' },
  number: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 15.5, color: palette.bdStepNumText },
  currentNumber: { color: '#5CB4F2' },
  goldNumber: { color: '#F5C518' },
  card: {
    flex: 1,
    minHeight: 84,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 14,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: palette.bdStepCardBorder,
    backgroundColor: palette.bdStepCardBg,
  },
  current: { borderColor: palette.bdStepCurrentBorder, backgroundColor: palette.bdStepCurrentBg },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 15.5, color: palette.bdStepT },
  meta: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12.5, color: palette.bdStepMeta },
  pitch: {
    marginTop: 2,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 13,
    lineHeight: 18,
    color: palette.bdStepD,
  },
  pill: {
    height: 24,
    paddingHorizontal: 9,
    borderRadius: 12,
    overflow: 'hidden',
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 11.5,
    lineHeight: 24,
    color: palette.bdCurrentText,
    backgroundColor: palette.bdCurrentBg,
  },
}));
