/*
 * Renders one day of the journal with a single answered question and checks two things: when the
 * answer is plain text rather than a field, and what the parent hears about focus.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import type { JournalQuestion } from '@/api/journal/types';
import { JournalingContext, journalingDefaults } from '@/contexts/JournalingContext';
import { DailyJournal } from './DailyJournal';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const question: JournalQuestion = {
  key: 'thankful',
  type: 'journal',
  text: 'Thankful for',
  extraData: {},
  responses: [{ key: '1', type: 'numberedText' }],
  answers: [{ responseKey: '1', data: 'Morning tea' }],
};

/**
 * It isn't cleared between tests, and the second one compares the whole list of calls. A test
 * before it that focuses a field would add to that list.
 */
const onFocusChange = jest.fn();
/**
 * Without questions the page counts as loading. The day is 18 March 2027, as months start at 0.
 */
const page = (questions?: readonly JournalQuestion[], isToday = false) => (
  <JournalingContext value={journalingDefaults}>
    <DailyJournal
      date={new Date(2027, 2, 18)}
      isToday={isToday}
      questions={questions}
      isLoading={!questions}
      retry={() => {}}
      onFocusChange={onFocusChange}
      onRevealInput={() => {}}
    />
  </JournalingContext>
);

it('shows what was written on a past day to be read, also when the day waits for the one a year before', () => {
  // The questions come only with the second render, so the choice between reading and writing has
  // to hold for a day that arrives late.
  const { rerender } = render(page());
  rerender(page([question]));
  expect(screen.getByText('Morning tea')).toBeTruthy();
  // The text alone would not prove it: a field holding the same words is found by its display
  // value.
  expect(screen.queryByDisplayValue('Morning tea')).toBeNull();
});

it('says that nobody writes any more when the line that is written in goes away', () => {
  const { unmount } = render(page([question], true));
  fireEvent(screen.getByDisplayValue('Morning tea'), 'focus');
  expect(onFocusChange.mock.calls).toEqual([[true]]);
  unmount();
  expect(onFocusChange.mock.calls).toEqual([[true], [false]]);
});
