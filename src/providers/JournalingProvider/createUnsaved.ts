import { answersOfWrite, lastStoredText, saveAnswer } from '@/api/journal/days';
import { journalRecord } from '@/api/journal/journalRecord';
import { unsavedAnswers, type AnswerPlace, type UnsavedAnswer } from '@/api/journal/unsavedAnswers';
import { areWritesKept } from '@/services/documents';
import type { Write } from '@/services/writes';
import { getProjectErrorForCode } from '@/utils/errors';

type Needs = {
  memberId: () => string | undefined;
  /** Gets all that was refused so far. */
  showRefused: (answers: readonly UnsavedAnswer[]) => void;
  onRefused: (memberId: string) => void;
};

/** Sends what was typed into the journal, and what was refused before. */
export function createUnsaved({ memberId, showRefused, onRefused }: Needs) {
  function tell() {
    const member = memberId();
    showRefused(member ? unsavedAnswers.all(member).filter(({ isRefused }) => isRefused) : []);
  }

  async function write(member: string, place: AnswerPlace) {
    const error = await unsavedAnswers.hand(member, place, async (answer) => {
      journalRecord.write(member, answer);
      const refusal = await saveAnswer(member, answer);
      if (refusal || (await areWritesKept())) return refusal;
      // Only the open page holds it: it counts as refused until the backend has it.
      unsavedAnswers.takeBack(member, { ...answer, before: answer.text });
      return undefined;
    });
    const isRefused = unsavedAnswers.get(member, place)?.isRefused;
    if (isRefused) onRefused(member);
    else {
      // What somebody wrote in its place elsewhere stays beside it.
      const data = lastStoredText(member, place);
      if (data !== undefined && !unsavedAnswers.get(member, place))
        journalRecord.write(member, { ...place, text: data ?? '' });
    }
    tell();
    return error ?? (isRefused ? getProjectErrorForCode('genericTryAgain') : undefined);
  }

  /** Left by an earlier run: then nobody is typing them any more. */
  async function writeAll(isMeant: (answer: UnsavedAnswer) => unknown = () => true) {
    const member = memberId();
    if (!member) return;
    await Promise.all(
      unsavedAnswers
        .all(member)
        .filter((answer) => !answer.isDraft && isMeant(answer))
        .map((answer) => write(member, answer)),
    );
  }
  const writeRefused = () => writeAll(({ isRefused }) => isRefused);

  return {
    tell,
    writeAll,
    writeRefused,
    /** Gives the error of a refused answer. A taken one takes with it what was refused before. */
    async save(member: string, place: AnswerPlace) {
      const error = await write(member, place);
      if (!error) void writeRefused();
      return error;
    },
    /** Answers that waited for a connection and were shown as saved. Their member's profile may still be on its way. */
    takeBack(refused: Write) {
      for (const [member, answer] of answersOfWrite(refused)) {
        unsavedAnswers.takeBack(member, answer);
        journalRecord.write(member, unsavedAnswers.get(member, answer) ?? answer);
      }
      tell();
    },
  };
}
