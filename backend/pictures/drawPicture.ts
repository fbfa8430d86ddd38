import { readFile } from 'node:fs/promises';
import { join } from 'node:path';

import { createCanvas, disc, hex, mix, ring, type Canvas } from './canvas';
import { allPalettes, palettes, type Palette } from './palettes';
import { encodePng } from './png';
import { portrait } from './portraits';
import { createRandom, pick, type Random } from './random';
import { background, scenes } from './scenes';

type Painter = (canvas: Canvas, random: Random, path: string) => void;
type Kind = { size: [width: number, height: number]; paint: Painter };

const unit = (canvas: Canvas) => Math.min(canvas.width, canvas.height);

/** Names such as `covers-physical` bring the pillar's colours along. */
const paletteFor = (path: string, random: Random): Palette =>
  pick(random, palettes[Object.keys(palettes).find((pillar) => path.includes(pillar)) ?? ''] ?? allPalettes);

const cover: Painter = (canvas, random, path) => {
  const palette = paletteFor(path, random);
  pick(random, scenes)(canvas, palette, random, unit(canvas));
};

/** A person looks the same in every folder: the first name decides. */
const person: Painter = (canvas, _, path) => {
  const [firstName] = (path.split('/').at(-1) ?? path).split(/[-.]/);
  portrait(canvas, createRandom(firstName), firstName);
};

const backdrop: Painter = (canvas, random, path) =>
  background(canvas, paletteFor(path, random), random, unit(canvas));

const kinds: Record<string, Kind> = {
  cover: { size: [800, 800], paint: cover },
  wide: { size: [800, 600], paint: cover },
  tall: { size: [600, 800], paint: cover },
  portrait: { size: [600, 600], paint: person },
  background: { size: [480, 860], paint: backdrop },
};

/** The folder tells the kind; the longest that fits wins, and everything else is a cover. */
const folders: [start: string, kind: keyof typeof kinds][] = [
  ['portraits/', 'portrait'],
  ['famous-people/', 'portrait'],
  ['onboarding/avatars/', 'portrait'],
  ['onboarding/video-previews/', 'tall'],
  ['onboarding/', 'background'],
  ['backgrounds/', 'background'],
  ['wide/', 'wide'],
  ['tall/', 'tall'],
];

const thumbSize = 240;

/**
 * Drawn by hand: the sign-in picture that the application also carries with it, three pages of the onboarding, and the
 * pillars' icons.
 */
const given: Record<string, string> = {
  'onboarding/signup-intro.png': 'assets/onboarding/onboarding-background.webp',
  'onboarding/breakscreen-welcome.png': 'backend/pictures/breakscreen-welcome.webp',
  'onboarding/breakscreen-pre-pillar.png': 'backend/pictures/breakscreen-pre-pillar.webp',
  'onboarding/breakscreen-post-goal.png': 'backend/pictures/breakscreen-post-goal.webp',
  ...Object.fromEntries(
    Object.keys(palettes).flatMap((pillar) =>
      [pillar, `${pillar}-selected`].map((icon) => [
        `pillars/${icon}.png`,
        `backend/pictures/pillars/${icon}.webp`,
      ]),
    ),
  ),
};

const THUMB = /(^|\/)thumb-/;

/** Where the small version of a picture lies. What was drawn by hand has none. */
export const smallVersionOf = (path: string) =>
  given[path] || THUMB.test(path) ? path : path.replace(/([^/]+)$/, 'thumb-$1');

async function draw(path: string) {
  if (given[path]) return readFile(join(__dirname, '../..', given[path]));
  const isThumb = THUMB.test(path);
  const isSelected = /-selected\.\w+$/.test(path);
  const original = path.replace(THUMB, '$1').replace(/-selected(\.\w+)$/, '$1');
  const { size, paint } = kinds[folders.find(([start]) => original.startsWith(start))?.[1] ?? 'cover'];
  const scale = isThumb ? thumbSize / Math.max(...size) : 1;
  const canvas = createCanvas(Math.round(size[0] * scale), Math.round(size[1] * scale));
  paint(canvas, createRandom(original), original);
  if (isSelected) {
    const { width, height } = canvas;
    const u = unit(canvas);
    ring(canvas, width / 2, height / 2, u * 0.475, u * 0.035, mix(hex('#1fa2f0'), [255, 255, 255], 0.15));
    disc(canvas, width * 0.82, height * 0.18, u * 0.06, hex('#1fa2f0'));
  }
  return encodePng(canvas);
}

const drawn = new Map<string, Promise<Buffer>>();
let queue: Promise<unknown> = Promise.resolve();
const most = 600;

/** A picture for every stored path, always the same one, as PNG. Nothing: there is no such picture. */
export async function drawPicture(path: string): Promise<Buffer | undefined> {
  if (path.includes('missing/') || !/\.(png|jpe?g|webp)$/i.test(path)) return undefined;
  const known = drawn.get(path);
  if (known) return known;
  // Pictures are drawn one at a time, with a pause in between: drawing blocks the whole process, and other requests
  // have to be answered too.
  const picture = queue.then(() => new Promise((next) => setImmediate(next))).then(() => draw(path));
  queue = picture.catch(() => undefined);
  if (drawn.size >= most) drawn.delete(drawn.keys().next().value as string);
  drawn.set(path, picture);
  return picture;
}
