import type { FormQuestionResponse, QuestionAnswer } from './types';

/** The number that a typed text begins with. Its first comma may stand for the point. */
const amountOf = (text: string) => parseFloat(text.replace(',', '.'));

/** What a response calls a unit. */
export const unitName = ({ measurementUnit }: FormQuestionResponse, unit?: string | null) =>
  measurementUnit?.units.find(({ value }) => value === unit)?.displayedAs;

const withUnit = (data: string, name?: string) => (name ? `${data} ${name}` : data);

type Units = { from?: string; to?: string; digits: number };

/** The same answer in another unit; unchanged where that can't be said. */
function convert(answer: QuestionAnswer, response: FormQuestionResponse, { from, to, digits }: Units) {
  const factor = from && to && from !== to && response.measurementUnit?.conversionRatios?.[from]?.[to];
  const amount = typeof answer.data === 'string' ? amountOf(answer.data) : NaN;
  if (!factor || Number.isNaN(amount)) return answer;
  const data = String(Math.round(amount * factor * 10 ** digits) / 10 ** digits);
  return { ...answer, data, display: withUnit(data, unitName(response, to)) };
}

/** Amounts are stored in one unit and shown in the one that the member chose. */
export const inChosenUnit = (answer: QuestionAnswer, response: FormQuestionResponse) =>
  convert(answer, response, {
    from: response.measurementUnit?.savedAs,
    to: answer.measurementUnit?.chosen,
    digits: 1,
  });

/** An answer as it is stored. With `keepsTyped` a converted one still tells the amount that was typed. */
export function processAnswerForSavedAsVsChosen(
  answer: QuestionAnswer,
  response?: FormQuestionResponse,
  keepsTyped = false,
): QuestionAnswer {
  if (!response) return answer;
  const converted = convert(answer, response, {
    from: answer.measurementUnit?.chosen,
    to: response.measurementUnit?.savedAs,
    digits: 4,
  });
  if (converted === answer || !keepsTyped) return converted;
  return { ...converted, convertedData: String(amountOf(String(answer.data))) };
}
