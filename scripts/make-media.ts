/**
 * Makes the committed sound and video files and the table of their lengths: `npx tsx scripts/make-media.ts`.
 * Needs espeak-ng and ffmpeg. What is there stays; delete a file to have it made anew. Each line is spoken into a file of its own, and the pauses between them are
 * stretched until the whole has its length: so the timed transcript agrees with the sound.
 */
import { execFileSync, spawn } from 'child_process';
import { existsSync, mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from 'fs';
import { tmpdir } from 'os';
import { join } from 'path';

import { format, resolveConfig } from 'prettier';

import { createCanvas } from '../backend/pictures/canvas';
import { mediaFiles, type MediaFile } from '../backend/media/files';
import { films } from './films';

const target = join(__dirname, '../backend/media');
/**
 * Made as soon as the script starts and removed as the last step of `main`. The spoken lines and
 * the joined sound go through here, so that nothing half-made lies in `target`.
 */
const work = mkdtempSync(join(tmpdir(), 'kelo-media-'));
/**
 * Samples per second. What `speak` reads is copied into the whole without resampling, so this must
 * be the rate at which espeak-ng writes; with another number the voices would change their pitch
 * and the times in the transcript would be wrong.
 */
const rate = 22050;

type Voice = { name: string; speed: number; pitch: number };
const voices = {
  host: { name: 'en-gb-x-rp+f4', speed: 142, pitch: 44 },
  guest: { name: 'en-us+m7', speed: 146, pitch: 42 },
  ada: { name: 'en-gb-x-rp+f2', speed: 158, pitch: 52 },
  celia: { name: 'en-gb-scotland+f3', speed: 138, pitch: 38 },
  maya: { name: 'en-us+f1', speed: 128, pitch: 46 },
} satisfies Record<string, Voice>;

/**
 * `seconds` is the length of the finished file, pauses included, not that of the speech. `record`
 * fits the lines into it and throws if they are too long.
 */
type Speech = { seconds: number; voice: Voice; lines: string[] };

/**
 * The keys are the names of the files in `target`, and their order is the order in the table. A
 * changed text or voice has no effect as long as `keep` finds the old file and its entry.
 */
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

/**
 * Each key must also be a key of `films`, which paints the picture to this sound. `main` casts the
 * name, so the compiler doesn't report one that is missing there.
 */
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
  'lighthouse.mp4': {
    seconds: 12,
    voice: voices.ada,
    lines: [
      'Say what you offer in seven words.',
      'A lighthouse does not explain itself.',
      'It says one thing, and ships find home.',
    ],
  },
  'village.mp4': {
    seconds: 12,
    voice: voices.celia,
    lines: [
      'An hour before bed, put out one lamp.',
      'Then the next one.',
      'Sleep likes a house that waits for it.',
    ],
  },
  'breath.mp4': {
    seconds: 12,
    voice: voices.maya,
    lines: ['Breathe in with the light.', 'And let it sink.', 'In once more, shoulders low.', 'And out.'],
  },
};

/**
 * Waits for the program and throws if it fails, so no later step works with a missing result. No
 * shell is involved: apostrophes and commas in a spoken line arrive as they are. Errors of the
 * program stay visible, its other output is dropped.
 */
const run = (program: string, args: string[]) =>
  execFileSync(program, args, { stdio: ['ignore', 'ignore', 'inherit'] });

/** The samples of one spoken line, without the silence around it. */
function speak(text: string, { name, speed, pitch }: Voice) {
  // Each line overwrites the one before. That works because espeak-ng has ended before the file is
  // read, and the samples are in memory before the next line is spoken.
  const file = join(work, 'line.wav');
  run('espeak-ng', ['-v', name, '-s', String(speed), '-p', String(pitch), '-w', file, text]);
  const wave = readFileSync(file);
  // The word `data` opens the block of samples in a wave file; 4 bytes for the word and 4 for the
  // block's length come before the first sample.
  const data = wave.subarray(wave.indexOf('data') + 8);
  // The slice copies the bytes, so that the samples begin at offset 0: an `Int16Array` can't begin
  // at an odd offset. `& ~1` drops a last half sample, since an odd length would throw: 1001 bytes
  // become 1000, which are 500 samples.
  const samples = new Int16Array(data.buffer.slice(data.byteOffset, data.byteOffset + (data.length & ~1)));
  // About 0.4 % of the full range of 32767. What is quieter counts as silence at the ends; quiet
  // samples between two loud ones stay.
  const loud = (sample: number) => Math.abs(sample) > 120;
  // Cuts from the first loud sample to the last one. With 10 samples, of which 3 to 6 are loud,
  // the search from the end finds index 3, so the cut is `subarray(3, 7)`. Without it the silence
  // of espeak-ng would add to the pauses, and a line would be heard later than the transcript
  // says.
  return samples.subarray(samples.findIndex(loud), samples.length - [...samples].reverse().findIndex(loud));
}

