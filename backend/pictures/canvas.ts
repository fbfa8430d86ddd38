/** A small painter's kit: pixels without transparency, and brushes with soft edges that paint on them. */
export type Colour = readonly [number, number, number];
/**
 * Three bytes per pixel, row after row: the pixel at (x, y) begins at (y * width + x) * 3. The
 * clamped array rounds what is written and holds it within 0 to 255, so painters may hand it
 * fractions.
 */
export type Canvas = { width: number; height: number; pixels: Uint8ClampedArray };

export const createCanvas = (width: number, height: number): Canvas => ({
  width,
  height,
  pixels: new Uint8ClampedArray(width * height * 3),
});

/**
 * Expects `#rrggbb` and drops the first character unread: '#1fa2f0' becomes [31, 162, 240].
 */
export const hex = (text: string): Colour => {
  const value = parseInt(text.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
};

export const mix = (from: Colour, to: Colour, part: number): Colour => [
  from[0] + (to[0] - from[0]) * part,
  from[1] + (to[1] - from[1]) * part,
  from[2] + (to[2] - from[2]) * part,
];

const between = (value: number) => (value < 0 ? 0 : value > 1 ? 1 : value);

/** The colour of a gradient whose stops lie at equal distances. */
export function along(stops: readonly Colour[], part: number): Colour {
  const place = between(part) * (stops.length - 1);
  // At part 1 the place is the last stop itself, which has no neighbour, so the index stays one
  // lower and the remainder becomes 1. With four stops, 0.5 gives place 1.5, halfway between the
  // second and the third. There must be at least two stops.
  const index = Math.min(Math.floor(place), stops.length - 2);
  return mix(stops[index], stops[index + 1], place - index);
}

/** Fills everything from top to bottom. */
export function fill({ width, height, pixels }: Canvas, stops: readonly Colour[]) {
  for (let y = 0, at = 0; y < height; y++) {
    const [red, green, blue] = along(stops, y / height);
    for (let x = 0; x < width; x++) {
      pixels[at++] = red;
      pixels[at++] = green;
      pixels[at++] = blue;
    }
  }
}

/** Paints land or water: all that lies under the line `top`, fading from the first to the last colour. */
export function below(
  canvas: Canvas,
  top: (x: number) => number,
  stops: readonly Colour[],
  depth: number,
  alpha = 1,
) {
  const { width, height, pixels } = canvas;
  // The line is worked out once per column and kept, since every row below asks for it again.
  const line = new Float32Array(width);
  let highest = height;
  for (let x = 0; x < width; x++) {
    line[x] = top(x);
    if (line[x] < highest) highest = line[x];
  }
  const first = Math.max(0, Math.floor(highest));
  for (let y = first; y < height; y++) {
    // The fade starts at the highest point of the whole line, so a valley begins further along the
    // gradient than a summit. Rows deeper than `depth` keep the last colour.
    const [red, green, blue] = along(stops, (y - highest) / depth);
    for (let x = 0, at = y * width * 3; x < width; x++, at += 3) {
      // A row exactly on the line is covered by half, and one half a pixel lower in full, which
      // smooths the edge.
      const cover = between(y - line[x] + 0.5) * alpha;
      if (cover === 0) continue;
      pixels[at] += (red - pixels[at]) * cover;
      pixels[at + 1] += (green - pixels[at + 1]) * cover;
      pixels[at + 2] += (blue - pixels[at + 2]) * cover;
    }
  }
}

export type Box = readonly [left: number, top: number, right: number, bottom: number];

/** Paints what `distance` calls inside (below zero), in pixels; `soft` widens the edge. */
export function shape(
  canvas: Canvas,
  [left, top, right, bottom]: Box,
  distance: (x: number, y: number) => number,
  colour: Colour | ((x: number, y: number) => Colour),
  { alpha = 1, soft = 1 } = {},
) {
  const { width, height, pixels } = canvas;
  // The box saves work, but it also cuts: beyond it, plus `soft`, nothing is painted whatever
  // `distance` says.
  const lastX = Math.min(width, Math.ceil(right + soft));
  const lastY = Math.min(height, Math.ceil(bottom + soft));
  const firstX = Math.max(0, Math.floor(left - soft));
  for (let y = Math.max(0, Math.floor(top - soft)); y < lastY; y++)
    for (let x = firstX, at = (y * width + firstX) * 3; x < lastX; x++, at += 3) {
      // Cover falls from 1 at half of `soft` inside the edge to 0 at half of `soft` outside, and
      // is one half on the edge itself.
      const cover = between(0.5 - distance(x, y) / soft) * alpha;
      if (cover === 0) continue;
      const paint = typeof colour === 'function' ? colour(x, y) : colour;
      pixels[at] += (paint[0] - pixels[at]) * cover;
      pixels[at + 1] += (paint[1] - pixels[at + 1]) * cover;
      pixels[at + 2] += (paint[2] - pixels[at + 2]) * cover;
    }
}

type Paint = Parameters<typeof shape>[3];
type Look = Parameters<typeof shape>[4];

export const disc = (canvas: Canvas, x: number, y: number, radius: number, colour: Paint, look?: Look) =>
  shape(
    canvas,
    [x - radius, y - radius, x + radius, y + radius],
    (px, py) => Math.hypot(px - x, py - y) - radius,
    colour,
    look,
  );

/**
 * `thick` is the full width of the band, which lies half inside and half outside `radius`.
 */
export const ring = (
  canvas: Canvas,
  x: number,
  y: number,
  radius: number,
  thick: number,
  colour: Paint,
  look?: Look,
) =>
  shape(
    canvas,
    [x - radius - thick, y - radius - thick, x + radius + thick, y + radius + thick],
    (px, py) => Math.abs(Math.hypot(px - x, py - y) - radius) - thick / 2,
    colour,
    look,
  );

/** `turn` in radians. The edge is right to within a pixel for the round shapes drawn here. */
export function ellipse(
  canvas: Canvas,
  x: number,
  y: number,
  wide: number,
  high: number,
  colour: Paint,
  { turn = 0, ...look }: Look & { turn?: number } = {},
) {
  // A turned ellipse stays within its longer half-axis in every direction, so that serves as the
  // box for any angle.
  const reach = Math.max(wide, high);
  const cos = Math.cos(turn);
  const sin = Math.sin(turn);
  const box: Box = turn
    ? [x - reach, y - reach, x + reach, y + reach]
    : [x - wide, y - high, x + wide, y + high];
  shape(
    canvas,
    box,
    (px, py) => {
      // Turns the point into the ellipse's own axes and scales it, so that the edge lies at 1.
      const along = ((px - x) * cos + (py - y) * sin) / wide;
      const across = ((py - y) * cos - (px - x) * sin) / high;
      const far = Math.hypot(along, across);
      // Divides by the slope to get roughly pixels: with both half-axes 10, a point 15 away has
      // `far` 1.5 and gives 0.5 * 1.5 / 0.15 = 5. At the centre that would be 0 / 0, hence the
      // separate answer.
      return far === 0 ? -reach : ((far - 1) * far) / Math.hypot(along / wide, across / high);
    },
    colour,
    look,
  );
}

/** Light that fades to nothing at `radius`. */
export function glow(
  canvas: Canvas,
  x: number,
  y: number,
  radius: number,
  [red, green, blue]: Colour,
  strength: number,
) {
  const { width, height, pixels } = canvas;
  const firstX = Math.max(0, Math.floor(x - radius));
  const lastX = Math.min(width, Math.ceil(x + radius));
  const lastY = Math.min(height, Math.ceil(y + radius));
  for (let py = Math.max(0, Math.floor(y - radius)); py < lastY; py++)
    for (let px = firstX, at = (py * width + firstX) * 3; px < lastX; px++, at += 3) {
      // The squared distance as a share of the squared radius, which spares a root. Halfway out it
      // is 0.25, and the light is 0.5625 of `strength`.
      const far = ((px - x) * (px - x) + (py - y) * (py - y)) / (radius * radius);
      if (far >= 1) continue;
      const light = (1 - far) * (1 - far) * strength;
      pixels[at] += (red - pixels[at]) * light;
      pixels[at + 1] += (green - pixels[at + 1]) * light;
      pixels[at + 2] += (blue - pixels[at + 2]) * light;
    }
}
