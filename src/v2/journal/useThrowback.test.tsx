/*
 * Checks that a text written during the session shows up in last year's entry without loading that
 * day again. The loaded day is fixed and has no answers, so the words can only come from
 * journalRecord.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { journalRecord } from '@/api/journal/journalRecord';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { useThrowback } from './useThrowback';

/**
 * Jest moves its mocks above the imports and lets their factories use outer variables only if the
 * name starts with "mock".
 */
const mockDay = {
  journalQuestions: [
    {
      key: 'thankful',
      type: 'journal',
      text: '',
      extraData: {},
      responses: [{ key: '1', type: 'numberedText' }],
    },
  ],
  reflectionQuestions: [],
  notes: [],
};
jest.mock('@/hooks/dayOfLastYear', () => ({
  dayOfLastYear: { useDay: () => ({ state: 'ready', data: mockDay }) },
}));

it('shows what was written into the day of last year just now', () => {
  const wrapper = ({ children }: PropsWithChildren) => (
    <ProfileContext value={{ ...profileDefaults, currentProfile: { id: 'nora' } as Profile }}>
      {children}
    </ProfileContext>
  );
  const { result } = renderHook(() => useThrowback(new Date(2027, 2, 19)), { wrapper });
  expect(result.current.entry).toBeUndefined();
  // The day is one year before the date given to the hook, 19 March 2027. A write to another day
  // or profile would not reach this entry.
  const place = { questionType: 'journal', dayId: '19-MAR-2026', questionKey: 'thankful', responseKey: '1' };
  act(() => journalRecord.write('nora', { ...place, text: 'Late, but said' }));
  expect(result.current.entry?.thankful).toEqual(['Late, but said']);
});
