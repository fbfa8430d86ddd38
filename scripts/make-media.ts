/**
 * Makes the committed sound and video files and the table of their lengths: `npx tsx scripts/make-media.ts`.
 * Needs espeak-ng and ffmpeg. Each line is spoken into a file of its own, and the pauses between them are
 * stretched until the whole has its length: so the timed transcript agrees with the sound.
 */
import { execFileSync, spawn } from 'child_process';
import { mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from 'fs';
import { tmpdir } from 'os';
import { join } from 'path';

import { format, resolveConfig } from 'prettier';

import {
  below,
  createCanvas,
  disc,
  fill,
  glow,
  hex,
  mix,
  shape,
  type Canvas,
} from '../backend/pictures/canvas';
import { palettes } from '../backend/pictures/palettes';
import { createRandom } from '../backend/pictures/random';

const target = join(__dirname, '../backend/media');
const work = mkdtempSync(join(tmpdir(), 'kelo-media-'));
const rate = 22050;

type Voice = { name: string; speed: number; pitch: number };
const voices = {
  host: { name: 'en-gb-x-rp+f4', speed: 142, pitch: 44 },
  guest: { name: 'en-us+m7', speed: 146, pitch: 42 },
} satisfies Record<string, Voice>;

type Speech = { seconds: number; voice: Voice; lines: string[] };

const speeches: Record<string, Speech> = {
  'steps.mp3': {
    seconds: 75,
    voice: voices.host,
    lines: [
      'Hello, and welcome. Today is about small steps.',
      'Think of the longest road you have ever walked.',
      'You did not see its end from the door.',
      'You saw a corner, a tree, perhaps a bend.',
      'Big goals are the same. They hide behind the hill.',
      'So we stare at the hill, and stay where we are.',
      'Try something kinder. Choose a step you cannot fail.',
      'One page. One call. One glass of water.',
      'Make it so small that doubt has nothing to say.',
      'Then do it at the same hour, in the same place.',
      'After a week, nobody will notice. That is fine.',
      'After a month, you will notice.',
      'After a year, people will call it luck.',
      'If you miss a day, do not walk back to the start.',
      'Take the next step from where you stand.',
      'That is all for today. Go gently, and keep going.',
    ],
  },
  'no.mp3': {
    seconds: 40,
    voice: voices.guest,
    lines: [
      'A kind no is still a no.',
      'Say it early, while it is small and easy to carry.',
      'Begin with thanks. Somebody thought of you.',
      'Then say the word itself, once, without a story.',
      'Every excuse you add is a door left open.',
      'If you can, offer something true: another day, another name.',
      'Then let the silence be. It is not yours to fill.',
      'A clear no keeps room for what you chose.',
      'Today, practise with something small.',
    ],
  },
  'hours.mp3': {
    seconds: 30,
    voice: voices.host,
    lines: [
      'Find three quiet hours this week, and name them.',
      'Write them down, like a friend you would not cancel.',
      'Leave the phone in another room.',
      'Choose one piece of work that matters to you.',
      'The first half hour will feel slow. Stay.',
      'Somewhere in the second hour, the noise grows thin.',
      'Note where you stopped, and come back tomorrow.',
    ],
  },
  'hello.mp3': {
    seconds: 15,
    voice: voices.host,
    lines: [
      'Hello. This one is very short.',
      'Put both feet on the floor.',
      'Breathe in slowly, and out more slowly still.',
      'That was it. You have begun.',
    ],
  },
  'unlock.mp3': {
    seconds: 20,
    voice: voices.guest,
    lines: [
      'Welcome to Kelo. You have just made a decision.',
      'Most people wait until they feel ready.',
      'You can begin before that.',
      'Ten minutes a day will turn a life by a few degrees.',
      'Give it a year, and you land somewhere else.',
    ],
  },
};

const narrations: Record<string, Speech> = {
  'wide.mp4': {
    seconds: 20,
    voice: voices.host,
    lines: [
      'Look at the water for a moment.',
      'A wide river never hurries, and it still arrives.',
      'Give your day one direction.',
      'Then let the rest flow around it.',
    ],
  },
  'tall.mp4': {
    seconds: 12,
    voice: voices.guest,
    lines: [
      'Here is one thing to try today.',
      'Ask a better question.',
      'Then wait three seconds longer than feels easy.',
    ],
  },
};

const run = (program: string, args: string[]) =>
  execFileSync(program, args, { stdio: ['ignore', 'ignore', 'inherit'] });

/** The samples of one spoken line, without the silence around it. */
function speak(text: string, { name, speed, pitch }: Voice) {
  const file = join(work, 'line.wav');
  run('espeak-ng', ['-v', name, '-s', String(speed), '-p', String(pitch), '-w', file, text]);
  const wave = readFileSync(file);
  const data = wave.subarray(wave.indexOf('data') + 8);
  const samples = new Int16Array(data.buffer.slice(data.byteOffset, data.byteOffset + (data.length & ~1)));
  const loud = (sample: number) => Math.abs(sample) > 120;
  return samples.subarray(samples.findIndex(loud), samples.length - [...samples].reverse().findIndex(loud));
}

function clock(seconds: number) {
  const hundredths = Math.round(seconds * 100);
  const two = (value: number) => String(Math.floor(value)).padStart(2, '0');
  return `${two(hundredths / 6000)}:${two((hundredths / 100) % 60)}.${two(hundredths % 100)}`;
}

/** Speaks all lines into one wave file and gives the times at which they begin. */
function record({ seconds, voice, lines }: Speech, file: string) {
  const spoken = lines.map((line) => speak(line, voice));
  const before = 0.5;
  const after = 1.1;
  const silence = seconds - before - after - spoken.reduce((sum, { length }) => sum + length / rate, 0);
  const pause = silence / (lines.length - 1);
  if (pause < 0.25)
    throw new Error(`${file}: the lines need ${((0.25 - pause) * (lines.length - 1)).toFixed(1)} s more`);
  const all = new Int16Array(seconds * rate);
  let at = before;
  const transcript = lines.map((line, index) => {
    const begins = at;
    all.set(spoken[index], Math.floor(at * rate));
    at += spoken[index].length / rate + pause;
    return `[${clock(begins)}]${line}`;
  });
  writeFileSync(file, Buffer.from(all.buffer));
  return transcript.join('\n');
}

/** A soft chord under the voice, and a little room around it. */
function sound(seconds: number) {
  const chord = (notes: number[]) => notes.map((note) => `sin(2*PI*${note}*t)`).join('+');
  const swell = `(0.5+0.5*cos(2*PI*t/15))`;
  const pad = `0.011*((${chord([110, 164.8, 220, 277.2])})*${swell}+(${chord([98, 146.8, 196, 246.9])})*(1-${swell}))`;
  return [
    `[0:a]highpass=f=90,lowpass=f=7200,equalizer=f=220:t=q:w=1:g=2.5,equalizer=f=3200:t=q:w=1:g=-2,acompressor=threshold=0.12:ratio=3:attack=8:release=120:makeup=1.6,aecho=0.9:0.5:38|61:0.10|0.06[voice]`,
    `aevalsrc='${pad}':s=${rate}:d=${seconds},lowpass=f=900,afade=t=in:d=1.5,afade=t=out:st=${seconds - 1.6}:d=1.6[pad]`,
    `[voice][pad]amix=inputs=2:normalize=0:duration=shortest,volume=9dB,alimiter=limit=0.9:level=0[out]`,
  ].join(';');
}

const raw = (file: string) => ['-f', 's16le', '-ar', String(rate), '-ac', '1', '-i', file];

/* Moving scenes: a river in the morning, and a lantern rising over hills at night. */

const wave = (x: number, shift: number, high: number) =>
  high *
  (Math.sin(x * 1.7 + shift) * 0.6 +
    Math.sin(x * 4.1 - shift * 1.3) * 0.3 +
    Math.sin(x * 8.7 + shift * 2) * 0.1);

function river(canvas: Canvas, part: number) {
  const { width, height } = canvas;
  const [day] = palettes.financial;
  const dawn = palettes.emotional[1];
  const warm = 0.75 - part * 0.55;
  const sky = day.sky.map((colour, index) => mix(colour, dawn.sky[index], warm));
  const land = day.land.map((colour, index) => mix(colour, dawn.land[index], warm * 0.5));
  const horizon = height * 0.56;
  const sunX = width * 0.62;
  const sunY = horizon - height * (0.02 + part * 0.2);
  fill(canvas, [...sky, sky[3]]);
  glow(canvas, sunX, sunY, height * 0.75, day.light, 0.5);
  disc(canvas, sunX, sunY, height * 0.085, day.light, { soft: 2 });
  for (const [index, y] of [0.16, 0.25, 0.33].entries()) {
    const x = ((0.12 + index * 0.37 + part * (0.05 + index * 0.02)) % 1.2) * width;
    for (const [dx, size] of [
      [-1.1, 0.6],
      [0, 1],
      [1.2, 0.7],
    ])
      shape(
        canvas,
        [x - width * 0.2, height * y - 30, x + width * 0.2, height * y + 30],
        (px, py) => Math.hypot((px - x - dx * height * 0.07) / 3.4, py - height * y) - height * 0.017 * size,
        [255, 255, 255],
        { alpha: 0.42, soft: 5 },
      );
  }
  [0, 1].forEach((row) =>
    below(
      canvas,
      (x) =>
        horizon -
        height * (0.055 - row * 0.03) -
        wave((x / width) * 2.4 + row * 2, row * 3 + 1, height * 0.05),
      [land[row], sky[3]],
      height * 0.25,
    ),
  );
  below(canvas, () => horizon, [mix(sky[2], land[0], 0.3), land[1], land[2], land[3]], height * 0.5);
  for (let row = 0; row < 26; row++) {
    const near = row / 26;
    const y = horizon + (height - horizon) * (0.02 + near * near * 0.95);
    const drift = Math.sin(part * 25 + row * 2.4) * width * 0.012 * (1 + near * 3);
    const half = height * (0.1 + near * 0.1) * (0.6 + 0.4 * Math.sin(row * 5.1 + part * 31));
    const thick = 0.7 + near * 2.4;
    const x = sunX + drift;
    shape(
      canvas,
      [x - half, y - thick, x + half, y + thick],
      (px, py) => Math.hypot(Math.max(0, Math.abs(px - x) - half + thick), py - y) - thick,
      day.light,
      { alpha: 0.62 - near * 0.35 },
    );
  }
  // A small boat crosses from left to right.
  const boatX = width * (0.14 + part * 0.3);
  const boatY = height * 0.735 + Math.sin(part * 30) * 1.2;
  const size = height * 0.17;
  shape(
    canvas,
    [boatX - size, boatY - size, boatX + size, boatY],
    (px, py) => {
      const down = (py - boatY + size) / size;
      if (down < 0 || down > 0.93) return size;
      return Math.abs(px - boatX) - (px > boatX ? Math.sin(down * 1.7) * 0.48 : down * 0.32) * size;
    },
    (px) => (px > boatX ? day.light : mix(day.light, land[1], 0.35)),
  );
  shape(
    canvas,
    [boatX - size * 0.6, boatY - size * 0.05, boatX + size * 0.7, boatY + size * 0.14],
    (px, py) =>
      Math.max(
        boatY - size * 0.05 - py,
        Math.abs(px - boatX) + (py - boatY) * 1.4 - size * 0.52,
        py - boatY - size * 0.1,
      ),
    land[3],
  );
  [0.86, 0.94].forEach((base, row) =>
    below(
      canvas,
      (x) => height * base - wave((x / width) * 5, part * (9 - row * 17), height * 0.016),
      [land[2 + row], land[3]],
      height * 0.2,
      0.8,
    ),
  );
}

function lanterns(canvas: Canvas, part: number) {
  const { width, height } = canvas;
  const night = palettes.relationship[2];
  const warm = hex('#ffc774');
  fill(canvas, [night.sky[0], night.sky[1], night.sky[2], night.sky[3]]);
  const random = createRandom('stars');
  for (let star = 0; star < 70; star++) {
    const shine = 0.35 + 0.3 * Math.sin(star * 3.7 + part * 18);
    disc(canvas, random() * width, random() * height * 0.6, 0.6 + random() * 0.6, [255, 255, 255], {
      alpha: shine,
      soft: 1.3,
    });
  }
  [0, 1, 2].forEach((row) =>
    below(
      canvas,
      (x) =>
        height * (0.68 + row * 0.1) -
        wave((x / width) * 2 + row * 3, row * 2 + part * 0.25 * (row + 1), height * 0.045),
      [night.land[row + 1], night.land[Math.min(row + 2, 3)]],
      height * 0.25,
    ),
  );
  for (let index = 6; index >= 0; index--) {
    const size = width * (0.035 + (6 - index) * 0.0135);
    const x = width * (0.5 + Math.sin(index * 2.3) * 0.33 + Math.sin(part * 5 + index) * 0.018);
    const y = height * (0.9 - ((index * 0.137 + part * (0.34 + (6 - index) * 0.03)) % 0.95));
    glow(canvas, x, y, size * 4, warm, 0.5);
    shape(
      canvas,
      [x - size, y - size * 1.3, x + size, y + size * 1.3],
      (px, py) =>
        Math.max(Math.abs(px - x) - size * (0.78 - ((py - y) / size) * 0.16), Math.abs(py - y) - size * 1.1) +
        size * 0.05,
      (_, py) => mix(hex('#fff0c2'), hex('#f08a4b'), Math.min(1, Math.max(0, 0.55 - (py - y) / size / 2.2))),
    );
  }
}

const films = {
  'wide.mp4': { width: 640, height: 360, paint: river },
  'tall.mp4': { width: 360, height: 640, paint: lanterns },
};

async function film(name: keyof typeof films, wav: string, seconds: number) {
  const { width, height, paint } = films[name];
  const frames = 24;
  const encoder = spawn(
    'ffmpeg',
    [
      ...['-y', '-loglevel', 'error', ...raw(wav)],
      ...[
        '-f',
        'rawvideo',
        '-pix_fmt',
        'rgb24',
        '-s',
        `${width}x${height}`,
        '-r',
        String(frames),
        '-i',
        'pipe:3',
      ],
      ...['-filter_complex', sound(seconds), '-map', '1:v', '-map', '[out]'],
      ...[
        '-c:v',
        'libx264',
        '-profile:v',
        'baseline',
        '-pix_fmt',
        'yuv420p',
        '-preset',
        'veryslow',
        '-crf',
        '27',
      ],
      ...['-g', String(frames * 2), '-c:a', 'aac', '-b:a', '40k', '-ar', '44100', '-t', String(seconds)],
      ...['-movflags', '+faststart', join(target, name)],
    ],
    { stdio: ['ignore', 'ignore', 'inherit', 'pipe'] },
  );
  const pipe = encoder.stdio[3] as import('stream').Writable;
  const ended = new Promise((resolve) => encoder.on('close', resolve));
  for (let frame = 0; frame < seconds * frames; frame++) {
    const canvas = createCanvas(width, height);
    paint(canvas, frame / (seconds * frames));
    if (!pipe.write(Buffer.from(canvas.pixels.buffer)))
      await new Promise((resolve) => pipe.once('drain', resolve));
  }
  pipe.end();
  await ended;
}

async function main() {
  const wav = join(work, 'all.raw');
  const files: Record<string, { seconds: number; bytes: number; transcript: string }> = {};
  const note = (name: string, seconds: number, transcript: string) => {
    files[name] = { seconds, bytes: statSync(join(target, name)).size, transcript };
    console.log(name, seconds, files[name].bytes);
  };
  for (const [name, speech] of Object.entries(speeches)) {
    const transcript = record(speech, wav);
    run('ffmpeg', [
      ...['-y', '-loglevel', 'error', ...raw(wav), '-filter_complex', sound(speech.seconds), '-map', '[out]'],
      ...[
        '-c:a',
        'libmp3lame',
        '-b:a',
        '32k',
        '-ac',
        '1',
        '-ar',
        String(rate),
        '-write_xing',
        '0',
        '-id3v2_version',
        '0',
      ],
      join(target, name),
    ]);
    note(name, speech.seconds, transcript);
  }
  for (const [name, speech] of Object.entries(narrations)) {
    const transcript = record(speech, wav);
    await film(name as keyof typeof films, wav, speech.seconds);
    note(name, speech.seconds, transcript);
  }
  const table = `/** Made by scripts/make-media.ts together with the files beside it. */
    export type MediaFile = { seconds: number; bytes: number; transcript: string };
    export const mediaFiles = ${JSON.stringify(files)} satisfies Record<string, MediaFile>;
    export type MediaName = keyof typeof mediaFiles;`;
  const out = join(target, 'files.ts');
  writeFileSync(out, await format(table, { ...(await resolveConfig(out)), parser: 'typescript' }));
  rmSync(work, { recursive: true });
}

void main();
