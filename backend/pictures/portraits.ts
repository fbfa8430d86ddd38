/*
 * Paints a head and shoulders in layers from back to front: sky, hair behind, shoulders and neck,
 * face, beard, front hair, and last the eyes, glasses and mouth. The random choices come before
 * the figure, in a fixed order, so one more or one less changes what follows for the same seed.
 * Measures are shares of the picture's sides or of `head`, which keeps a small portrait like the
 * large one.
 */
import { below, disc, ellipse, fill, hex, mix, shape, type Canvas, type Colour } from './canvas';
import { allPalettes } from './palettes';
import { pick, type Random } from './random';

const skins = ['#f6d3b8', '#eebf9c', '#d99e76', '#b97a52', '#8d5636', '#6b3f2a'].map(hex);
const hairs = ['#2a1d1a', '#4a2e22', '#7a4a2b', '#b5803f', '#c9c3bb', '#8e3b24', '#1c1f2b'].map(hex);
const clothes = ['#27496d', '#2f6f62', '#b4513f', '#c98a2b', '#6c4a78', '#e8e0d2', '#3b4252', '#a8577a'].map(
  hex,
);

const dark: Colour = [45, 30, 32];

/** Whose hair is short, as the demo world's people have it. */
const short =
  /bruno|dario|farid|hugo|joon|otto|ivo|henrik|rafiq|cosmo|jonas|pavel|felix|theo|sami|tech_vc|wall_street|milo|arlo|tomas|idris|ruben|kofi|emil|hanno/;

