/*
 * Holds the media table against the files beside it: both must name the same files, and size and
 * length must agree. It also checks that a film's index lies before its data and that transcript
 * times never fall.
 */
import { readdirSync, readFileSync } from 'fs';

import { mediaFiles } from './files';

const read = (name: string) => readFileSync(`${__dirname}/${name}`);

/** Speech is kept at a constant 32 kbit/s; films say their length in their header. */
function seconds(name: string, file: Buffer) {
  // 300304 bytes give 75.08 seconds, within the 0.2 allowed around the 75 in the table.
  if (name.endsWith('.mp3')) return (file.length * 8) / 32_000;
  // `indexOf` finds the box's name, so 4 more skips it. After version, flags and two 32-bit dates
  // come the time scale at 12 and the duration at 16; dividing them gives seconds.
  const header = file.indexOf('mvhd') + 4;
  return file.readUInt32BE(header + 16) / file.readUInt32BE(header + 12);
}

test('the table knows every file as it is', () => {
  const names = readdirSync(__dirname).filter((name) => /\.mp[34]$/.test(name));
  expect(Object.keys(mediaFiles).sort()).toEqual(names.sort());
  for (const [name, { seconds: length, bytes }] of Object.entries(mediaFiles)) {
    const file = read(name);
    // The name stands on both sides so that a failure tells which file it was.
    expect([name, file.length]).toEqual([name, bytes]);
    expect(Math.abs(seconds(name, file) - length)).toBeLessThan(0.2);
  }
});

test('films begin to play before they are loaded whole', () => {
  const film = read('wide.mp4');
  expect(film.indexOf('moov')).toBeLessThan(film.indexOf('mdat'));
});

test.each(Object.entries(mediaFiles))(
  'the transcript of %s follows the sound',
  (_, { seconds: length, transcript }) => {
    const times = transcript.split('\n').map((line) => {
      // A line that does not match leaves `text` undefined and fails at the next check, before its
      // time is used.
      const [, minutes, rest, text] = /^\[(\d\d):(\d\d\.\d\d)\](\S.*)$/.exec(line) ?? [];
      expect(text).toBeTruthy();
      return Number(minutes) * 60 + Number(rest);
    });
    expect(times).toEqual([...times].sort((a, b) => a - b));
    expect(times.at(-1)).toBeLessThan(length);
  },
);
