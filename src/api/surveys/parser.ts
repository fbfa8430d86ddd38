/*
 * Turns a raw survey into one that can be shown, or marks it with `hasInvalidStructure`. Once the
 * whole record has passed its check, each page is resolved to the content that the stored answers
 * pick, and then checked, given picture addresses and joined with its answers. The order matters:
 * checking first would let the picked content through unchecked. One page that fails empties its
 * section, and one such section marks the whole survey.
 */
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { log } from '@/utils/log';
import { isRecord, validateRecordObject } from '@/utils/validation';
import { SurveyBreakScreenSchema, SurveyPageDataSchema, SurveySchema } from './schema';
import type {
  DynamicPageContent,
  FormQuestion,
  QuestionAnswer,
  QuestionAnswers,
  Survey,
  SurveyBreakScreenData,
  SurveyPage,
} from './types';
import { inChosenUnit } from './units';

/**
 * Times arrive as numbers or null; `processSurvey` makes dates of them.
 */
type RawSurvey = Omit<Survey, 'startedAt' | 'completedAt'> & {
  startedAt?: number | null;
  completedAt?: number | null;
};

/** The content that the stored answers choose; the survey asks again whenever an answer changes. */
export function resolveDynamicPage(page: SurveyPage, answers: QuestionAnswers = {}): SurveyPage {
  const { dynamicContentKey, dynamicContent, defaultContent } = page;
  if (!dynamicContentKey) return page;
  // A page names a response key but not its question, so the first question with a stored answer
  // under that key decides.
  const answered = Object.values(answers).find((responses) => responses?.[dynamicContentKey]);
  // Data is compared as text: the number 3 picks the content under "3". Without an answer the
  // lookup normally finds nothing and the default steps in.
  const chosen = dynamicContent?.[String(answered?.[dynamicContentKey].data)];
  const { type, data } = chosen ?? defaultContent ?? {};
  // The result keeps its key and alternatives, so it can be resolved again with other answers.
  return { ...page, type: type ?? page.type, data: data ?? {} } as SurveyPage;
}

/**
 * Null, 0, an empty text and an empty list count as answers; undefined and booleans don't.
 */
const isAnswered = ({ data }: QuestionAnswer) =>
  data === null || typeof data === 'number' || typeof (data as string | undefined)?.length === 'number';

/**
 * Undefined means that nothing is stored, and `processQuestion` then keeps the question's own
 * answers. An empty list means that no stored answer was usable, and it replaces them.
 */
function answersOf(question: FormQuestion, answers: QuestionAnswers = {}): QuestionAnswer[] | undefined {
  const stored = answers[question.key];
  const { responses } = question;
  if (!stored || !responses) return undefined;
  return Object.entries(stored).flatMap(([responseKey, answer]) => {
    const response = responses.find(({ key }) => key === responseKey);
    // An empty list makes `flatMap` drop the entry. The key of the record is set last, so it wins
    // over one inside the answer.
    return response && isAnswered(answer) ? [inChosenUnit({ ...answer, responseKey }, response)] : [];
  });
}

/**
 * Drops null and undefined members of records, nested ones included. Lists keep their length; just
 * the records in them are thinned out.
 */
function withoutNull<T>(value: T): T {
  if (Array.isArray(value)) return value.map((item) => (isRecord(item) ? withoutNull(item) : item)) as T;
  if (!isRecord(value)) return value;
  const present = Object.entries(value).filter(([, member]) => member !== null && member !== undefined);
  return Object.fromEntries(present.map(([name, member]) => [name, withoutNull(member)])) as T;
}

function processQuestion(question: FormQuestion, answers?: QuestionAnswers): FormQuestion {
  // Members not named here don't reach the result, so a new one has to be added to both lines.
  const { key, type, text, highlightedText, presentationText, extraData, responses, hide } = question;
  const kept = { key, type, text, highlightedText, presentationText, extraData, responses, hide };
  return withoutNull({ ...kept, answers: answersOf(question, answers) ?? question.answers });
}

