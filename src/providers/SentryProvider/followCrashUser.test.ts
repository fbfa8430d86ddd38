/*
 * Checks what identifies a member in crash reports, with sign-in and reporting mocked but the
 * device id really created and stored.
 */
import type { Profile } from '@/api/profile/types';
import { STORAGE_KEYS } from '@/defines';
import { ProjectStorage } from '@/device/storage';
import { currentUser } from '@/services/auth';
import { setCrashUser } from '@/services/crashReports';
import { followCrashUser } from './followCrashUser';

jest.mock('@/services/auth');
jest.mock('@/services/crashReports');

it('names the member by id and device, never by name', async () => {
  jest.mocked(currentUser).mockReturnValue({ uid: 'U1', email: 'ana@example.com' });
  // The first name must arrive as a mere "-", while the empty last name must leave no field at
  // all.
  await followCrashUser({ firstName: 'Ana', lastName: '' } as Profile);
  const keloDeviceId = await ProjectStorage.getItem(STORAGE_KEYS.deviceId);
  expect(keloDeviceId).toMatch(/^\d{20}$/);
  expect(setCrashUser).toHaveBeenLastCalledWith({
    id: 'U1',
    email: 'ana@example.com',
    firstName: '-',
    keloDeviceId,
  });

  // Without a signed-in user the person is cleared.
  jest.mocked(currentUser).mockReturnValue(undefined);
  await followCrashUser(undefined);
  expect(setCrashUser).toHaveBeenLastCalledWith(null);
});
