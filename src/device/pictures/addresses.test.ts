/*
 * Checks how stored paths become addresses, and how mixed sources become one list to try.
 */
import { PUBLIC_BUCKET } from '@/defines';
import { candidates, pictureUrl, thumbUrl } from '@/device/pictures/addresses';

it('finds a picture and its small version beside it', () => {
  expect(pictureUrl('covers/sleep.jpg')).toBe(`${PUBLIC_BUCKET}covers/sleep.jpg`);
  expect(thumbUrl('covers/sleep.jpg')).toBe(`${PUBLIC_BUCKET}covers/thumb-sleep.jpg`);
  expect(thumbUrl('sleep.jpg')).toBe(`${PUBLIC_BUCKET}thumb-sleep.jpg`);
});

// An empty path must not give the bare address of the bucket, which would look like a picture.
it.each([undefined, null, ''])('gives no address for the path %p', (path) => {
  expect(pictureUrl(path)).toBeUndefined();
  expect(thumbUrl(path)).toBeUndefined();
});

it('tries what is given in its order, each once', () => {
  // Text and `uri` objects end up as the same kind of entry, and the second "a.jpg" falls out
  // while the first keeps its place. The number 7, a packaged file, stays a number.
  expect(candidates([undefined, 'a.jpg', { uri: 'b.jpg' }, null, 'a.jpg', 7])).toEqual(['a.jpg', 'b.jpg', 7]);
  expect(candidates('')).toEqual([]);
});