function withPictures(data: SurveyBreakScreenData): SurveyBreakScreenData {
  const { imagePath, listItems } = data;
  return {
    ...data,
    imageUrl: parseImageUrlFromImagePath(imagePath),
    listItems: listItems?.length
      ? listItems.map((item) => ({ ...item, iconUrl: parseImageUrlFromImagePath(item.iconPath) }))
      : undefined,
  };
}

/**
 * Content without a data record passes unchanged; `withPictures` needs a record to read from.
 */
const contentWithPictures = (content: DynamicPageContent): DynamicPageContent =>
  isRecord(content?.data)
    ? { ...content, data: withPictures(content.data as SurveyBreakScreenData) }
    : content;

/** Undefined for a page that can't be shown. */
function processPage(page: SurveyPage, answers?: QuestionAnswers): SurveyPage | undefined {
  const label = `processSurveyPagesForAnswers page.type "${page.type}"`;
  if (page.type === 'question') {
    if (!validateRecordObject(SurveyPageDataSchema, page.data, label)) return undefined;
    const questions = page.data.questions.map((question) => processQuestion(question, answers));
    return { ...page, data: { ...page.data, questions } };
  }
  if (page.type !== 'breakScreen' || !validateRecordObject(SurveyBreakScreenSchema, page.data, label))
    return undefined;
  // The alternatives need pictures too, since `resolveDynamicPage` may later put one of them in
  // the place of the page's data.
  const { dynamicContent, defaultContent } = page;
  return {
    ...page,
    data: withPictures(page.data),
    ...(dynamicContent && {
      dynamicContent: Object.fromEntries(
        Object.entries(dynamicContent).map(([answer, content]) => [answer, contentWithPictures(content)]),
      ),
    }),
    ...(defaultContent && { defaultContent: contentWithPictures(defaultContent) }),
  };
}

type ProcessedPages = { pages: SurveyPage[]; hasInvalidStructure?: boolean };

/**
 * Expects pages that are already resolved; it looks at `data` and never picks content itself.
 */
export function processSurveyPagesForAnswers(
  pages: SurveyPage[] | undefined,
  answers?: QuestionAnswers,
): ProcessedPages {
  const processed = (pages ?? []).map((page) => processPage(page, answers));
  const valid = processed.filter((page) => page !== undefined);
  // All or nothing: with two valid pages out of three the result has no pages. An empty or missing
  // list is invalid as well.
  return processed.length > 0 && valid.length === processed.length
    ? { pages: valid }
    : { pages: [], hasInvalidStructure: true };
}

function processSurvey(raw: RawSurvey): Survey {
  // A time of null or 0 becomes undefined, not a date in 1970.
  const survey: Survey = {
    ...raw,
    startedAt: raw.startedAt ? new Date(raw.startedAt) : undefined,
    completedAt: raw.completedAt ? new Date(raw.completedAt) : undefined,
    createsLearningPath: !!raw.createsLearningPath,
  };
  const sections = raw.sections.map((section) => {
    const resolved = section.pages?.map((page) => resolveDynamicPage(page, raw.answers));
    return { ...section, ...processSurveyPagesForAnswers(resolved, raw.answers) };
  });
  // Leaves the raw sections in place, not the processed ones, so they must not be shown.
  if (sections.some(({ hasInvalidStructure }) => hasInvalidStructure))
    return { ...survey, hasInvalidStructure: true };
  return { ...survey, sections };
}

/** Always gives a record: test its `hasInvalidStructure` first. */
export function parseSurvey(raw: unknown): Survey {
  try {
    if (validateRecordObject(SurveySchema, raw, 'parseSurvey')) return processSurvey(raw as RawSurvey);
  } catch (error) {
    log('[PARSER]', 'parseSurvey Error parsing survey', error);
  }
  // Reached when the check fails and when processing throws. Spreading undefined adds nothing, so
  // a missing survey gives the mark alone, while a broken record keeps its raw members.
  return { ...(raw as Survey), hasInvalidStructure: true };
}
