/*
 * Checks how the tabs' store answers to presses, requests and their consumption, with real places
 * and an array that stands in for analytics.
 */
import type { PathCardModel } from '@/v2/catalogue/types';
import { createPlaces } from './createPlaces';
import { createShellTabs } from './createShellTabs';
import { TAB } from './tabs';

const path = { name: 'Calm' } as PathCardModel;

function shell() {
  const reported: string[] = [];
  const places = createPlaces();
  const tabs = createShellTabs(places, (tab) => reported.push(tab));
  return { places, tabs, reported, now: tabs.store.get };
}

// `show` closes the drawer and the profile without a report, and leaves the video open.
// `press(TAB.paths)` then reports 'Library', the analytics name at index 1.
test('only a press is reported, and it uncovers the tab', () => {
  const { places, tabs, reported, now } = shell();
  places.open({ at: 'drawer', mode: 'growth' });
  places.open({ at: 'profile' });
  places.open({ at: 'video', youtubeId: 'a' });
  tabs.show(TAB.mentors);
  expect(places.store.get().open.map(({ at }) => at)).toEqual(['video']);
  tabs.press(TAB.paths);
  expect(now().activeIndex).toBe(TAB.paths);
  expect(reported).toEqual(['Library']);
});

// The autoplay key goes when the network opens, the post when the journal does.
test('what was asked of a tab is forgotten once another one shows', () => {
  const { tabs, now } = shell();
  tabs.showPath(path, 'calm');
  expect(now()).toMatchObject({ selectedPath: path, autoplayPathKey: 'calm' });
  tabs.openNetwork('post');
  expect(now()).toMatchObject({ networkPost: { postId: 'post' }, autoplayPathKey: undefined });
  tabs.press(TAB.journal);
  expect(now().networkPost).toBeUndefined();
});

// Consuming clears the request but not the count behind it, so the second request has `n` 2 and
// differs from the first.
test('the feed tells one request for the same card from the next', () => {
  const { tabs, now } = shell();
  tabs.focusFeedCard('poll');
  tabs.consume.onConsumeFocus();
  tabs.focusFeedCard('poll');
  expect(now().focusRequest).toEqual({ target: 'poll', n: 2 });
});
