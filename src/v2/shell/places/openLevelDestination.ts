/*
 * Takes the member from a level's requirement straight to its destination, by calling the tabs or
 * the places. A table maps each requirement to a small function, and requirements that share a
 * destination share the function.
 */
import { TAB } from '@/v2/shell/tabs';
import type { Shell } from '@/v2/shell/useShell';

type Needs = Pick<Shell, 'places' | 'tabs'>;

/**
 * `show` and not `press`, here and below: analytics hear only of tabs that the member pressed.
 */
const paths = ({ tabs }: Needs) => tabs.show(TAB.paths);
const mentors = ({ tabs }: Needs) => tabs.show(TAB.mentors);
const journal = ({ tabs }: Needs) => tabs.show(TAB.journal);
const network = ({ tabs }: Needs) => tabs.show(TAB.network);
const today = ({ tabs }: Needs) => tabs.focusFeedCard('today');
const checkIn = ({ places }: Needs) => places.open({ at: 'survey' });

const destinations: Record<string, (shell: Needs) => void> = {
  psess: paths,
  path1: paths,
  // Raises `openAllRequest` by one, besides showing the tab.
  path: ({ tabs }) => tabs.showAllPaths(),
  sess: today,
  time: today,
  sess3: today,
  sess100: today,
  poll: ({ tabs }) => tabs.focusFeedCard('poll'),
  missions5: ({ places }) => places.open({ at: 'profile' }),
  diag: checkIn,
  prodiag: checkIn,
  bookmark: mentors,
  board1: mentors,
  journal,
  refl: journal,
  refl10: journal,
  help20: network,
  contrib100: network,
};

/** Leads to where a member meets a level's requirement. */
export function openLevelDestination(shell: Needs, requirement: string) {
  // Must come first: `missions5` opens the profile, and closing it afterwards would undo that. The
  // survey needs it too, as `places.open` is all that its row calls.
  shell.places.close('profile');
  const open = destinations[requirement];
  if (open) open(shell);
  else shell.tabs.show(TAB.forYou);
}
