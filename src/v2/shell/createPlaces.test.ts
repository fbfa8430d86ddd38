/*
 * Tests the order in which open places cover one another, through a helper that opens them in turn
 * and lists their names from back to front.
 */
import type { MentorCardModel, Place } from '@/contexts/ShellContext';
import { createPlaces } from './createPlaces';

const course: Place = { at: 'course', mentor: { name: 'Ada' } as MentorCardModel };

function opened(...places: Place[]) {
  const shell = createPlaces();
  places.forEach(shell.open);
  return { ...shell, now: () => shell.store.get().open.map(({ at }) => at) };
}

test('the check-in covers the report, that the reflections, those the profile: in whatever order they open', () => {
  const { now, back } = opened(
    { at: 'survey' },
    { at: 'profile' },
    { at: 'report' },
    { at: 'reflections', request: {} },
    { at: 'drawer', mode: 'growth' },
  );
  expect(now()).toEqual(['drawer', 'profile', 'reflections', 'report', 'survey']);
  // Going back takes the last in the list, not the last opened: the survey goes first, then the
  // report, while the drawer stays.
  back();
  back();
  expect(now()).toEqual(['drawer', 'profile', 'reflections']);
});

test('a course lies over what was open, and beneath what is opened from it', () => {
  const { now, open, close } = opened({ at: 'survey' }, course);
  expect(now()).toEqual(['survey', 'course']);
  close('survey');
  // A course has no rank to be compared with, so the profile finds nothing above it and goes on
  // top.
  open({ at: 'profile' });
  expect(now()).toEqual(['course', 'profile']);
});

test('a place that is open already changes to what is asked of it', () => {
  const { store } = opened({ at: 'profile' }, { at: 'profile', target: 'activity' });
  expect(store.get().open).toEqual([{ at: 'profile', target: 'activity' }]);
});
