/*
 * Runs `useMemberDetails` inside the real `ProfileProvider`, with `stored` standing for the
 * profile at the backend. Writes and profile reads are mocked to go through `stored`, unless a
 * test holds the answers back to act in between. Opening a second page gives it fresh hook state
 * and a fresh provider, so a text that it still shows, and that isn't in `stored`, must come from
 * the kept texts.
 */
import { use, type PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import { getProfileByUserId, updateProfileDemographicsByKey } from '@/api/profile';
import { parseProfile } from '@/api/profile/parser';
import type { Profile } from '@/api/profile/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { ProfileProvider } from '@/providers/ProfileProvider/ProfileProvider';
import { keptDocument } from '@/services/documents';
import { Failure } from '@/services/failure';
import { WRITE_REFUSED_EVENT } from '@/services/queue';
import { getProjectErrorForCode, type ProjectError } from '@/utils/errors';
import { captureLog } from '@/utils/log';
import { useMemberDetails, watchRefusedDetails } from './useMemberDetails';

jest.mock('@/api/profile');
jest.mock('@/api/lessonScoring');
jest.mock('@/services/documents', () => ({
  ...jest.requireActual('@/services/documents'),
  keptDocument: jest.fn(),
}));
jest.mock('@/services/firebase', () => ({ auth: () => ({ currentUser: { uid: 'nora', email: null } }) }));
const write = jest.mocked(updateProfileDemographicsByKey);

const onRefused = jest.fn();
const refused = getProjectErrorForCode('generic');
let stored: Profile;

const Member = ({ children }: PropsWithChildren) => <ProfileProvider>{children}</ProfileProvider>;
/**
 * Joins the hook with the profile context, so that one result can type, save, set the profile and
 * refresh it.
 */
const usePage = () => ({ ...useMemberDetails(onRefused), ...use(ProfileContext) });
function open() {
  const { result } = renderHook(usePage, { wrapper: Member });
  act(() => result.current.setCurrentProfile(stored));
  return result;
}
type Page = ReturnType<typeof open>;

async function changeElsewhere(page: Page, fields: Partial<Profile>) {
  // `stored` is replaced before the refresh, which then finds the change as if another device had
  // made it.
  stored = { ...stored, ...fields };
  await act(async () => void (await page.current.refreshProfile()));
}

/** Answers come when the test says so. */
function answerLater() {
  const answers: ((error?: ProjectError) => void)[] = [];
  write.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  return (error?: ProjectError) => act(async () => answers.shift()?.(error));
}

beforeAll(() => captureLog(() => {}));
beforeEach(() => {
  const fields = { firstName: 'Nora', lastName: 'Ellenby', gender: 'female', finishedLessons: [] };
  stored = parseProfile(fields, 'nora') as Profile;
  // Reads `stored` at the time of the call, so later changes are seen.
  jest.mocked(getProfileByUserId).mockImplementation(async () => stored);
  onRefused.mockClear();
  // The reset also removes an implementation that `answerLater` set in an earlier test.
  write.mockReset().mockImplementation(async (_, key, value) => {
    stored = { ...stored, [key]: value };
    return undefined;
  });
});

it('saves what was typed, and leaves what was changed elsewhere meanwhile', async () => {
  const page = open();
  act(() => page.current.type('lastName', 'Ellenby-Ray '));
  await changeElsewhere(page, { firstName: 'Norah', gender: 'other' });
  // The first name follows the profile because nobody typed in it. The last name keeps even its
  // trailing space, which is trimmed only on saving.
  expect([page.current.textOf('firstName'), page.current.textOf('lastName')]).toEqual([
    'Norah',
    'Ellenby-Ray ',
  ]);
  await act(async () => void page.current.saveText('lastName'));
  await act(async () => {
    // Both texts now equal the profile, so neither is written and the one call from before stays
    // the only one.
    await Promise.all([page.current.saveText('firstName'), page.current.saveText('lastName')]);
  });
  expect(write.mock.calls).toEqual([['nora', 'lastName', 'Ellenby-Ray']]);
  expect(page.current.chosen('gender')).toBe('other');
});

it('follows again once its own change is stored', async () => {
  const page = open();
  await act(async () => void (await page.current.choose('gender', 'other')));
  await changeElsewhere(page, { gender: 'male' });
  expect(page.current.chosen('gender')).toBe('male');
});

it('takes a name typed back to its old form while the typo is on its way', async () => {
  const answer = answerLater();
  const page = open();
  act(() => page.current.type('firstName', 'Nor'));
  act(() => void page.current.saveText('firstName'));
  // The profile already shows `Nor`, so `Nora` counts as a change and is kept with `Nor` as its
  // `before`. That is why a page opened on the stored `Nor` finds it.
  act(() => page.current.type('firstName', 'Nora'));
  stored = { ...stored, firstName: 'Nor' };
  await answer();
  expect(page.current.textOf('firstName')).toBe('Nora');
  // A reload finds both: what was handed over, and what wasn't yet.
  expect(open().current.textOf('firstName')).toBe('Nora');
  act(() => void page.current.saveText('firstName'));
  expect(write).toHaveBeenLastCalledWith('nora', 'firstName', 'Nora');
});

it('brings nothing back that was handed over, once it was corrected elsewhere', async () => {
  answerLater();
  const page = open();
  act(() => page.current.type('firstName', 'Nroa'));
  // Handing the text over forgets the kept copy, so the next page shows what is stored and not the
  // typo.
  act(() => void page.current.saveText('firstName'));
  // The page is closed before the answer comes.
  expect(open().current.textOf('firstName')).toBe('Nora');
});

it('keeps a refused text beneath what was typed since, and takes a refused choice back', async () => {
  const answer = answerLater();
  const page = open();
  act(() => page.current.type('firstName', 'Eleonora'));
  act(() => void page.current.saveText('firstName'));
  act(() => void page.current.choose('gender', 'other'));
  expect(page.current.chosen('gender')).toBe('other');
  // One answer for the name and one for the gender. The refused text goes back into its field,
  // while the refused choice falls back to `female`.
  await answer(refused);
  await answer(refused);
  expect(onRefused).toHaveBeenCalledTimes(2);
  expect([page.current.textOf('firstName'), page.current.chosen('gender')]).toEqual(['Eleonora', 'female']);
  expect(open().current.textOf('firstName')).toBe('Eleonora');

  act(() => void page.current.saveText('firstName'));
  act(() => page.current.type('firstName', 'Eleonore'));
  // `Eleonore` was typed over the unsaved `Eleonora`. The refusal keeps the newer text but sets
  // its `before` to `Nora` again; otherwise a page opened on the stored `Nora` wouldn't show it.
  await answer(refused);
  expect(open().current.textOf('firstName')).toBe('Eleonore');
});

it('keeps a text that waited for a connection and was refused then', async () => {
  // The save ends without an error although `stored` keeps the old name, as for a write that waits
  // in the queue.
  write.mockResolvedValue(undefined);
  // Its first name, `Nora`, becomes the `before` of the text that is given back, and must match
  // the profile for the field to show that text.
  jest.mocked(keptDocument).mockReturnValue({ id: 'nora', data: stored });
  const page = open();
  act(() => page.current.type('firstName', 'Eleonora'));
  await act(async () => void page.current.saveText('firstName'));
  const release = watchRefusedDetails();
  // The event carries no `isAwaited`, so the listener gives the text back itself. With it set,
  // that would be left to the `saveText` that still waits for its answer.
  await act(async () =>
    WRITE_REFUSED_EVENT.emit({
      write: { kind: 'update', path: 'profiles/nora', fields: { firstName: 'Eleonora' } },
      failure: new Failure('refused', 'no'),
    }),
  );
  release();
  expect(page.current.currentProfile?.firstName).toBe('Nora');
  expect(page.current.textOf('firstName')).toBe('Eleonora');
});
