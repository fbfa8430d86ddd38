import { compareWeeks, isAheadOfClock } from '@/utils/weeks';
import {
  dropField,
  isRecord,
  mergeFields,
  toPlain,
  type Fields,
  type Plain,
  type PlainFields,
} from './fieldValues';
import { joinTexts } from './joinTexts';

/**
 * A rule for values that two devices may change at the same time. A write then holds only what its member has changed,
 * and is joined with what is stored when it arrives. To join it twice changes nothing more, because a write may be sent
 * again.
 */
type Rule<Given> = {
  join: (stored: Plain | undefined, given: Given) => Plain;
  /** Makes one change of two that wait in the queue. */
  follow: (older: Given, newer: Given) => Given;
  /**
   * Whether the newer change was made with the older one in view, so that it can replace it. Otherwise both are sent.
   */
  isNext?: (older: Given, newer: Given) => boolean;
};

type ListChange = { by?: string; most?: number; put: Plain[]; drop: Plain[] };

const listOf = (value: Plain | undefined): Plain[] => (Array.isArray(value) ? value : []);
const idOf = (entry: Plain, by?: string) => (by ? (entry as PlainFields)[by] : entry);
const timeOf = (entry: Plain) => Number((entry as PlainFields).updatedAt) || 0;

const list: Rule<ListChange> = {
  join(stored, { by, most, put, drop }) {
    const given = new Map(put.map((entry) => [idOf(entry, by), entry]));
    const held = listOf(stored).filter((entry) => !drop.includes(idOf(entry, by)));
    const joined = held.map((entry) => {
      const changed = given.get(idOf(entry, by)) ?? entry;
      given.delete(idOf(entry, by));
      return timeOf(changed) < timeOf(entry) ? entry : changed;
    });
    joined.push(...given.values());
    return most ? joined.sort((one, other) => timeOf(other) - timeOf(one)).slice(0, most) : joined;
  },
  follow(older, newer) {
    const put = new Map([...older.put, ...newer.put].map((entry) => [idOf(entry, newer.by), entry]));
    newer.drop.forEach((id) => put.delete(id));
    return { ...newer, put: [...put.values()], drop: [...older.drop, ...newer.drop] };
  },
};

const record: Rule<PlainFields> = {
  join: (stored, given) => mergeFields(isRecord(stored) ? (stored as PlainFields) : {}, given),
  follow: (older, newer) => ({ ...older, ...newer }),
};

type Week = { weekStartTimestamp: number; count: number; completedLessonIds: string[] };

function withLessons<W extends Week>(held: W, { completedLessonIds }: Week): W {
  const { completedLessonIds: known = [] } = held;
  const added = completedLessonIds.filter((id) => !known.includes(id));
  return { ...held, count: held.count + added.length, completedLessonIds: [...known, ...added] };
}

const week: Rule<Week> = {
  join(stored, given) {
    const held = stored as Week | undefined;
    if (!held || isAheadOfClock(held.weekStartTimestamp)) return given;
    const order = isAheadOfClock(given.weekStartTimestamp)
      ? 1
      : compareWeeks(held.weekStartTimestamp, given.weekStartTimestamp);
    if (order) return order < 0 ? given : held;
    return withLessons(held, given);
  },
  follow: (older, newer) => week.join(older, newer) as Week,
};

type ClosedWeek = Week & { target: number; goalReached: boolean; savedAt: number };

/** A whole document. It keeps the goal that held when the first device closed the week. */
const closedWeek: Rule<ClosedWeek> = {
  join(stored, given) {
    const held = stored as Partial<ClosedWeek>;
    if (!held.weekStartTimestamp) return given;
    const joined = withLessons({ ...given, ...held }, given);
    return { ...joined, goalReached: joined.count >= joined.target };
  },
  follow: (older, newer) => closedWeek.join(older, newer) as ClosedWeek,
};

type Steps = { doneMask: number; doneSteps: number };

const bitsIn = (mask: number): number => (mask ? (mask & 1) + bitsIn(mask >>> 1) : 0);

