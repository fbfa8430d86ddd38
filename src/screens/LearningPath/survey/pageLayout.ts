/*
 * Chooses title sizes, alignment and spacing from a page's type, the number of its questions, its
 * own title and the first response of its first question. The cases are tried in order, so a page
 * with several questions or a title never gets the centred layout.
 */
import type { SurveyPage } from '@/api/surveys/types';
import { questionsOf } from './surveyPages';

export type HeaderLayout = {
  paddingHorizontal?: number;
  title?: { fontSize: 'big' | 'small'; alignCenter?: boolean };
  presentationText?: { alignCenter?: boolean; isWhite?: boolean; marginTop?: number };
  reviewCard?: { quoteTextIsWhite?: boolean };
};

export type PageLayout = {
  /** The page's own title, above several questions. */
  title?: HeaderLayout['title'];
  /**
   * Set only for a page with more than one question.
   */
  itemSeparatorHeight?: number;
  /** The head of each question. */
  item?: HeaderLayout;
};

const big = { fontSize: 'big' } as const;
const small = { title: { fontSize: 'small' } } as const;

/** How a page and its questions are set, by what it asks. */
export function pageLayoutOf({ type, data }: SurveyPage): PageLayout {
  if (type !== 'question')
    return {
      item: {
        title: big,
        presentationText: { marginTop: 16, isWhite: true },
        reviewCard: { quoteTextIsWhite: true },
      },
    };
  const questions = questionsOf(data);
  // The first response speaks for the whole page: two questions that begin with a radio stand 48
  // apart, two that begin with an amount 16.
  const kind = questions[0]?.responses?.[0]?.type;
  if (questions.length > 1)
    return { title: big, itemSeparatorHeight: kind === 'radio' ? 48 : 16, item: small };
  if (!questions.length || data.title) return { title: big, item: small };
  const alignCenter = kind === 'numbersPickerWithout7';
  return {
    item: {
      title: { fontSize: 'big', alignCenter },
      presentationText: { alignCenter, isWhite: false },
      paddingHorizontal: alignCenter ? 16 : undefined,
    },
  };
}
