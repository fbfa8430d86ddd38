import { answersOfWrite, lastStoredText, saveAnswer } from '@/api/journal/days';
import { journalRecord } from '@/api/journal/journalRecord';
import { unsavedAnswers, type AnswerPlace, type UnsavedAnswer } from '@/api/journal/unsavedAnswers';
import { areWritesKept } from '@/services/documents';
import type { Write } from '@/services/writes';
import { getProjectErrorForCode } from '@/utils/errors';

type Needs = {
  memberId: () => string | undefined;
  /** Gets all answers that are refused at present. */
  showRefused: (answers: readonly UnsavedAnswer[]) => void;
  onRefused: (memberId: string) => void;
};

/** Sends what was typed into the journal, and what was refused before. */
export function createUnsaved({ memberId, showRefused, onRefused }: Needs) {
  function tell() {
    const member = memberId();
    showRefused(member ? unsavedAnswers.all(member).filter(({ isRefused }) => isRefused) : []);
  }

  async function write(member: string, place: AnswerPlace, isNewStart = false) {
    const error = await unsavedAnswers.hand(member, place, async ({ keptBefore, ...answer }) => {
      if (isNewStart) answer.before = keptBefore ?? answer.before;
      journalRecord.write(member, answer);
      const refusal = await saveAnswer(member, answer);
      if (refusal || (await areWritesKept())) return refusal;
      // Neither the device nor the backend has stored it: only the open page holds it. It counts as refused until that
      // changes.
      const held = { ...answer, before: answer.text, keptBefore: keptBefore ?? answer.before };
      unsavedAnswers.takeBack(member, held);
      return undefined;
    });
    const isRefused = unsavedAnswers.get(member, place)?.isRefused;
    if (isRefused) onRefused(member);
    else {
      // If another device has written in the same place, both texts are stored now, and shown.
      const data = lastStoredText(member, place);
      if (data !== undefined && !unsavedAnswers.get(member, place))
        journalRecord.write(member, { ...place, text: data ?? '' });
    }
    tell();
    return error ?? (isRefused ? getProjectErrorForCode('genericTryAgain') : undefined);
  }

  async function writeAll(isMeant: (answer: UnsavedAnswer) => unknown, isNewStart = false) {
    const member = memberId();
    if (!member) return;
    await Promise.all(
      unsavedAnswers
        .all(member)
        .filter((answer) => !answer.isDraft && isMeant(answer))
        .map((answer) => write(member, answer, isNewStart)),
    );
  }
  const writeRefused = () => writeAll(({ isRefused }) => isRefused);

  return {
    tell,
    /** Sends what an earlier run has left: nobody is typing it any more. */
    writeAll: () => writeAll(() => true, true),
    writeRefused,
    /** Gives the error if the answer is refused. Once one is taken, those that were refused before are tried again. */
    async save(member: string, place: AnswerPlace) {
      const error = await write(member, place);
      if (!error) void writeRefused();
      return error;
    },
    /**
     * For answers that waited for a connection, were shown as saved, and have now been refused. Their member's profile
     * may not be here yet.
     */
    takeBack(refused: Write) {
      for (const [member, answer] of answersOfWrite(refused)) {
        unsavedAnswers.takeBack(member, answer);
        journalRecord.write(member, unsavedAnswers.get(member, answer) ?? answer);
      }
      tell();
    },
  };
}
