import { answersOfWrite, lastStoredText, saveAnswer } from '@/api/journal/days';
import { journalRecord } from '@/api/journal/journalRecord';
import { unsavedAnswers, type UnsavedAnswer } from '@/api/journal/unsavedAnswers';
import { areWritesKept } from '@/services/documents';
import type { Write } from '@/services/writes';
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

  /** The backend still has what it had before the first text that it hasn't taken. */
  function asUnsaved(member: string, answer: UnsavedAnswer): UnsavedAnswer {
    const { before = answer.before ?? journalRecord.textOf(member, answer), isRefused } =
      unsavedAnswers.get(member, answer) ?? {};
    return { ...answer, before, isRefused };
  }

  /** What was typed since stays in its place. */
  function keepRefused(member: string, answer: UnsavedAnswer) {
    const typedSince = unsavedAnswers.get(member, answer);
    unsavedAnswers.keep(member, { ...(typedSince ?? answer), before: answer.before, isRefused: true });
  }

  /**
   * Hands an answer to the queue. Until then, and once it was refused, it stays here. So does one that only the open
   * page holds: it counts as refused until the backend has it.
   */
  async function write(member: string, answer: UnsavedAnswer) {
    journalRecord.write(member, answer);
    const writing = saveAnswer(member, answer);
    unsavedAnswers.forget(member, answer);
    const refusal = await writing;
    const error =
      refusal ?? ((await areWritesKept()) ? undefined : getProjectErrorForCode('genericTryAgain'));
    if (error) {
      keepRefused(member, refusal ? answer : { ...answer, before: answer.data });
      onRefused(member);
    } else {
      // What somebody wrote in its place elsewhere stays beside it.
      const data = lastStoredText(member, answer);
      if (data !== undefined && !unsavedAnswers.get(member, answer))
        journalRecord.write(member, { ...answer, data });
    }
    tell();
    return error;
  }

  /** Left by an earlier run: then nobody is typing them any more. */
  async function writeAll(isMeant: (answer: UnsavedAnswer) => unknown = () => true) {
    const member = memberId();
    if (!member) return;
    await Promise.all(
      unsavedAnswers
        .all(member)
        .filter(isMeant)
        .map((answer) => write(member, answer)),
    );
  }
  const writeRefused = () => writeAll(({ isRefused }) => isRefused);

  return {
    tell,
    writeAll,
    writeRefused,
    keep: (member: string, answer: UnsavedAnswer) => unsavedAnswers.keep(member, asUnsaved(member, answer)),
    /** Gives the error of a refused answer. A taken one takes with it what was refused before. */
    async save(member: string, answer: UnsavedAnswer) {
      const error = await write(member, asUnsaved(member, answer));
      if (!error) void writeRefused();
      return error;
    },
    /** Answers that waited for a connection and were shown as saved. Their member's profile may still be on its way. */
    takeBack(refused: Write) {
      for (const [member, answer] of answersOfWrite(refused)) {
        keepRefused(member, answer);
        journalRecord.write(member, unsavedAnswers.get(member, answer) ?? answer);
      }
      tell();
    },
  };
}
