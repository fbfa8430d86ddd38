import { lastStoredText, readStoredText, saveAnswer } from '@/api/journal/days';
import { journalRecord } from '@/api/journal/journalRecord';
import type { DayAnswers } from '@/api/journal/types';
import { joinAnswers, unsavedAnswers, type Answer, type UnsavedAnswer } from '@/api/journal/unsavedAnswers';
import { areWritesKept } from '@/services/documents';
import { getProjectErrorForCode } from '@/utils/errors';

type Needs = {
  memberId: () => string | undefined;
  /** Gets all that was refused so far. */
  showRefused: (answers: readonly UnsavedAnswer[]) => void;
  onRefused: (memberId: string) => void;
};

/** Answers that are nowhere but on this device: still being typed, on their way, or refused. */
export function createUnsaved({ memberId, showRefused, onRefused }: Needs) {
  function tell() {
    const member = memberId();
    showRefused(member ? unsavedAnswers.all(member).filter(({ isRefused }) => isRefused) : []);
  }

  /** The answer with what the backend has in its place. */
  function withBefore(member: string, answer: Answer): UnsavedAnswer {
    const { before, isRefused } = unsavedAnswers.get(member, answer) ?? {
      before: lastStoredText(member, answer),
    };
    return { ...answer, before, isRefused };
  }

  /**
   * Hands an answer to the queue. Until then, and once it was refused, it stays here. So does one that only the open
   * page holds: it counts as refused until the backend has it.
   */
  async function write(member: string, answer: UnsavedAnswer) {
    const { data, before } = answer;
    journalRecord.write(member, answer);
    const writing = saveAnswer(member, answer);
    unsavedAnswers.forget(member, answer);
    const refusal = await writing;
    const error =
      refusal ?? ((await areWritesKept()) ? undefined : getProjectErrorForCode('genericTryAgain'));
    if (error) {
      const typedSince = unsavedAnswers.get(member, answer);
      const stored = refusal ? before : data;
      unsavedAnswers.keep(member, { ...(typedSince ?? answer), before: stored, isRefused: true });
      onRefused(member);
    }
    tell();
    return error;
  }

  /** What was written in its place elsewhere meanwhile stays, too. */
  async function writeAgain(member: string, answer: UnsavedAnswer) {
    const stored = await readStoredText(member, answer);
    // It may have been changed or saved by now.
    const latest = unsavedAnswers.get(member, answer);
    if (stored === undefined || !latest || memberId() !== member) return;
    await write(member, { ...latest, data: joinAnswers(stored, latest) || null, before: stored });
  }

  async function writeAll(isMeant: (answer: UnsavedAnswer) => unknown = () => true) {
    const member = memberId();
    if (!member) return;
    const meant = unsavedAnswers.all(member).filter(isMeant);
    await Promise.all(meant.map((answer) => writeAgain(member, answer)));
  }
  const writeRefused = () => writeAll(({ isRefused }) => isRefused);

  return {
    tell,
    writeAll,
    writeRefused,
    keep: (member: string, answer: Answer) => unsavedAnswers.keep(member, withBefore(member, answer)),
    /** Gives the error of a refused answer. A taken one takes with it what was refused before. */
    async save(member: string, answer: Answer) {
      const error = await write(member, withBefore(member, answer));
      if (!error) void writeRefused();
      return error;
    },
    /** Answers that waited for a connection and were shown as saved. Their member's profile may still be on its way. */
    takeBack(path: string, answers: DayAnswers) {
      const [member, collection, dayId] = path.split('/').slice(1);
      if (!/^\d\d-[A-Z]{3}-\d{4}$/.test(dayId)) return;
      const questionType = collection === 'journaling' ? 'journal' : 'reflection';
      for (const [questionKey, responses] of Object.entries(answers))
        for (const [responseKey, { data }] of Object.entries(responses)) {
          const answer = withBefore(member, { questionType, dayId, questionKey, responseKey, data });
          unsavedAnswers.keep(member, { ...answer, isRefused: true });
          journalRecord.write(member, answer);
        }
      tell();
    },
  };
}
