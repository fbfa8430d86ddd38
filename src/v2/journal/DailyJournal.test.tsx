import { render, screen } from '@testing-library/react-native';

import type { JournalQuestion } from '@/api/journal/types';
import { JournalingContext, journalingDefaults } from '@/contexts/JournalingContext';
import { DailyJournal } from './DailyJournal';

jest.mock('react-native-safe-area-context', () =>
  jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const question: JournalQuestion = {
  key: 'thankful',
  type: 'journal',
  text: 'Thankful for',
  extraData: {},
  responses: [{ key: '1', type: 'numberedText' }],
  answers: [{ responseKey: '1', data: 'Morning tea' }],
};

const page = (questions?: readonly JournalQuestion[]) => (
  <JournalingContext value={{ ...journalingDefaults, loads: 1 }}>
    <DailyJournal
      date={new Date(2027, 2, 18)}
      isToday={false}
      questions={questions}
      isLoading={!questions}
      retry={() => {}}
      onFocusChange={() => {}}
    />
  </JournalingContext>
);

it('shows what was written on a past day to be read, also when the day waits for the one a year before', () => {
  const { rerender } = render(page());
  rerender(page([question]));
  expect(screen.getByText('Morning tea')).toBeTruthy();
  expect(screen.queryByDisplayValue('Morning tea')).toBeNull();
});