const steps: Rule<Steps> = {
  join(stored, given) {
    const held = (stored ?? {}) as Partial<Steps>;
    const doneMask = (held.doneMask ?? 0) | given.doneMask;
    return { ...held, doneMask, doneSteps: bitsIn(doneMask) };
  },
  follow: (older, newer) => steps.join(older, newer) as Steps,
};

/**
 * `between` stands between texts that several devices have written: a new line, or something else where a text has only
 * one line.
 */
export type TextChange = { text: string | null; before: string; between?: string };

const text: Rule<TextChange> = {
  join(stored, { text: given, before, between = '\n' }) {
    const held = typeof stored === 'string' ? stored : '';
    const written = given ?? '';
    if (held === before || written.startsWith(held)) return given;
    return joinTexts(before, written, held, between) || given;
  },
  follow: (older, newer) => ({ ...newer, before: older.before }),
  isNext: (older, newer) => newer.before === (older.text ?? ''),
};

const rules = { list, record, week, closedWeek, steps, text };
type Join = { '@join': [name: keyof typeof rules, given: Plain] };

export const isJoin = (value: unknown): value is Join => isRecord(value) && '@join' in value;
const joinBy = (name: keyof typeof rules, given: object): unknown => ({ '@join': [name, toPlain(given)] });
const ruleOf = ({ '@join': [name] }: Join) => rules[name] as Rule<Plain>;

/** The value to be stored in this place, where `stored` stands now. */
export const settleJoin = (join: Join, stored: Plain | undefined): Plain =>
  ruleOf(join).join(stored, join['@join'][1]);

export const isNextJoin = (older: Join, newer: Join) =>
  ruleOf(newer).isNext?.(older['@join'][1], newer['@join'][1]) ?? true;

/** Takes the place of an older change of the same field that still waits. */
export const followJoin = (older: Join, newer: Join): Join => ({
  '@join': [newer['@join'][0], ruleOf(newer).follow(older['@join'][1], newer['@join'][1])],
});

/**
 * What differs between two lists. `by` names the field that tells records apart. If a record was changed twice, the one
 * with the later `updatedAt` counts. With `most` only that many of the latest stay.
 */
export function changedList(
  before: readonly unknown[],
  after: readonly unknown[],
  { by, most }: Pick<ListChange, 'by' | 'most'> = {},
) {
  const [held, wanted] = [before, after].map(
    (entries) => new Map(listOf(toPlain(entries)).map((entry) => [idOf(entry, by), entry])),
  );
  const put = [...wanted].filter(([id, entry]) => JSON.stringify(held.get(id)) !== JSON.stringify(entry));
  const drop = most ? [] : [...held.keys()].filter((id) => !wanted.has(id));
  return joinBy('list', { by, most, put: put.map(([, entry]) => entry), drop });
}

/** What differs between two records, field by field. Only updates need this: a merge works that way by itself. */
export function changedRecord(before: Record<string, unknown>, after: Record<string, unknown>) {
  const gone = Object.keys(before).filter((name) => !(name in after));
  const changed = Object.entries(after).filter(([name, value]) => before[name] !== value);
  return joinBy('record', Object.fromEntries([...changed, ...gone.map((name) => [name, dropField()])]));
}

/** The lessons that were counted in a week, on all devices together. */
export const countedWeek = (given: Week) => joinBy('week', given);

/** Steps that are done. Each device may know of others; in the mask each step has one bit. */
export const doneSteps = (given: Steps) => joinBy('steps', given);

/** A document for `mergeDocument`: a week that several devices may close, each with the lessons that it knows. */
export const closedWeekDocument = (given: ClosedWeek) => joinBy('closedWeek', given) as Fields;

/**
 * A text that another device may have changed too. Then both texts stay, with `between` between them. `before` is the
 * text that this one replaces.
 */
export const changedText = (before: string | null, after: string | null, between?: string) =>
  joinBy('text', { text: after, before: before ?? '', between });

/** Joins what is being typed with a text that still waits: that one may have been typed in another tab. */
export const followText = (older: TextChange, newer: TextChange & { text: string }) => ({
  ...newer,
  text: text.join(older.text, newer) as string,
  before: older.before,
});

/** What was given to `changedText`. */
export const changeOfText = (value: unknown) =>
  isJoin(value) && value['@join'][0] === 'text' ? (value['@join'][1] as TextChange) : undefined;
