/*
 * Checks how long saved addresses are served, how many survive a restart and what happens when the
 * stored text cannot be parsed. A second `createSignedUrls` over the same store plays the restart.
 * The clock and Jest's timers are moved separately: the clock decides the age of an address, the
 * timers only release the delayed write.
 */
import { getBulkUrls } from '@/api/signedUrls';
import { fastStore } from '@/device/storage';
import { clock } from '@/utils/clock';
import { createSignedUrls } from './createSignedUrls';

jest.mock('@/api/signedUrls', () => ({ getBulkUrls: jest.fn() }));
const ask = jest.mocked(getBulkUrls) as unknown as jest.Mock;

/**
 * The expiry lies far in the past, yet these addresses are served: age counts from the moment of
 * saving.
 */
const url = (id: string) => ({ id, audioUrl: `https://media/${id}`, expiresAtDate: new Date(0) });
const hours = (count: number) => count * 3_600_000;
const start = new Date(2027, 2, 19).getTime();
const store = fastStore('signedUrls');

beforeEach(() => {
  jest.useFakeTimers();
  store.clear();
  clock.set(start);
});
afterAll(() => {
  jest.useRealTimers();
  clock.reset();
});

it('serves an address for twelve hours, also after a restart, and then asks anew', async () => {
  createSignedUrls(store).saveSignedUrls({ a: url('a') });
  // Lets the delayed write run; without it the second instance would find an empty store.
  jest.advanceTimersByTime(2000);

  clock.set(start + hours(11.9));
  const urls = createSignedUrls(store);
  await urls.fetchAndUpdateSignedUrls([{ id: 'a' }]);
  expect(ask).not.toHaveBeenCalled();
  expect(urls.getSignedUrlsObjectForId('a')).toEqual({ audioUrl: 'https://media/a', videoUrl: undefined });

  clock.set(start + hours(12.1));
  expect(urls.getSignedUrlsObjectForId('a')).toBeUndefined();
  expect(createSignedUrls(store).getSignedUrlsObjectForId('a')).toBeUndefined();
  ask.mockResolvedValue({ a: url('new') });
  await urls.fetchAndUpdateSignedUrls([{ id: 'a' }]);
  expect(urls.getSignedUrlsObjectForId('a')?.audioUrl).toBe('https://media/new');
});

it('keeps the newest 300 on the device', () => {
  const urls = createSignedUrls(store);
  // The saves lie one second apart, so l0 is the oldest. Of 350 entries l0 to l49 are dropped and
  // l50 to l349 stay.
  for (let index = 0; index < 350; index += 1) {
    clock.set(start + index * 1000);
    urls.saveSignedUrls({ [`l${index}`]: url(`l${index}`) });
  }
  jest.advanceTimersByTime(2000);
  const restarted = createSignedUrls(store);
  const served = (id: string) => !!restarted.getSignedUrlsObjectForId(id);
  expect([served('l49'), served('l50'), served('l349')]).toEqual([false, true, true]);
});

it('starts empty from a text that is broken', () => {
  store.set('urls', '{"data":');
  expect(createSignedUrls(store).getSignedUrlsObjectForId('a')).toBeUndefined();
});
