/** What the answers to a survey say of the member: a score for each pillar, and the goal. */
import {
  PILLAR_DISPLAYED_EXPERTISES,
  PILLAR_DISPLAYED_TYPES,
  PILLAR_EXPERTISES,
  PILLAR_TYPES,
} from '../../src/defines';
import type { PillarExpertise, PillarType } from '../../src/defines';
import type { SurveyRecord } from '../records';

export type Answer = { data?: string | null; display?: string | null };
/**
 * The outer key is the question's, the inner one that of a response within it.
 */
export type Answers = Record<string, Record<string, Answer>>;

type Response = { key: string; options?: { value: string; text: string }[] };
type Question = { key: string; type: string; extraData?: { pillar?: string }; responses?: Response[] };
type Content = { data?: { questions?: Question[] } };
type Page = Content & {
  /** The response that decides between the contents below. */
  dynamicContentKey?: string;
  dynamicContent?: Record<string, Content>;
  defaultContent?: Content;
};

type PillarResult = {
  pillarType: PillarType;
  pillarDisplayName: string;
  expertiseType: PillarExpertise;
  expertiseDisplayName: string;
  score: number;
  xp: number;
};

export type Results = {
  surveyId: string;
  surveyType: string;
  strongPillar: PillarType;
  weakPillar: PillarType;
  supportPillar: PillarType;
  pillars: Record<string, PillarResult>;
  bigGoal: {
    pillarType: PillarType;
    pillarName: string;
    goal: string;
    description: string;
    pillarSetGoal: { description: string; target: 'increase' | 'decrease' | 'maintain' };
    answers: Record<string, { responseKey: string; data: string }>;
  };
};

/** What the survey asks who answers like this. An earlier choice may have led to other questions, answered as well. */
function questionsOf({ sections }: SurveyRecord, answers: Answers): Question[] {
  // Puts the responses of all questions into one record, because a page names the deciding
  // response without its question. If two questions share a response key, the later one wins.
  const given = Object.assign({}, ...Object.values(answers)) as Answers[string];
  const pages = sections.flatMap((section) => (section as { pages: Page[] }).pages);
  return pages.flatMap((page) => {
    // The data of the deciding response picks the content. If nothing fits, the default content is
    // used, and a page without that is its own content.
    const choice = given[page.dynamicContentKey ?? '']?.data ?? '';
    const content = page.dynamicContent?.[choice] ?? page.defaultContent ?? page;
    return content.data?.questions ?? [];
  });
}

/**
 * Pairs the two lists by position, so both must keep the same order.
 */
const displayed = (pillar: PillarType) => PILLAR_DISPLAYED_TYPES[PILLAR_TYPES.indexOf(pillar)];
const isPillar = (value: unknown): value is PillarType => PILLAR_TYPES.includes(value as PillarType);

function pillarResult(pillar: PillarType, score: number, before?: PillarResult): PillarResult {
  // Experience is never taken away again.
  const xp = Math.max(score * 10, before?.xp ?? 0);
  // A score of 3 gives 30 and the first place, 4 gives 40 and the second, 7 gives 70 and the
  // third. Someone who had 80 and now scores 3 stays at 80 and in the third place, though the
  // score shown is 3.
  const place = xp >= 70 ? 2 : xp >= 40 ? 1 : 0;
  return {
    pillarType: pillar,
    pillarDisplayName: displayed(pillar),
    expertiseType: PILLAR_EXPERTISES[place],
    expertiseDisplayName: PILLAR_DISPLAYED_EXPERTISES[place],
    score,
    xp,
  };
}

/** Reads the answers as the survey's own questions explain them. */
export function resultsOf(survey: SurveyRecord, answers: Answers, before?: Results): Results {
  // Only answers to these questions count below. What was answered on a branch that has since been
  // left plays no part.
  const questions = questionsOf(survey, answers);
  const given = questions.flatMap(({ key, type, extraData, responses = [] }) => {
    // Takes the first response that has any data. A question without one leaves both names
    // undefined and is dropped below.
    const [responseKey, answer] = Object.entries(answers[key] ?? {}).find(([, { data }]) => data) ?? [];
    const option = responses
      .flatMap(({ options = [] }) => options)
      .find(({ value }) => value === answer?.data);
    const data = answer?.data;
    return responseKey && typeof data === 'string'
      ? [{ key, type, extraData, responseKey, data, text: option?.text }]
      : [];
  });

  const scores = Object.fromEntries(
    PILLAR_TYPES.map((pillar) => {
      // A missing answer becomes NaN, which fails both comparisons, as does a number outside 1 to
      // 10. The former score then stays, or 5 if there was none.
      const picked = Number(given.find(({ extraData }) => extraData?.pillar === pillar)?.data);
      return [pillar, picked >= 1 && picked <= 10 ? picked : (before?.pillars[pillar]?.score ?? 5)];
    }),
  ) as Record<PillarType, number>;
  // Copied, since sort would reorder the shared list of pillars. Equal scores keep the order of
  // that list. The weakest is read at index 4 below, which relies on there being five pillars.
  const byScore = [...PILLAR_TYPES].sort((a, b) => scores[b] - scores[a]);

  const goals = given.filter(({ type }) => type === 'bigGoal');
  // A pillar named in the goal answers goes first, then the one of earlier results, then the
  // weakest.
  const pillarType = goals.map(({ data }) => data).find(isPillar) ?? before?.bigGoal.pillarType ?? byScore[4];
  // Goal answers come in three kinds: the name of a pillar, an option with a text, and the
  // member's own words, which match no option and so have no text.
  const chosen = goals.find(({ data, text }) => text && !isPillar(data));
  const words = goals.find(({ text }) => !text)?.data;
  // Earlier results keep their goal even if another option is chosen now; own words still change
  // the description. New answers replace earlier ones to the same question, and the others stay.
  const goal =
    (before ? before.bigGoal.goal : chosen?.text) ?? `Grow in my ${displayed(pillarType).toLowerCase()} life`;
  return {
    surveyId: survey.id,
    surveyType: survey.type,
    strongPillar: byScore[0],
    supportPillar: byScore[1],
    weakPillar: byScore[4],
    pillars: Object.fromEntries(
      PILLAR_TYPES.map((pillar) => [pillar, pillarResult(pillar, scores[pillar], before?.pillars[pillar])]),
    ),
    bigGoal: {
      pillarType,
      pillarName: displayed(pillarType),
      goal,
      description: words ?? before?.bigGoal.description ?? goal,
      pillarSetGoal: { description: goal, target: 'increase' },
      answers: {
        ...before?.bigGoal.answers,
        ...Object.fromEntries(goals.map(({ key, responseKey, data }) => [key, { responseKey, data }])),
      },
    },
  };
}