/** A friendly bust: everybody gets their own skin, hair, clothes and light. */
export function portrait(canvas: Canvas, random: Random, path: string) {
  const { width, height } = canvas;
  const u = Math.min(width, height);
  const palette = pick(random, allPalettes);
  const skin = pick(random, skins);
  const hair = pick(random, hairs);
  const cloth = pick(random, clothes);
  // Styles 0 to 4 are the longer ones, 5 to 7 the short ones. Either way one random number is
  // used: 0.5 gives 6 for a name in the list and 2 for the rest.
  const style = short.test(path) ? 5 + Math.floor(random() * 3) : Math.floor(random() * 5);
  // Long styles stop before the second half, so they use one random number less.
  const beard = style >= 5 && random() < 0.55;
  const glasses = random() < 0.28;
  const x = width / 2;
  const y = height * 0.45;
  // Half the width of the face, and the unit for nearly everything on it.
  const head = u * 0.165;
  const shade = mix(skin, [120, 52, 44], 0.3);

  fill(canvas, [palette.sky[1], palette.sky[2], palette.sky[3]]);
  disc(canvas, x + u * (random() - 0.5) * 0.3, y - u * 0.04, u * 0.34, palette.light, { alpha: 0.35 });

  // Sizes and shifts are in heads. These shapes have to come before shoulders and face, which
  // cover their middle.
  const back = (wide: number, high: number, dx = 0, dy = 0) =>
    ellipse(canvas, x + dx * head, y + dy * head, wide * head, high * head, hair);
  // Hair that falls behind the shoulders.
  if (style === 0) back(1.32, 2.0, 0, 0.62);
  if (style === 1) back(1.34, 1.45, 0, 0.18);
  if (style === 2) {
    disc(canvas, x, y - head * 1.62, head * 0.55, hair);
    back(1.1, 1.15, 0, -0.2);
  }
  if (style === 3)
    for (let curl = 0; curl < 15; curl++) {
      // Fifteen curls run from 0.82 to 2.18 half turns. As y grows downwards, 1.5 is the crown,
      // where curl 7 sits.
      const angle = Math.PI * (0.82 + (curl / 14) * 1.36);
      disc(
        canvas,
        x + Math.cos(angle) * head * 1.12,
        y - head * 0.1 + Math.sin(angle) * head * 1.2,
        head * 0.46,
        hair,
      );
    }
  if (style === 4) {
    back(1.16, 1.2, 0, -0.12);
    ellipse(canvas, x + head * 1.2, y + head * 0.75, head * 0.34, head * 1.15, hair, { turn: -0.22 });
  }

  // Shoulders, neck, collar.
  const shoulders = (px: number) => height * 0.735 + Math.abs((px - x) / (u * 0.34)) ** 2.6 * u * 0.13;
  below(canvas, shoulders, [mix(cloth, palette.light, 0.12), mix(cloth, dark, 0.18)], height * 0.3);
  ellipse(canvas, x, height * 0.735, u * 0.105, u * 0.055, shade);
  shape(
    canvas,
    [x - u * 0.07, y, x + u * 0.07, height * 0.75],
    (px, py) => Math.max(Math.abs(px - x) - u * 0.064, py - height * 0.75),
    shade,
  );
  ellipse(canvas, x, height * 0.742, u * 0.064, u * 0.03, shade);

  // Ears, head, blush.
  for (const side of [-1, 1])
    ellipse(canvas, x + side * head * 0.99, y + head * 0.14, head * 0.16, head * 0.24, mix(skin, shade, 0.5));
  // Comes after ears and neck to hide the inner half of the ears and the neck's upper end.
  ellipse(canvas, x, y + head * 0.06, head, head * 1.24, skin);
  for (const side of [-1, 1])
    disc(canvas, x + side * head * 0.55, y + head * 0.48, head * 0.24, mix(skin, [226, 92, 84], 0.5), {
      alpha: 0.35,
      soft: head * 0.2,
    });

  if (beard)
    shape(
      canvas,
      [x - head * 1.1, y, x + head * 1.1, y + head * 1.5],
      (px, py) => {
        const inside = Math.hypot((px - x) / (head * 1.02), (py - y - head * 0.08) / (head * 1.32)) - 1;
        // Below zero under the beard's upper edge, which lies 0.6 heads below `y` in the middle
        // and climbs to about 0.16 at the sides.
        const cheek = y + head * (0.38 + 0.22 * Math.cos(((px - x) / head) * 3.1)) - py;
        // The larger of two distances is inside only where both are, so the beard is the part of
        // the oval below the cheek line.
        return Math.max(inside * head, cheek);
      },
      hair,
    );

  // The front of the hair follows the head and leaves the face free.
  const front = (line: (part: number) => number, grow = 1.06) =>
    shape(
      canvas,
      [x - head * 1.25, y - head * 1.6, x + head * 1.25, y + head * 0.5],
      (px, py) => {
        const outside =
          (Math.hypot((px - x) / (head * grow), (py - y - head * 0.04) / (head * 1.3)) - 1) * head;
        // `line` gives the lower edge of the hair in heads from `y`, negative being up, for a
        // `part` of -1 to 1 across the face.
        return Math.max(outside, py - y - head * line((px - x) / head));
      },
      hair,
    );
  // The edge is 0.9 heads above `y` in the middle and about 0.32 below it at the sides, so it
  // frames the face like a curtain.
  if (style === 0) front((part) => -0.62 - Math.cos(part * 1.7) * 0.28 + Math.abs(part) ** 3 * 0.9);
  if (style === 1) front((part) => -0.5 + Math.abs(part) ** 4 * 0.55);
  if (style === 2) front((part) => -0.86 + part * part * 0.62);
  if (style === 3) front((part) => -0.66 + Math.sin(part * 9) * 0.05 + part * part * 0.3);
  if (style === 4) front((part) => -0.72 - part * 0.34 + Math.abs(part) ** 3 * 0.4);
  if (style === 5) front((part) => -0.78 + part * 0.22 + Math.abs(part) ** 5 * 0.5, 1.04);
  if (style === 6) {
    front((part) => -0.7 + Math.abs(part) ** 5 * 0.6, 1.05);
    // A tilted tuft on top of the short hair.
    ellipse(canvas, x + head * 0.15, y - head * 1.13, head * 0.86, head * 0.36, hair, { turn: -0.16 });
  }
  // Style 7 is bald.

  // Eyes, brows and a smile.
  for (const side of [-1, 1]) {
    const eye = x + side * head * 0.4;
    ellipse(canvas, eye, y + head * 0.12, head * 0.075, head * 0.1, dark);
    disc(canvas, eye + head * 0.025, y + head * 0.085, head * 0.026, [255, 255, 255]);
    // The brow is a thin band along a parabola: highest above the eye, about 0.05 heads lower at
    // its ends, and cut off 0.19 heads to either side.
    shape(
      canvas,
      [eye - head * 0.22, y - head * 0.3, eye + head * 0.22, y],
      (px, py) =>
        Math.max(
          Math.abs(py - y + head * 0.2 - ((px - eye) / head) ** 2 * head * 1.5) - head * 0.032,
          Math.abs(px - eye) - head * 0.19,
        ),
      mix(hair, dark, 0.4),
    );
    if (glasses)
      shape(
        canvas,
        [eye - head * 0.4, y - head * 0.25, eye + head * 0.4, y + head * 0.5],
        (px, py) => Math.abs(Math.hypot(px - eye, py - y - head * 0.12) - head * 0.29) - head * 0.03,
        dark,
      );
  }
  // The bridge has no sideways limit of its own; the box ends it where it meets the rims.
  if (glasses)
    shape(
      canvas,
      [x - head * 0.13, y, x + head * 0.13, y + head * 0.2],
      (_, py) => Math.abs(py - y - head * 0.08) - head * 0.026,
      dark,
    );
  ellipse(canvas, x, y + head * 0.42, head * 0.1, head * 0.065, shade, { alpha: 0.8 });
  const mouth = y + head * 0.62;
  // A circle centred above `mouth` and cut off level there leaves its lower slice, a smile with a
  // straight upper edge.
  shape(
    canvas,
    [x - head * 0.34, mouth - head * 0.1, x + head * 0.34, mouth + head * 0.3],
    (px, py) => Math.max(Math.hypot(px - x, py - mouth + head * 0.12) - head * 0.33, mouth - py),
    beard ? [250, 240, 232] : mix([168, 52, 52], skin, 0.12),
  );
}
