/*
 * Lays out a course page in one scroll view: the hero, then a sheet that overlaps it and holds the
 * facts, title, mentor, start button and tabs. It keeps no state; the owner hands in the chosen
 * tab with its content and hears of presses through callbacks. `start` feeds both the hero and the
 * button in the sheet, so the two offer the same action. The picture and the initials are likewise
 * shared by the hero and the small portrait.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';

import { PlayIcon } from '@/theme/icons/LineIcons';
import { initialsFor } from '@/v2/catalogue/mentorLookups';
import { MentorPicture } from '@/v2/components/MentorPicture';
import { aboveTabs, TAB_PAGE_END } from '@/v2/components/PageFrame';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { CourseHero } from './CourseHero';
import { CourseTabs, type CourseTab } from './CourseTabs';

/**
 * Both the sheet's corner radius and how far it is pulled up over the hero. Being equal, the
 * picture fills the rounded corners exactly down to where the straight sides begin.
 */
const OVERLAP = 28;
/** The tabs with the space around them. */
const TABS = 70;
/**
 * Height and line height of the pill, which centres its text, and the least height of the facts'
 * row. So the row doesn't grow when the pillar arrives after the facts.
 */
const PILL = 26;

type Props = {
  /** Null until it is known which one, or whether there is any. */
  picture?: string | null;
  /** Absent until it is known. */
  pillar?: { name: string; color: string };
  /** Behind the pillar. A course without any shows neither. */
  facts: readonly string[];
  /**
   * Also part of what a screen reader says for the hero: a start label `Start` and the title
   * `Sleep` give `Start: Sleep`.
   */
  title: string;
  mentorName: string;
  /**
   * Shown as it comes, so the owner does any formatting of the number.
   */
  learners: string;
  onBack: () => void;
  /** Left out when there is nothing to start. Without `onPress` the button is there, but can't be pressed yet. */
  start?: { label: string; onPress?: () => void };
  /**
   * Placed in the hero's bar, opposite the way back.
   */
  save?: ReactNode;
  /**
   * Placed last in the mentor's row, behind the number of learners.
   */
  download?: ReactNode;
  /** Between the start and the tabs. */
  intro?: ReactNode;
  /**
   * Must change together with `children`: selecting a tab only calls `onSelectTab`, and nothing
   * here matches the content to the tab.
   */
  tab: CourseTab;
  onSelectTab: (tab: CourseTab) => void;
  /** What the chosen tab shows. */
  children: ReactNode;
};

