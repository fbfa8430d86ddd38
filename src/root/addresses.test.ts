/*
 * Checks both directions between paths and navigation states against the real route table, so a
 * changed address there can change what is expected here.
 */
import { addressOf, stateOf, type Person } from './addresses';

/**
 * The outer names, each followed by those inside it, or undefined where the path opens nothing. In
 * '/App/Library' the 'Home' comes from being the first nested name.
 */
const names = (path: string, who: Person) =>
  stateOf(path, who)?.routes.flatMap(({ name, state }) => [
    name,
    ...(state?.routes.map((inner) => inner.name) ?? []),
  ]);

test.each([
  ['/Settings', 'member', ['RedesignPreview', 'Settings']],
  ['/Settings?from=mail#top', 'member', ['RedesignPreview', 'Settings']],
  ['/App/Library', 'member', ['RedesignPreview', 'App', 'Home', 'Library']],
  ['/RedesignPreview', 'member', ['RedesignPreview']],
  ['/Onboarding/LoginSignup', 'visitor', ['Onboarding', 'Login', 'LoginSignup']],
  ['/', 'member', undefined],
  ['/Nowhere', 'member', undefined],
  ['/App/Nowhere', 'member', undefined],
  ['/Settings/Home', 'member', undefined],
  // may not enter
  ['/Settings', 'visitor', undefined],
  ['/Onboarding/LoginSignup', 'member', undefined],
  ['/Onboarding/NewOnboardingV40Step9', 'visitor', undefined],
  ['/Onboarding/Login', 'newcomer', undefined],
  // needs a record
  ['/AddNote', 'member', undefined],
] as const)('%s opens for a %s %j', (path, who, expected) => expect(names(path, who)).toEqual(expected));

test('an address holds names only, and a screen without one shows that beneath it', () => {
  const tabs = { name: 'App', params: { screen: 'Library' } };
  const note = { name: 'AddNote', params: { initialText: 'private' } };
  // `AddNote` has no address, so the tabs beneath it count. They have no state yet, and 'Library'
  // is read from their parameters.
  expect(addressOf({ routes: [{ name: 'RedesignPreview' }, tabs, note] })).toBe('/App/Library');
  expect(addressOf({ routes: [{ name: 'ForceUpdate', params: { title: 'x' } }] })).toBe('/');
  // Without an index the last route is the open one; it has no address, and `LoginSignup` beneath
  // it does.
  const signUp = { routes: [{ name: 'Login' }, { name: 'LoginSignup' }, { name: 'LoginSignupConfirm' }] };
  expect(addressOf({ routes: [{ name: 'Onboarding', state: signUp }] })).toBe('/Onboarding/LoginSignup');
});
