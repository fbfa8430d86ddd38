import { useEffect, useState } from 'react';

import { computeScores } from '@/v2/lib/diagnostic/scores';
import type { DiagnosticAnswer } from '@/v2/lib/diagnostic/surveyAnswers';
import { momentumMessageFor } from './momentum';
import { nextOpen } from './nextOpen';

/** 7 is the answer that says nothing, so the survey doesn't take it. */
export const REFUSED = 7;
const REFUSAL_MS = 3400;

/** The survey's answers, one open statement at a time. */
export function useSurvey(
  initialAnswers: readonly DiagnosticAnswer[],
  onAnswersChange: (answers: DiagnosticAnswer[]) => void,
) {
  const [answers, setAnswers] = useState(initialAnswers);
  const [active, setActive] = useState(() => Math.max(0, initialAnswers.indexOf(null)));
  const [refusedAt, setRefusedAt] = useState<number>();
  /** `at` makes a message a new one, even if its words are the same as before. */
  const [message, setMessage] = useState<{ text: string; at: number }>();
  const [given, setGiven] = useState(0);

  const answered = answers.filter((answer) => answer !== null).length;
  const isComplete = answered === answers.length;

  useEffect(() => {
    if (refusedAt === undefined) return;
    const timer = setTimeout(() => setRefusedAt(undefined), REFUSAL_MS);
    return () => clearTimeout(timer);
  }, [refusedAt]);

  return {
    answers,
    answered,
    active,
    refusedAt,
    message,
    /** All statements have their answer: the scores are there. */
    scores: isComplete ? computeScores(answers) : undefined,
    answer(index: number, value: number) {
      if (value === REFUSED) return setRefusedAt(index);
      const next = answers.map((held, at) => (at === index ? value : held));
      setAnswers(next);
      onAnswersChange(next);
      setRefusedAt(undefined);
      setGiven(given + 1);
      const text = momentumMessageFor(next.filter((one) => one !== null).length);
      setMessage(text ? { text, at: given } : undefined);
      const open = nextOpen(next, index);
      if (open >= 0) setActive(open);
    },
    jumpTo: setActive,
  };
}