/** A course from its picture down to its tabs, whoever teaches it. */
export function CourseFrame({ picture, pillar, facts, title, mentorName, start, ...props }: Props) {
  const styles = useStyles();
  const { scale, pageMaxWidth } = useV2Theme();
  // Gives the least height of the tab's content. Tabs (70), content (height − 70 − `TAB_PAGE_END`)
  // and the page's padding (`TAB_PAGE_END`) add up to the window's height, so the list can still
  // be scrolled to the tabs when a short tab replaces a long one.
  const { height } = useWindowDimensions();
  const inset = scale(20, 'cardMx');
  // Null means that the picture is still being looked for, so no initials appear that it would
  // soon replace. Undefined means there is none, and the initials are handed on.
  const initials = picture === null ? undefined : initialsFor(mentorName);
  // With a pillar each fact gets a dot before it; without one the first has none: `6 lessons`, `·
  // 2 h`. The facts' texts are their keys, so they must differ from each other. A `start` without
  // `onPress` leaves a pale, disabled button in the sheet and no play button in the hero; without
  // `start` both are missing.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={[styles.screen, aboveTabs]}
      contentContainerStyle={styles.page}
    >
      <CourseHero
        picture={picture}
        initials={initials}
        label={start && `${start.label}: ${title}`}
        onPress={start?.onPress}
        onBack={props.onBack}
        save={props.save}
      />
      <View style={styles.sheet}>
        <View style={[styles.column, { maxWidth: pageMaxWidth('activity'), paddingHorizontal: inset }]}>
          {facts.length > 0 && (
            <View style={styles.facts}>
              {pillar && <Text style={[styles.pill, { backgroundColor: pillar.color }]}>{pillar.name}</Text>}
              {facts.map((fact, index) => (
                <Text key={fact} style={styles.fact}>
                  {pillar || index > 0 ? `·  ${fact}` : fact}
                </Text>
              ))}
            </View>
          )}
          <Text
            role="heading"
            aria-level={1}
            style={[
              styles.title,
              { fontSize: scale(27, 'fsPageTitle'), lineHeight: scale(32, 'fsPageTitle') },
            ]}
          >
            {title}
          </Text>
          <View style={styles.creator}>
            <MentorPicture first uri={picture} initials={initials} style={styles.portrait} />
            <View style={styles.by}>
              <Text style={styles.kicker}>CREATED BY</Text>
              <Text numberOfLines={1} style={styles.name}>
                {mentorName}
              </Text>
            </View>
            <View style={styles.learners}>
              <Text style={styles.count}>{props.learners}</Text>
              <Text style={styles.countLabel}>LEARNERS</Text>
            </View>
            {props.download}
          </View>
          {start && (
            <Pressable
              role="button"
              disabled={!start.onPress}
              onPress={start.onPress}
              style={({ pressed }) => [
                styles.start,
                !start.onPress && styles.waiting,
                pressed && styles.pressed,
              ]}
            >
              <PlayIcon size={16} />
              <Text style={styles.startText}>{start.label}</Text>
            </Pressable>
          )}
          {props.intro}
          <CourseTabs selected={props.tab} onSelect={props.onSelectTab} />
          {/* As high as the page beneath the tabs: a short one must not pull them down. */}
          <View style={{ minHeight: height - TABS - TAB_PAGE_END }}>{props.children}</View>
        </View>
      </View>
    </ScrollView>
  );
}

/**
 * `screen` and `sheet` share one ground, so the padding beneath the sheet looks like part of it.
 */
const useStyles = themed(({ palette }) => ({
  screen: { flex: 1, backgroundColor: palette.courseSheetBg },
  page: { paddingBottom: TAB_PAGE_END },
  sheet: {
    marginTop: -OVERLAP,
    paddingTop: 24,
    borderTopLeftRadius: OVERLAP,
    borderTopRightRadius: OVERLAP,
    backgroundColor: palette.courseSheetBg,
  },
  column: { width: '100%', alignSelf: 'center' },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    minHeight: PILL,
    marginBottom: 14,
  },
  pill: {
    height: PILL,
    paddingHorizontal: 11,
    borderRadius: PILL / 2,
    overflow: 'hidden',
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 11,
    lineHeight: PILL,
    letterSpacing: 0.8,
    textTransform: 'uppercase',
    color: '#FFFFFF',
  },
  fact: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13.5, color: palette.courseMeta },
  title: { fontFamily: FONT_FAMILY_V2.bold, color: palette.courseTitle },
  creator: { flexDirection: 'row', alignItems: 'center', gap: 11, marginTop: 18 },
  portrait: { width: 42, height: 42, borderRadius: 21 },
  by: { flex: 1, gap: 3 },
  kicker: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 10.5,
    letterSpacing: 1,
    color: palette.courseByKicker,
  },
  name: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15, color: palette.courseByName },
  learners: { alignItems: 'center', gap: 2, marginRight: 4 },
  count: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 15, color: palette.courseByName },
  countLabel: {
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 9.5,
    letterSpacing: 0.8,
    color: palette.courseCredTagText,
  },
  start: {
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    marginTop: 20,
    borderRadius: 27,
    backgroundColor: '#1FA2F0',
  },
  waiting: { opacity: 0.55 },
  pressed: { opacity: 0.85, transform: [{ scale: 0.99 }] },
  startText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 16.5, color: '#FFFFFF' },
}));
