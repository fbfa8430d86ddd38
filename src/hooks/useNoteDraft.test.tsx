/*
 * Checks that a note whose first reading fails is read again when the app turns active. The mocked
 * presence module hands its listener to `tell`, so the test itself plays the member's return,
 * while the context supplies a read that gives an error once and the text from then on.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import type { Lesson } from '@/api/lessons/types';
import { NotesContext, notesDefaults } from '@/contexts/NotesContext';
import type { AppPresence } from '@/device/appState';
import { getProjectErrorForCode } from '@/utils/errors';
import { useNoteDraft } from './useNoteDraft';

let tell: (presence: AppPresence) => void;
jest.mock('@/device/appState', () => ({
  watchAppPresence: (listener: typeof tell) => {
    tell = listener;
    return () => {};
  },
}));

test('a note that could not be read is read once the member comes back', async () => {
  const getNoteByLinkedContentId = jest
    .fn()
    .mockResolvedValueOnce(getProjectErrorForCode('generic'))
    .mockResolvedValue({ text: 'Walk more' });
  const wrapper = ({ children }: PropsWithChildren) => (
    <NotesContext value={{ ...notesDefaults, getNoteByLinkedContentId }}>{children}</NotesContext>
  );
  const { result } = renderHook(() => useNoteDraft({ id: 'a', title: 'A' } as Lesson), { wrapper });
  // The reading starts in an effect: this empty act lets its answer arrive, without which `note`
  // could not be 'failed' yet.
  await act(async () => {});
  expect(result.current.note).toBe('failed');
  await act(async () => tell('active'));
  expect(result.current).toMatchObject({ note: 'ready', text: 'Walk more' });
});
