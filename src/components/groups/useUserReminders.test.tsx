/*
 * Runs the reminder hook inside a hand-made profile context whose update function writes the new
 * list into the same ref that the hook reads. Two additions start together, then one reminder is
 * removed, and at last the update answers with an error.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import type { Profile } from '@/api/profile/types';
import { ProfileContext, profileDefaults } from '@/contexts/ProfileContext';
import { getProjectErrorForCode } from '@/utils/errors';
import { useUserReminders } from './useUserReminders';

const reminder = (contentId: string) => ({
  contentId,
  contentType: 'contentGroup',
  contentTitle: contentId,
  reminderDate: 1,
});

it('keeps the first of two bells that are rung before the screen is drawn anew', async () => {
  const currentProfileRef = { current: { id: 'nora' } as Profile };
  let isRefused = false;
  const value = {
    ...profileDefaults,
    currentProfileRef,
    // Has no `await` before it replaces the ref, so the second `add` of a pair already builds on
    // the first: nothing, then kaia, then kaia and joon.
    updateContentReminders: async (contentReminders: Profile['contentReminders']) => {
      if (isRefused) return getProjectErrorForCode('generic');
      currentProfileRef.current = { ...currentProfileRef.current, contentReminders };
      return undefined;
    },
  };
  const { result } = renderHook(useUserReminders, {
    wrapper: ({ children }: PropsWithChildren) => <ProfileContext value={value}>{children}</ProfileContext>,
  });
  const { addProfileContentReminder: add, removeProfileContentReminder: remove } = result.current;
  const held = () => currentProfileRef.current.contentReminders?.map(({ contentId }) => contentId);

  await act(async () => void (await Promise.all([add(reminder('kaia')), add(reminder('joon'))])));
  expect(held()).toEqual(['kaia', 'joon']);
  await act(async () => void (await remove('kaia')));
  expect(held()).toEqual(['joon']);
  // From here the update returns an error instead of `undefined`, which the hook must report as
  // `false`.
  isRefused = true;
  expect(await remove('joon')).toBe(false);
});