/**
 * Gives minutes, seconds and hundredths: 61.234 becomes 6123 hundredths and then `01:01.23`.
 * Rounding comes before the split, so that 59.999 gives `01:00.00` and not `00:60.00`.
 */
function clock(seconds: number) {
  const hundredths = Math.round(seconds * 100);
  const two = (value: number) => String(Math.floor(value)).padStart(2, '0');
  return `${two(hundredths / 6000)}:${two((hundredths / 100) % 60)}.${two(hundredths % 100)}`;
}

/** Speaks all lines into one wave file and gives the times at which they begin. */
function record({ seconds, voice, lines }: Speech, file: string) {
  // All lines are spoken before one is placed, because the pause depends on the length of all of
  // them together.
  const spoken = lines.map((line) => speak(line, voice));
  const before = 0.5;
  const after = 1.1;
  // What is left for the pauses once the quiet start, the quiet end and the speech are taken off.
  // If four lines take 9.4 s of 15, then 15 − 0.5 − 1.1 − 9.4 = 4 s remain, and each of the three
  // gaps gets 1.33 s.
  const silence = seconds - before - after - spoken.reduce((sum, { length }) => sum + length / rate, 0);
  const pause = silence / (lines.length - 1);
  // Closer than a quarter of a second the lines would run into each other; a negative pause would
  // even lay them over one another. The message says how much to add to `seconds`: with four lines
  // and a pause of 0.15 s it is 3 × 0.1 = 0.3 s.
  if (pause < 0.25)
    throw new Error(`${file}: the lines need ${((0.25 - pause) * (lines.length - 1)).toFixed(1)} s more`);
  // Filled with zeros, so whatever no line covers is silence.
  const all = new Int16Array(seconds * rate);
  let at = before;
  // `begins` is taken before `at` moves on to the next line, so the transcript and the samples use
  // the same time. The last line ends 1.1 s before the end; a line reaching beyond the array would
  // make `set` throw.
  const transcript = lines.map((line, index) => {
    const begins = at;
    all.set(spoken[index], Math.floor(at * rate));
    at += spoken[index].length / rate + pause;
    return `[${clock(begins)}]${line}`;
  });
  // Bare samples without a header, which is why `raw` has to describe them to ffmpeg.
  writeFileSync(file, Buffer.from(all.buffer));
  return transcript.join('\n');
}

/** A soft chord under the voice, and a little room around it. */
function sound(seconds: number) {
  // Gives an ffmpeg filter graph. It takes the voice from input 0, so the sound must be the first
  // input of the command, and its result is called `[out]`, which the caller has to map.
  const chord = (notes: number[]) => notes.map((note) => `sin(2*PI*${note}*t)`).join('+');
  // Swings between 1 and 0 once in 15 seconds. The first chord is weighted with it and the second
  // with the rest, so they fade into each other: at 0 s there is only the first, at 7.5 s only the
  // second.
  const swell = `(0.5+0.5*cos(2*PI*t/15))`;
  const pad = `0.011*((${chord([110, 164.8, 220, 277.2])})*${swell}+(${chord([98, 146.8, 196, 246.9])})*(1-${swell}))`;
  // Three chains: the voice is filtered, evened out and given a short echo; the chord is made for
  // exactly `seconds` and fades out over the last 1.6 s, in a file of 20 s from 18.4 on; then both
  // are mixed. `normalize=0` keeps the voice from being turned down for the chord's sake, and the
  // limiter catches peaks after the gain.
  return [
    `[0:a]highpass=f=90,lowpass=f=7200,equalizer=f=220:t=q:w=1:g=2.5,equalizer=f=3200:t=q:w=1:g=-2,acompressor=threshold=0.12:ratio=3:attack=8:release=120:makeup=1.6,aecho=0.9:0.5:38|61:0.10|0.06[voice]`,
    `aevalsrc='${pad}':s=${rate}:d=${seconds},lowpass=f=900,afade=t=in:d=1.5,afade=t=out:st=${seconds - 1.6}:d=1.6[pad]`,
    `[voice][pad]amix=inputs=2:normalize=0:duration=shortest,volume=9dB,alimiter=limit=0.9:level=0[out]`,
  ].join(';');
}

