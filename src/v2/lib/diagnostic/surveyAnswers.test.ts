/*
 * Checks that kept answers are read back unchanged, and that missing, torn, wrongly sized or
 * out-of-range ones give an empty survey.
 */
import { DIAG_Q } from './statements';
import { parseSurveyAnswers } from './surveyAnswers';

const none = DIAG_Q.map(() => null);
const some = none.map((_, index) => (index < 3 ? 8 : null));

it.each([
  ['answers', JSON.stringify(some), some],
  ['nothing', undefined, none],
  ['a torn text', '[8,8,', none],
  ['answers to another survey', '[8,9]', none],
  ['an answer that nobody can give', JSON.stringify(none.map(() => 11)), none],
])('reads %s', (_, text, answers) => expect(parseSurveyAnswers(text)).toEqual(answers));
