/** Questions, answers and notes. Journal, feed, tabs and lists all read them here, so that they agree. */
import type { QuestionRecord } from '../records';
import type { Store } from '../store';

import { dayOf, dayOfJournal, daysBetween, journalDay } from './days';

/** {question: {response: {data}}}, as a day's document holds it. */
type Answers = Record<string, Record<string, { data?: string | null }>>;

type Question = QuestionRecord & { id: string };

export type Note = {
  id: string;
  profileId: string;
  linkedContentId: string;
  linkedContentType: string;
  linkedContentTitle: string;
  text: string;
  createdAt: number;
  updatedAt: number;
};

/**
 * Text of nothing but spaces counts as not written.
 */
const isWritten = (text: unknown): text is string => typeof text === 'string' && text.trim() !== '';

/** Leaves out answers whose text was deleted again. */
function written(answers: Answers = {}): Answers {
  // Works on two levels: empty responses go first, then a question left without any. A day whose
  // answers were all deleted becomes an empty object, which answeredDays then filters out.
  const questions = Object.entries(answers).flatMap(([question, responses]) => {
    const kept = Object.entries(responses ?? {}).filter(([, response]) => isWritten(response?.data));
    return kept.length ? [[question, Object.fromEntries(kept)] as const] : [];
  });
  return Object.fromEntries(questions);
}

/**
 * Binds the store to one member, moment and time zone. The questions are read once here, while
 * notes and answers are read at each call, so a write in between shows up in those but not in the
 * questions.
 */
export function createJournal(store: Store, uid: string, now: number, timeZone: string) {
  const today = dayOf(now, timeZone);
  const all = store
    .list<QuestionRecord>('questions')
    .map(({ id, data }): Question => ({ ...data, id }))
    .sort((a, b) => a.sortIndex - b.sortIndex);
  // Days are compared as strings. A reflection dated after today is held back, one without a day
  // passes. The order by sortIndex carries over, and reflectionOf depends on it.
  const reflections = all.filter(({ type, day = '' }) => type === 'reflection' && day <= today);

  // A day without a document gives an empty object, thanks to the default in written.
  const answersOn = (kind: 'journaling' | 'reflection', day: string, member = uid) =>
    written(store.get<Answers>(`profiles/${member}/${kind}/${journalDay(day)}`));

  /** Every day with answers, newest first. */
  const answeredDays = (kind: 'journaling' | 'reflection', member = uid) =>
    store
      .list<Answers>(`profiles/${member}/${kind}`)
      .filter(({ id }) => /^\d\d-[A-Z]{3}-\d{4}$/.test(id))
      .map(({ id, data, updatedAt }) => ({ day: dayOfJournal(id), answers: written(data), updatedAt }))
      .filter(({ answers }) => Object.keys(answers).length > 0)
      .sort((a, b) => (a.day < b.day ? 1 : -1));

  /** Each day has its reflection; before the first and after the last they come round again. */
  function reflectionOf(day: string) {
    // The first by sortIndex is taken as the newest, and the others are expected to follow it day
    // by day.
    const [newest] = reflections;
    // Also covers an empty list, where the remainder by length 0 below would be NaN.
    if (!newest?.day) return undefined;
    const { length } = reflections;
    // The remainder in JavaScript keeps the sign, so it is shifted into the range from 0 to length
    // - 1: with 5 reflections, -2 gives -2, then 3, then 3.
    const back = ((daysBetween(day, newest.day) % length) + length) % length;
    // A reflection made for exactly this day wins; the counted position serves only days that have
    // none.
    return reflections.find((each) => each.day === day) ?? reflections[back];
  }

  // Names the fields that go out, so sortIndex, day and the stored replyCount stay inside.
  const bare = ({ id, type, text, presentationText, extraData, responses }: Question) => ({
    key: id,
    type,
    text,
    presentationText,
    extraData,
    responses,
  });

  // Adds the members who replied to the count stored with the question. A member counts once,
  // however many days hold an answer. Each call goes through the reflection days of every profile,
  // so its cost grows with the members.
  function replyCount(key: string) {
    const replied = store
      .list('profiles')
      .filter(({ id }) => answeredDays('reflection', id).some(({ answers }) => Object.hasOwn(answers, key)));
    return (reflections.find(({ id }) => id === key)?.replyCount ?? 0) + replied.length;
  }

  /** A reflection with the member's own answer inside, the newest of several. */
  function withAnswers(question: Question) {
    // answeredDays runs from newest to oldest, so the first match is the latest answer.
    const found = answeredDays('reflection').find(({ answers }) => Object.hasOwn(answers, question.id));
    // A question never answered gives an empty list, and savedAnswer is then undefined. The cast
    // holds because answeredDays keeps only responses with written text.
    const answers = Object.entries(found?.answers[question.id] ?? {}).map(([responseKey, { data }]) => ({
      responseKey,
      data: data as string,
    }));
    return { ...bare(question), answers, savedAnswer: answers[0]?.data, replyCount: replyCount(question.id) };
  }

  // The document's id is spread last and so wins over an id stored within the data.
  const notes = () =>
    store
      .list<Note>('notes')
      .filter(({ data }) => data.profileId === uid)
      .map(({ id, data }) => ({ ...data, id }))
      .sort((a, b) => b.createdAt - a.createdAt);

  /** What the member answered, one entry a question and day, newest first. */
  const history = () =>
    answeredDays('reflection').flatMap(({ day, answers }) =>
      Object.entries(answers).flatMap(([key, responses]) => {
        // Searches all questions and not just the released reflections; answers to a question that
        // no longer exists are left out.
        const question = all.find(({ id }) => id === key);
        if (!question) return [];
        // Several responses to one question are joined into a single text, one per row.
        return {
          questionKey: key,
          date: day,
          question: question.presentationText ?? question.text,
          answer: Object.values(responses)
            .map(({ data }) => data)
            .join('\n'),
          quote: question.extraData?.quoteText,
          quoteAuthor: question.extraData?.quoteAuthor,
        };
      }),
    );

  return {
    today,
    notes,
    history,
    replyCount,
    answeredDays,
    /** Newest day first. */
    reflectionList: () =>
      [...reflections].sort((a, b) => ((a.day ?? '') < (b.day ?? '') ? 1 : -1)).map(withAnswers),
    feedReflections: () => reflections.filter(({ inFeed }) => inFeed).map(withAnswers),
    // Puts together one day for the journal. Reflection answers are read once and used twice: for
    // output and to find further questions that were answered that day.
    sections(day: string) {
      const answers = answersOn('reflection', day);
      // May be undefined when there is no dated reflection to start from; the list below then
      // holds only the answered ones.
      const own = reflectionOf(day);
      // Reflections of other days may have been answered on that day too.
      const more = reflections.filter(({ id }) => id !== own?.id && Object.hasOwn(answers, id));
      return {
        journal: {
          questions: all.filter(({ type }) => type === 'journal').map(bare),
          answers: answersOn('journaling', day),
        },
        reflection: { questions: [...(own ? [own] : []), ...more].map(bare), answers },
        notes: notes().filter(({ createdAt }) => dayOf(createdAt, timeZone) === day),
      };
    },
  };
}
