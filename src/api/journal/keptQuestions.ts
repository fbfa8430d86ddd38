import { memberCache } from '@/services/memberStores';
import type { JournalQuestion, JournalTabData } from './types';

/** How many days can be opened without a connection. */
const DAYS = 14;

type Questions = Pick<JournalTabData, 'journalQuestions' | 'reflectionQuestions'>;
type KeptDay = Questions & { dayId: string };

const store = memberCache('journal-questions');

const withoutAnswers = (questions: readonly JournalQuestion[]) =>
  questions.map(({ answers, ...question }): JournalQuestion => question);

function read(profileId: string): KeptDay[] {
  try {
    return JSON.parse(store.getString(profileId) ?? '[]');
  } catch {
    return [];
  }
}

/** Keeps a day's questions on the device, without what the member answered. */
export function keepQuestions(profileId: string, dayId: string, day: JournalTabData) {
  if (!day.journalQuestions.length && !day.reflectionQuestions.length) return;
  const kept: KeptDay = {
    dayId,
    journalQuestions: withoutAnswers(day.journalQuestions),
    reflectionQuestions: withoutAnswers(day.reflectionQuestions),
  };
  const others = read(profileId).filter((other) => other.dayId !== dayId);
  store.set(profileId, JSON.stringify([kept, ...others].slice(0, DAYS)));
}

/** The journal's questions are the same every day. So a day that was never opened gets those of the latest one. */
export function keptQuestions(profileId: string, dayId: string): Questions | undefined {
  const days = read(profileId);
  const known = days.find((day) => day.dayId === dayId);
  if (known) return known;
  const latest = days.find(({ journalQuestions }) => journalQuestions.length);
  return latest && { journalQuestions: latest.journalQuestions, reflectionQuestions: [] };
}
