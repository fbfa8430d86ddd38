/*
 * Turns the backend's raw tabs into the layout that screens draw. A first pass over all tabs
 * collects what one section needs from another; a second parses each section with that context,
 * drops those that are hidden or unreadable, and sorts the rest. Failures are contained at two
 * levels: a section that throws is logged and left out, while a tab of the wrong shape turns the
 * whole answer into an error.
 */
import { parseContentGroups } from '@/api/contentGroup/parser';
import { processHomeAndJournalTabDataFromRawData } from '@/api/journal/parser';
import { parseLearningPath } from '@/api/learningPath/parser';
import type { RawLearningPath } from '@/api/learningPath/types';
import type { RawLesson } from '@/api/lessons/types';
import { parseNotesFromObjects } from '@/api/notes/parser';
import { parseSurvey } from '@/api/surveys/parser';
import { getProjectErrorForCode, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { isFilled, isRecord } from '@/utils/validation';
import { getCurrentDailyLesson } from './dailyLessons';
import type { AppConfiguration, LearningPathSectionData, TabSection } from './types';

type RawSection = TabSection & { removeFromSale?: boolean };
type RawTab = { tab: string; sections: RawSection[] };

type RawSurvey = { id: string };

/** What the journal's section takes from other sections, and what adds the newest answers to a survey. */
type SectionContext = {
  dailyLesson?: RawLesson;
  journalData?: { journal?: { data?: unknown }; reflection?: { data?: unknown }; notes?: { list?: unknown } };
  withAnswers?: (survey: RawSurvey) => unknown;
};

/**
 * Types whose `data` is passed on as sent, with no list. They are handled before the check for
 * empty sections, so they stay even when they hold nothing.
 */
const DATA_ONLY = ['userPaths', 'stats', 'trendingCommunities', 'trendingTopics'];

/**
 * Throws when `data` is missing, which `parseAppSections` turns into a dropped section. The newest
 * answers are merged into the raw survey before it is parsed. A learning path without inner `data`
 * is kept as it came.
 */
function parseLearningPathData(data: any, { withAnswers }: SectionContext): LearningPathSectionData {
  const { survey, learningPath, learningPaths, latestLearningPathId } = data;
  return {
    ...data,
    survey: survey ? parseSurvey(withAnswers ? withAnswers(survey) : survey) : null,
    learningPath: learningPath?.data ? parseLearningPath(learningPath.data) : learningPath,
    ...(latestLearningPathId && {
      currentLearningPath: learningPaths?.find(({ id }: RawLearningPath) => id === latestLearningPathId),
    }),
  };
}

function contentOf({ type, list, data }: RawSection, context: SectionContext) {
  const { journalData, dailyLesson } = context;
  switch (type) {
    case 'learningPath':
      // Here the groups lie inside `data`, not in the section's own `list`.
      return { list: parseContentGroups(data.list), data: parseLearningPathData(data, context) };
    case 'journal':
    case 'survey':
      return { list: [], data };
    // Built wholly from the context; the section's own `list` and `data` are not used.
    case 'journalTab':
      return {
        list: [],
        data: processHomeAndJournalTabDataFromRawData({
          journalData: journalData?.journal?.data,
          reflectionData: journalData?.reflection?.data,
          dailyLesson,
          notesList: journalData?.notes?.list,
        }),
      };
    case 'notes':
      return { list: parseNotesFromObjects(list), data };
    case 'recentlyPlayedAuthors':
      return { list: parseContentGroups(list).filter(({ authorInfo }) => authorInfo), data };
    default:
      return { list: parseContentGroups(list), data };
  }
}

/** Gives nothing for a section that is not to be shown. Without a position of its own it takes the given one. */
export function parseAppSection(
  section: RawSection,
  position?: number,
  context: SectionContext = {},
): TabSection | undefined {
  const { type, key, list, data, sortIndex, removeFromSale } = section;
  if (removeFromSale) return undefined;
  if (DATA_ONLY.includes(type))
    return { ...section, list: undefined, initialListLength: 0, sortIndex: sortIndex ?? position };
  // An empty list still counts as content, so a section with `list: []` is kept with an initial
  // length of 0.
  if (!list && !data && !key) return undefined;
  return {
    ...section,
    ...contentOf(section, context),
    initialListLength: list?.length ?? 0,
    sortIndex: sortIndex || position,
  };
}

/** Leaves out a section that can’t be read, so that the others still show. */
export function parseAppSections(sections: unknown, context?: SectionContext): TabSection[] {
  // The position is the index before anything is dropped: if the second of three sections is
  // removed, the third still gets 2, and the order holds.
  const parse = (section: RawSection, position: number) => {
    try {
      return parseAppSection(section, position, context);
    } catch (error) {
      // `section` itself may be null here, as reading its fields is one of the things that can
      // throw.
      log('[PARSER]', `The section "${section?.key}" can't be read`, error);
      return undefined;
    }
  };
  return (Array.isArray(sections) ? sections : []).map(parse).filter((section) => section !== undefined);
}

/**
 * Stands in for a missing `sortIndex`. It is finite so that two missing ones subtract to 0; with
 * Infinity the result would be NaN.
 */
const LAST = Number.MAX_SAFE_INTEGER;

/**
 * Sorts a copy. Indexes 2, none, 0 become 0, 2, none, and equal ones keep their order.
 */
export const sortContentBlockData = <T extends Pick<TabSection, 'sortIndex'>>(sections: readonly T[]): T[] =>
  [...sections].sort((one, other) => (one.sortIndex ?? LAST) - (other.sortIndex ?? LAST));

/**
 * Must run over the sections of all tabs before any is parsed, since a journal tab may come ahead
 * of the sections it draws on. If several 'journal' sections exist, the last one wins.
 */
function contextOf(sections: RawSection[]): SectionContext {
  const context: SectionContext = {};
  for (const { type, list, data } of sections.filter(isRecord)) {
    if (type === 'journal') context.journalData = data;
    if (type !== 'todaysPicks') continue;
    const daily = Array.isArray(list) && list.find((group) => group?.subType === 'dailyKelo');
    if (getCurrentDailyLesson(daily?.data).foundTodayLesson) context.dailyLesson = daily.data[0];
  }
  return context;
}

/**
 * Checks only the outline. Entries of `sections` may still be malformed; `contextOf` and
 * `parseAppSections` deal with those.
 */
const isTab = (tab: unknown): tab is RawTab =>
  isRecord(tab) && isFilled(tab.tab) && Array.isArray(tab.sections);

/** One malformed tab voids the whole layout. */
export function parseAppConfiguration(
  answer: unknown,
  withAnswers?: SectionContext['withAnswers'],
): AppConfiguration | ProjectError {
  const rawTabs = isRecord(answer) ? answer.configuration : undefined;
  // An empty list of tabs passes and gives an empty layout, not an error.
  if (!Array.isArray(rawTabs) || !rawTabs.every(isTab))
    return getProjectErrorForCode('generic', 'The tabs have another form.');

  const context = { ...contextOf(rawTabs.flatMap(({ sections }) => sections)), withAnswers };
  const result: AppConfiguration = { tabs: {} };
  rawTabs.forEach(({ tab, sections: rawSections }, sortIndex) => {
    const sections = parseAppSections(rawSections, context);
    // These three are also reachable directly on the result, as the same objects that the tabs
    // hold. A later section of the same type replaces an earlier one.
    for (const section of sections)
      if (section.type === 'learningPath' || section.type === 'journalTab' || section.type === 'todaysPicks')
        Object.assign(result, { [section.type]: section });
    // The tab's index is its place in the answer. A repeated tab name overwrites the earlier
    // entry.
    result.tabs[tab] = { sortIndex, sections: sortContentBlockData(sections) };
  });
  return result;
}
