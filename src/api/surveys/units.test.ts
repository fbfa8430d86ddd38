/*
 * Checks that an amount survives the way into the unit of storage and back, and that an answer
 * which can't be converted comes through untouched.
 */
import type { FormQuestionResponse } from './types';
import { inChosenUnit, processAnswerForSavedAsVsChosen } from './units';

const weight: FormQuestionResponse = {
  key: 'weight',
  type: 'numberedText',
  measurementUnit: {
    units: [
      { value: 'kg', displayedAs: 'kg' },
      { value: 'lbs', displayedAs: 'lbs' },
    ],
    savedAs: 'kg',
    conversionRatios: { kg: { lbs: 2.20462 }, lbs: { kg: 0.453592 } },
  },
};
const typed = (data: string, chosen = 'lbs') => ({
  data,
  display: `${data} ${chosen}`,
  measurementUnit: { chosen, savedAs: 'kg', displayedAs: chosen },
});

it('stores an amount in the unit of storage and shows it again as it was typed', () => {
  // The comma is read as a point: 165.5 × 0.453592 = 75.069476, kept to four digits.
  const stored = processAnswerForSavedAsVsChosen(typed('165,5'), weight, true);
  expect(stored).toMatchObject({ data: '75.0695', display: '75.0695 kg', convertedData: '165.5' });
  // 75.0695 × 2.20462 = 165.4997, which one digit rounds back to 165.5.
  expect(inChosenUnit(stored, weight)).toMatchObject({ data: '165.5', display: '165.5 lbs' });
});

it.each([
  ['typed in the unit of storage', typed('70', 'kg'), weight],
  ['that is no number', typed('about 70'), weight],
  [
    'without a factor',
    typed('70'),
    { ...weight, measurementUnit: { ...weight.measurementUnit!, conversionRatios: {} } },
  ],
])('leaves an amount alone %s', (_, answer, response) => {
  // `toBe` asks for the very same object: the function itself tells by identity that nothing was
  // converted.
  expect(processAnswerForSavedAsVsChosen(answer, response, true)).toBe(answer);
});
