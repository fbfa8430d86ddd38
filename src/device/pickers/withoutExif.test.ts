/*
 * Builds tiny JPEGs by hand and checks that `withoutExif` drops the camera's notes and leaves
 * every other byte in place.
 */
import { withoutExif } from './withoutExif';

/**
 * The length after the marker counts its own two bytes: "JFIF" has 4, so 6 is written. The high
 * byte is fixed at 0, which limits a text to 253 bytes.
 */
const part = (marker: number, text: string) => {
  const body = Buffer.from(text, 'latin1');
  return Buffer.concat([Buffer.from([0xff, marker, 0, body.length + 2]), body]);
};
const start = Buffer.from([0xff, 0xd8]);
// The bytes of the picture itself may look like the beginning of a part: they have to stay.
const picture = Buffer.concat([part(0xda, 'scan'), part(0xe1, 'light'), Buffer.from([0xff, 0xd9])]);

it('takes what the camera noted out of a JPEG, and nothing else', () => {
  const frame = part(0xe0, 'JFIF');
  const tables = part(0xdb, 'tables');
  // Two parts of notes with tables between them show that the search goes on after the first.
  const taken = Buffer.concat([start, frame, part(0xe1, 'Exif 46.2 N'), tables, part(0xe1, 'xap'), picture]);
  expect(Buffer.from(withoutExif(taken))).toEqual(Buffer.concat([start, frame, tables, picture]));
});

// The broken part announces 8 bytes after its marker, but only 4 are there.
it.each([
  ['another kind of picture', Buffer.from('\x89PNG\r\n\x1a\n', 'latin1')],
  ['a JPEG that breaks off', Buffer.concat([start, part(0xdb, 'tables').subarray(0, 6)])],
])('leaves %s as it is', (_, file) => {
  expect(Buffer.from(withoutExif(file))).toEqual(file);
});