/**
 * ffmpeg applies options to the input that follows them, so these must stand directly before their
 * `-i`.
 */
const raw = (file: string) => ['-f', 's16le', '-ar', String(rate), '-ac', '1', '-i', file];

/**
 * Paints the frames one by one and hands them to ffmpeg, which joins them with the sound of `wav`.
 * `name` chooses the painter and names the file.
 */
async function film(name: keyof typeof films, wav: string, seconds: number) {
  const { width, height, paint } = films[name];
  const frames = 24;
  // `spawn` and not `run`, because the frames are fed in while ffmpeg works. `pipe:3` is the
  // fourth entry of `stdio`. Raw video has no header either: ffmpeg cuts the stream by `width` ×
  // `height` × 3 bytes, so the canvas must have exactly this size and layout. Both sides must be
  // even for `yuv420p`.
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
  // Listens before the first frame is written, so that an early end of ffmpeg isn't missed.
  const ended = new Promise((resolve) => encoder.on('close', resolve));
  for (let frame = 0; frame < seconds * frames; frame++) {
    // A new canvas for each frame: `Buffer.from` shares the memory of the pixels, and a frame may
    // still wait in the pipe while the next one is painted.
    const canvas = createCanvas(width, height);
    // The painter gets its place in the film from 0 up to, but not including, 1: in 12 s there are
    // 288 frames, from 0/288 to 287/288.
    paint(canvas, frame / (seconds * frames));
    // `false` means that the pipe holds enough for now. Without the wait, frames would pile up in
    // memory, since painting doesn't depend on how fast ffmpeg encodes.
    if (!pipe.write(Buffer.from(canvas.pixels.buffer)))
      await new Promise((resolve) => pipe.once('drain', resolve));
  }
  // Tells ffmpeg that no more frames come. The file is complete after its end, and `note` measures
  // it right after this function.
  pipe.end();
  await ended;
}

async function main() {
  // One file for all recordings, overwritten by each `record`. So they must run one after the
  // other, each encoded before the next begins.
  const wav = join(work, 'all.raw');
  const files: Record<string, MediaFile> = {};
  const note = (name: string, seconds: number, transcript: string) => {
    files[name] = { seconds, bytes: statSync(join(target, name)).size, transcript };
    console.log(name, seconds, files[name].bytes);
  };
  const known: Record<string, MediaFile> = mediaFiles;
  // Takes over the old entry if both the entry and the file exist, because the transcript can't be
  // got back from the file alone. If one is missing, both are made anew.
  const keep = (name: string) => {
    if (!known[name] || !existsSync(join(target, name))) return false;
    files[name] = known[name];
    return true;
  };
  for (const [name, speech] of Object.entries(speeches)) {
    if (keep(name)) continue;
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
    if (keep(name)) continue;
    const transcript = record(speech, wav);
    await film(name as keyof typeof films, wav, speech.seconds);
    note(name, speech.seconds, transcript);
  }
  // Holds just the names met in this run, so an entry dropped from the lists above leaves the
  // table too. This script imports `mediaFiles` and `MediaFile` from the result, so both exports
  // must remain. `satisfies` keeps the names exact, which makes `MediaName` a union of them.
  const table = `/** Made by scripts/make-media.ts together with the files beside it. */
    export type MediaFile = { seconds: number; bytes: number; transcript: string };
    export const mediaFiles = ${JSON.stringify(files)} satisfies Record<string, MediaFile>;
    export type MediaName = keyof typeof mediaFiles;`;
  const out = join(target, 'files.ts');
  writeFileSync(out, await format(table, { ...(await resolveConfig(out)), parser: 'typescript' }));
  rmSync(work, { recursive: true });
}

void main();
