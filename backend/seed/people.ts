/*
 * Lists the people who can sign in and puts the one a scenario is about at the front. The sort
 * works on a copy and is stable, so the others keep their order.
 */
import type { Person, Scenario } from '../types';

const person = (key: string, name: string, more: Partial<Person> = {}): Person => ({
  key,
  name,
  email: `${name.toLowerCase().replace(' ', '.')}@example.com`,
  provider: 'google.com',
  hasAccount: true,
  ...more,
});

/** Everybody who can sign in. */
const everybody = [
  person('member-established', 'Nora Ellenby'),
  person('member-new', 'Iris Tavenor'),
  person('member-paths', 'Felix Amberdon', { provider: 'password' }),
  person('member-checklist', 'Lena Orvendal'),
  person('member-halfway', 'Theo Marsdale'),
  person('person-no-profile', 'Sami Vesterholt', { hasAccount: false }),
];

/**
 * The type demands a member for each scenario. Two members serve two scenarios each.
 */
const scenarioMembers: Record<Scenario, string> = {
  established: 'member-established',
  'new-member': 'member-new',
  'growth-paths': 'member-paths',
  checklist: 'member-checklist',
  halfway: 'member-halfway',
  'sign-up': 'person-no-profile',
  'no-session-today': 'member-established',
  empty: 'member-new',
};

/** The scenario's member stands first. */
export const peopleFor = (scenario: Scenario) =>
  [...everybody].sort(
    (a, b) => Number(b.key === scenarioMembers[scenario]) - Number(a.key === scenarioMembers[scenario]),
  );
