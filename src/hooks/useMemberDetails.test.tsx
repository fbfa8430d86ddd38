import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { updateProfileDemographicsByKey } from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import { ProfileContext, type ProfileContextValue } from '@/contexts/ProfileContext';
import { createStore, useStore } from '@/utils/createStore';
import { getProjectErrorForCode } from '@/utils/errors';
import { useMemberDetails } from './useMemberDetails';

jest.mock('@/api/profile', () => ({ updateProfileDemographicsByKey: jest.fn() }));
jest.mock('@/services/firebase');
const write = jest.mocked(updateProfileDemographicsByKey);

const onRefused = jest.fn();
let stored = {} as Profile;
const shown = createStore({ profile: stored });

/** As a return to the application does it. */
async function refreshProfile() {
  shown.set({ profile: { ...stored } });
  return stored;
}

function Member({ children }: PropsWithChildren) {
  const currentProfile = useStore(shown, ({ profile }) => profile);
  const value = { currentProfile, refreshProfile } as unknown as ProfileContextValue;
  return <ProfileContext value={value}>{children}</ProfileContext>;
}
const open = () => renderHook(() => useMemberDetails(onRefused), { wrapper: Member }).result;

beforeEach(() => {
  stored = { id: 'nora', firstName: 'Nora', lastName: 'Ellenby', gender: 'female' } as Profile;
  void refreshProfile();
  write.mockReset().mockImplementation(async (_, key, value) => {
    stored = { ...stored, [key]: value };
    return undefined;
  });
});

it('saves what was typed, and leaves what was changed elsewhere meanwhile', async () => {
  const page = open();
  act(() => page.current.type('lastName', 'Ellenby-Ray '));
  stored = { ...stored, firstName: 'Norah', gender: 'other' };
  await act(async () => void (await refreshProfile()));
  expect([page.current.textOf('firstName'), page.current.textOf('lastName')]).toEqual([
    'Norah',
    'Ellenby-Ray ',
  ]);
  await act(async () => {
    void page.current.saveText('lastName');
    await Promise.all([page.current.saveText('firstName'), page.current.saveText('lastName')]);
  });
  expect(write.mock.calls).toEqual([['nora', 'lastName', 'Ellenby-Ray']]);
  expect(page.current.chosen('gender')).toBe('other');
});

it('follows again once its own change is stored', async () => {
  const page = open();
  await act(async () => void (await page.current.choose('gender', 'other')));
  stored = { ...stored, gender: 'male' };
  await act(async () => void (await refreshProfile()));
  expect(page.current.chosen('gender')).toBe('male');
});

it('keeps a refused text, and takes a refused choice back', async () => {
  write.mockResolvedValue(getProjectErrorForCode('generic'));
  const page = open();
  act(() => page.current.type('firstName', 'Eleonora'));
  await act(async () => {
    await page.current.saveText('firstName');
    await page.current.choose('gender', 'other');
  });
  expect(onRefused).toHaveBeenCalledTimes(2);
  expect([page.current.textOf('firstName'), page.current.chosen('gender')]).toEqual(['Eleonora', 'female']);
  expect(open().current.textOf('firstName')).toBe('Eleonora');
});
