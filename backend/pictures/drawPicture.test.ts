/*
 * Asks for pictures by path and looks at the bytes that come back: the size by folder and name,
 * two icons that must differ, and undefined where there is no picture.
 */
import { drawPicture } from './drawPicture';

async function size(path: string) {
  const picture = await drawPicture(path);
  expect(picture?.subarray(1, 4).toString()).toBe('PNG');
  // Eight bytes of signature, then length and type of the first chunk, put the width at 16 and the
  // height at 20.
  return [picture?.readUInt32BE(16), picture?.readUInt32BE(20)];
}

test('folder and name decide the size', async () => {
  expect(await size('covers-physical/energy-1.png')).toEqual([800, 800]);
  expect(await size('covers-physical/thumb-energy-1.png')).toEqual([240, 240]);
  expect(await size('onboarding/welcome.png')).toEqual([480, 860]);
});

test('a chosen pillar looks different from one that is not', async () => {
  const [plain, selected] = await Promise.all(
    ['pillars/physical.png', 'pillars/physical-selected.png'].map(drawPicture),
  );
  expect(plain && selected && plain.equals(selected)).toBe(false);
});

test.each(['missing/cover.png', 'covers/film.mp4', ''])('there is no picture at "%s"', async (path) => {
  expect(await drawPicture(path)).toBeUndefined();
});
