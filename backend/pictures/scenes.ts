/*
 * Paints landscapes and other scenes from a palette and a row of random numbers. Layers go from
 * back to front, each covering part of what is behind it, so the order of calls shapes the
 * picture. The helpers take their numbers from the same row as the scenes: one call more, less or
 * moved changes the choices after it for the same seed. `scenes` is the list one is picked from,
 * while `background` stands apart.
 */
import { along, below, disc, fill, glow, mix, ring, shape, type Canvas, type Colour } from './canvas';
import type { Palette } from './palettes';
import type { Random } from './random';

/** `u` is the shorter side: scenes measure by it, so that a small picture shows the same as a large one. */
type Scene = (canvas: Canvas, palette: Palette, random: Random, u: number) => void;

const white: Colour = [255, 255, 255];

/** A soft line of hills; `rough` adds smaller waves. */
function ridge(random: Random, width: number, base: number, high: number, rough = 0.35) {
  // All four random numbers are taken here, when the ridge is made. The function it returns takes
  // none, so it gives the same height however often it is asked.
  const [a, b, c] = [random() * 7, random() * 7, random() * 7];
  const stretch = 0.8 + random() * 0.8;
  return (x: number) => {
    // 6.3 is about a full turn, so the longest wave fits 0.8 to 1.6 times across the picture.
    const t = (x / width) * stretch * 6.3;
    return (
      base -
      high * (Math.sin(t + a) * 0.6 + Math.sin(t * 2.3 + b) * rough + Math.sin(t * 5.1 + c) * rough * 0.22)
    );
  };
}

function stars(canvas: Canvas, random: Random, u: number, until: number) {
  // Each star takes four numbers: brightness, x, y and size. In scenes where stars depend on
  // `night`, a night palette therefore moves later choices 184 numbers on.
  for (let index = 0; index < 46; index++) {
    const bright = 0.25 + random() * 0.7;
    // In a picture with `u` of 240 the radius can be 0.24 pixels; the soft edge still leaves a
    // faint dot.
    disc(canvas, random() * canvas.width, random() * until, u * (0.001 + random() * 0.0019), white, {
      alpha: bright,
      soft: 1.3,
    });
  }
}

function sun(canvas: Canvas, { light, night }: Palette, x: number, y: number, radius: number) {
  // A wide glow, weaker at night, then a narrow one, and the disc last so that its edge stays
  // clear.
  glow(canvas, x, y, radius * 5.5, light, night ? 0.28 : 0.5);
  glow(canvas, x, y, radius * 2.2, light, 0.35);
  disc(canvas, x, y, radius, light, { soft: 1.5 });
}

const hills: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  fill(canvas, palette.sky);
  if (palette.night) stars(canvas, random, u, height * 0.5);
  sun(
    canvas,
    palette,
    width * (0.25 + random() * 0.5),
    height * (0.32 + random() * 0.14),
    u * (0.07 + random() * 0.05),
  );
  palette.land.forEach((colour, index) => {
    // Distant land fades into the lowest sky colour: half of it for the first range, but 0.14 for
    // the fourth.
    const haze = mix(colour, palette.sky[3], 0.5 - index * 0.12);
    // The ranges start at 0.56, 0.685, 0.81 and 0.935 of the height, each over the foot of the one
    // before, with waves that flatten towards the front.
    below(
      canvas,
      ridge(random, width, height * (0.56 + index * 0.125), u * (0.075 - index * 0.006)),
      [colour, haze],
      height * 0.3,
    );
  });
};

const peaks: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  fill(canvas, palette.sky);
  if (palette.night) stars(canvas, random, u, height * 0.5);
  sun(canvas, palette, width * (0.2 + random() * 0.6), height * (0.22 + random() * 0.1), u * 0.065);
  // Three ranges use the first three land colours; the fourth is kept for the foreground below.
  palette.land.slice(0, 3).forEach((colour, index) => {
    // One summit in each third of the width, so they do not crowd: the first lies between 0.05 and
    // 0.283 of it.
    const tops = Array.from({ length: 3 }, (_, place) => ({
      x: width * ((place + 0.15 + random() * 0.7) / 3),
      y: height * (0.4 + index * 0.15 + random() * 0.1),
      steep: 0.75 + random() * 0.45,
    }));
    const lean = random() * 9;
    // Every summit is a slope falling to both sides. As y grows downwards, the smallest value is
    // the highest slope at this x. The sine roughens the outline a little.
    const edge = (x: number) =>
      Math.min(...tops.map((top) => top.y + Math.abs(x - top.x) * top.steep)) +
      Math.sin(x / (u * 0.045) + lean) * u * 0.005;
    below(
      canvas,
      edge,
      [mix(colour, palette.light, 0.22), colour, mix(colour, palette.sky[3], 0.35)],
      height * 0.42,
    );
    // The side away from the light lies in shadow.
    for (const top of tops)
      shape(
        canvas,
        [top.x, top.y, top.x + u * 0.5, height],
        (x, y) => {
          // The crease between light and shadow starts at the summit, wavers, and drifts to the
          // right on its way down.
          const fold = top.x + Math.sin((y - top.y) / (u * 0.05)) * u * 0.012 + (y - top.y) * 0.12;
          // Shadow lies where all four hold: right of the crease, under the outline, under this
          // summit's own slope with a pixel to spare, and no more than `u * 0.34` below the top.
          return Math.max(
            fold - x,
            edge(x) - y,
            top.y + (x - top.x) * top.steep - y - 1,
            y - top.y - u * 0.34,
          );
        },
        palette.land[Math.min(index + 1, 3)],
        { alpha: 0.42 },
      );
  });
  // The same colour twice, because a gradient needs two stops.
  below(canvas, ridge(random, width, height * 0.87, u * 0.03), [palette.land[3], palette.land[3]], height);
};

const sea: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  const horizon = height * (0.5 + random() * 0.08);
  const x = width * (0.35 + random() * 0.3);
  const radius = u * (0.12 + random() * 0.05);
  // Repeating the last colour completes the gradient at three quarters of the height, so more of
  // it shows above the horizon.
  fill(canvas, [...palette.sky, palette.sky[3]]);
  if (palette.night) stars(canvas, random, u, horizon * 0.8);
  // The centre is 0.25 to 1.15 radii above the horizon. The water painted next hides whatever part
  // of the disc hangs below it.
  sun(canvas, palette, x, horizon - radius * (0.25 + random() * 0.9), radius);
  below(
    canvas,
    () => horizon,
    [palette.land[0], palette.land[1], palette.land[2], palette.land[3]],
    height - horizon,
  );
  // The light on the water: strokes that widen towards us.
  for (let row = 0; row < 15; row++) {
    const part = row / 15;
    // The square spreads the rows out towards the viewer, from 0.03 of the water's depth to about
    // 0.73.
    const y = horizon + (height - horizon) * (0.03 + part * part * 0.8);
    // Nearer strokes are thicker and fainter, while their reach to either side tends to shrink.
    const half = radius * (0.95 - part * 0.35) * (0.55 + random() * 0.6);
    const thick = u * (0.0028 + part * 0.006);
    const shift = x + (random() - 0.5) * radius * 0.7;
    shape(
      canvas,
      [shift - half, y - thick, shift + half, y + thick],
      (px, py) => Math.hypot(Math.max(0, Math.abs(px - shift) - half + thick), py - y) - thick,
      palette.light,
      { alpha: 0.75 - part * 0.5 },
    );
  }
  // Each wave makes its own ridge and so takes four random numbers. With an alpha below 1, the
  // light on the water still shows through.
  const wave = (base: number, colour: Colour, alpha: number) =>
    below(
      canvas,
      ridge(random, width, base, u * 0.016, 0.5),
      [colour, palette.land[3]],
      height * 0.25,
      alpha,
    );
  wave(height * 0.84, palette.land[2], 0.75);
  wave(height * 0.92, palette.land[3], 0.9);
};

const arcs: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  fill(canvas, [palette.sky[3], mix(palette.sky[3], palette.sky[2], 0.5)]);
  const x = width * (random() < 0.5 ? 0.3 : 0.7);
  // The centre lies on the lower edge, so the rings appear as arches.
  const y = height * 1.0;
  const colours = [
    palette.land[2],
    palette.sky[1],
    palette.sky[2],
    palette.land[0],
    palette.light,
    palette.land[1],
  ];
  const thick = u * 0.105;
  // The sun takes the side opposite the arches. The copied palette gives it a sky colour and,
  // through `night`, the weaker glow, without touching the original.
  sun(canvas, { ...palette, light: palette.sky[1], night: true }, width - x, height * 0.2, u * 0.07);
  colours.forEach((colour, index) => {
    // Each arch is `u * 0.127` smaller than the last: 0.105 for the band and 0.022 for the gap.
    // The radii go from `u * 0.82` down to `u * 0.185`.
    const radius = u * 0.82 - index * (thick + u * 0.022);
    // Measured down from the arch's own top, the colour darkens by up to 0.3 towards the feet.
    ring(canvas, x, y, radius, thick, (px, py) =>
      mix(colour, palette.land[3], between((py - y + radius) / u) * 0.3),
    );
  });
};

/**
 * Declared after `arcs`, which uses it; that works because scenes run once the module has loaded.
 */
const between = (value: number) => Math.min(1, Math.max(0, value));

const road: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  const horizon = height * 0.52;
  const end = width * (0.35 + random() * 0.3);
  // The sign sends the first curve left or right, the rest sets how far it swings.
  const bend = (random() < 0.5 ? -1 : 1) * (0.55 + random() * 0.3);
  fill(canvas, palette.sky);
  if (palette.night) stars(canvas, random, u, height * 0.4);
  sun(canvas, palette, end, horizon - u * 0.04, u * 0.11);
  below(
    canvas,
    ridge(random, width, horizon - u * 0.01, u * 0.035),
    [palette.land[0], palette.land[1]],
    height * 0.2,
  );
  // A level plain over the foot of the far hills; the road starts on this same line.
  below(canvas, () => horizon + u * 0.045, [palette.land[1], palette.land[2], palette.land[3]], height * 0.5);
  shape(
    canvas,
    [0, horizon + u * 0.045, width, height],
    (px, py) => {
      // 0 near the horizon and 1 at the lower edge, held at 0 so that the power below never gets a
      // negative number.
      const near = Math.max(0, (py - horizon - u * 0.04) / (height - horizon - u * 0.04));
      // The swing is nothing at the horizon, so the road begins right under the sun at `end`, and
      // it grows on the way down.
      const middle = end + Math.sin(near * 4.4) * bend * u * 0.24 * near ** 0.7 * (1.15 - near * 0.55);
      // Half the road's width: `u * 0.004` far away, `u * 0.154` at the lower edge.
      return Math.abs(px - middle) - u * (0.004 + near * near * 0.15);
    },
    (_, py) => mix(palette.light, palette.sky[2], between((py - horizon) / (height - horizon)) * 0.75),
    { alpha: 0.92 },
  );
};

const door: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  fill(canvas, [mix(palette.land[2], palette.sky[0], 0.4), palette.land[3]]);
  const x = width / 2;
  const floor = height * 0.8;
  const depths = 5;
  // Doorways from the largest to the smallest, each leaving a rim of the one before. Half widths
  // go from `u * 0.36` to `u * 0.152`, heights from `u * 0.62` to `u * 0.32`.
  for (let index = 0; index < depths; index++) {
    const half = u * (0.36 - index * 0.052);
    const top = floor - u * (0.62 - index * 0.075);
    // The innermost has no flat colour and gets the gradient of sky and light instead.
    const colour =
      index === depths - 1 ? undefined : mix(palette.land[2], palette.sky[2], (index + 1) / depths);
    // Down to `half` below the top the outline is a half circle, then two upright sides; the floor
    // cuts it off.
    shape(
      canvas,
      [x - half, top, x + half, floor],
      (px, py) =>
        Math.max(
          py - floor,
          py < top + half ? Math.hypot(px - x, py - top - half) - half : Math.abs(px - x) - half,
        ),
      colour ??
        ((_, py) => along([palette.sky[2], palette.sky[3], palette.light], (py - top) / (floor - top))),
    );
  }
  disc(canvas, x, floor - u * 0.1, u * 0.055, palette.light);
  glow(canvas, x, floor - u * 0.1, u * 0.4, palette.light, 0.45);
  // Has to come after the glow, which would otherwise light the floor too.
  below(canvas, () => floor, [palette.land[2], palette.land[3]], height * 0.2);
  // Light falls out of the door onto the floor.
  shape(
    canvas,
    [0, floor, width, height],
    (px, py) => Math.abs(px - x + (py - floor) * 0.25) - u * 0.15 - (py - floor) * 0.55,
    palette.light,
    { alpha: 0.3, soft: u * 0.03 },
  );
};

const stones: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  const shore = height * 0.76;
  fill(canvas, [...palette.sky.slice(0, 4), palette.sky[3]]);
  sun(canvas, palette, width * (0.25 + random() * 0.5), height * 0.34, u * 0.17);
  below(
    canvas,
    ridge(random, width, height * 0.6, u * 0.03),
    [palette.land[0], palette.sky[3]],
    height * 0.22,
  );
  below(canvas, () => shore, [palette.land[1], palette.land[3]], height * 0.24);
  const x = width * (0.42 + random() * 0.16);
  // Where the next stone stands. The pile is built upwards, so each stone is painted over the top
  // of the one beneath.
  let foot = shore + u * 0.05;
  for (let index = 0; index < 5; index++) {
    // Half the width and, below, half the height; both shrink from stone to stone, with some
    // chance in them.
    const wide = u * (0.19 - index * 0.03) * (0.9 + random() * 0.2);
    const high = u * (0.062 - index * 0.006) * (0.85 + random() * 0.35);
    const middle = x + (random() - 0.5) * u * 0.035;
    const y = foot - high;
    // Takes turns between two land colours and moves further from the darkest as the pile rises,
    // from 0.25 to 0.73.
    const body = mix(palette.land[3], palette.land[index % 2 ? 1 : 2], 0.25 + index * 0.12);
    shape(
      canvas,
      [middle - wide, y - high, middle + wide, y + high],
      // A pebble is flatter than an ellipse.
      (px, py) =>
        ((Math.abs((px - middle) / wide) ** 2.5 + Math.abs((py - y) / high) ** 2.3) ** 0.42 - 1) * high,
      (px, py) =>
        mix(
          mix(body, palette.light, 0.4),
          body,
          between((py - y + high * 0.8) / high / 1.3 + (px - middle) / wide / 4),
        ),
    );
    // The stone's top would be `y - high`; stopping at 0.94 lets the next one sink in slightly, so
    // no gap shows.
    foot = y - high * 0.94;
  }
};

const leaves: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  fill(canvas, [palette.sky[3], palette.sky[2]]);
  disc(canvas, width * (0.35 + random() * 0.3), height * 0.38, u * 0.25, palette.light, { alpha: 0.9 });
  for (let stem = 0; stem < 3; stem++) {
    const foot = width * (0.2 + stem * 0.3 + random() * 0.08);
    // The outer stems lean outwards, and the middle one a little to either side.
    const lean = (stem - 1) * 0.22 + (random() - 0.5) * 0.2;
    const long = u * (0.56 + random() * 0.24);
    const colour = palette.land[1 + (stem % 3)];
    // A point on the stem: 0 is the foot on the lower edge, 1 the tip. Stem and leaves both use
    // it, so the leaves stay attached.
    const at = (part: number) => ({
      x: foot + Math.sin(lean * part * 1.6) * long * part,
      y: height - long * part,
    });
    // The stem is a row of 167 dots. They rise by at most `u * 0.0048` and are `u * 0.009` wide,
    // so they join into a line.
    for (let part = 0; part < 1; part += 0.006) {
      const { x, y } = at(part);
      disc(canvas, x, y, u * 0.0045, colour);
    }
    // Ten leaves on alternating sides, from 0.24 to 0.96 of the stem, largest a little below its
    // middle.
    for (let leaf = 3; leaf < 13; leaf++) {
      const part = leaf / 12.5;
      const side = leaf % 2 ? 1 : -1;
      const { x, y } = at(part);
      const size = u * (0.155 - Math.abs(part - 0.45) * 0.13);
      // Leaves follow the lean of the stem and stand closer to it towards the tip.
      const turn = lean * 1.4 + side * (1.05 - part * 0.35);
      const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
      shape(
        canvas,
        [x - size, y - size, x + size, y + size],
        (px, py) => {
          // The pixel in the leaf's own axes: `up` runs from 0 at the stem to 1 at the tip, `out`
          // across it.
          const up = ((px - x) * sin - (py - y) * cos) / size;
          const out = ((px - x) * cos + (py - y) * sin) / size;
          // Any distance this large counts as outside; it cuts the leaf off beyond both ends.
          if (up < 0 || up > 1) return u;
          // The power moves the widest place to about 0.4 of the length, nearer the stem than the
          // tip.
          return (Math.abs(out) - Math.sin(up ** 0.75 * Math.PI) * 0.2) * size;
        },
        (px, py) => ((px - x) * cos + (py - y) * sin > 0 ? colour : mix(colour, palette.light, 0.16)),
      );
    }
  }
};

const orbits: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  fill(canvas, [palette.land[3], palette.land[2], palette.land[1]]);
  // Here the stars cover the full height, whatever the palette says about night.
  stars(canvas, random, u, height);
  const x = width * (0.3 + random() * 0.4);
  const y = height * (0.4 + random() * 0.2);
  glow(canvas, x, y, u * 0.6, palette.sky[2], 0.35);
  // From the outer orbit at `u * 0.53` to the inner one at `u * 0.215`, each with one planet at a
  // random angle.
  for (let index = 4; index >= 1; index--) {
    const radius = u * (0.11 + index * 0.105);
    ring(canvas, x, y, radius, u * 0.0035, palette.light, { alpha: 0.45 });
    const angle = random() * 6.28;
    const [px, py] = [x + Math.cos(angle) * radius, y + Math.sin(angle) * radius];
    const size = u * (0.018 + random() * 0.026);
    const colour = [palette.sky[1], palette.sky[2], palette.sky[3], palette.land[0]][index - 1];
    // The product is above zero on the half that faces the centre, so each planet is lit from the
    // middle.
    disc(canvas, px, py, size, (cx, cy) =>
      (cx - px) * (x - px) + (cy - py) * (y - py) > 0
        ? mix(colour, white, 0.25)
        : mix(colour, palette.land[3], 0.25),
    );
  }
  disc(canvas, x, y, u * 0.1, (_, py) =>
    mix(palette.light, palette.sky[2], between((py - y + u * 0.1) / (u * 0.2))),
  );
};

const sails: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  const water = height * 0.66;
  fill(canvas, [...palette.sky, palette.sky[3]]);
  if (palette.night) stars(canvas, random, u, height * 0.4);
  sun(canvas, palette, width * (random() < 0.5 ? 0.24 : 0.76), height * 0.27, u * 0.075);
  below(
    canvas,
    ridge(random, width, water - u * 0.03, u * 0.03),
    [palette.land[0], palette.sky[3]],
    height * 0.12,
  );
  below(canvas, () => water, [palette.land[0], palette.land[1], palette.land[2]], height - water);
  const boat = (x: number, y: number, size: number, colour: Colour) => {
    // `size` is the height of the mast, and `y` the line where the boat meets the water.
    const mast = y - size;
    shape(
      canvas,
      [x - size, mast, x + size, y],
      (px, py) => {
        // 0 at the masthead, 1 at the water. The sails end at 0.93 to leave a gap above the hull.
        const down = (py - mast) / size;
        if (down < 0 || down > 0.93) return u;
        // Right of the mast the sail bulges along a sine; to the left it is a smaller, straight
        // triangle.
        const edge = px > x ? Math.sin(down * 1.7) * 0.5 : down * 0.34;
        return Math.abs(px - x - size * 0.015) - edge * size;
      },
      (px) => (px > x ? colour : mix(colour, palette.land[1], 0.3)),
    );
    // Level at top and bottom, with sides that draw in as they go down.
    shape(
      canvas,
      [x - size * 0.5, y - size * 0.04, x + size * 0.62, y + size * 0.12],
      (px, py) =>
        Math.max(
          y - size * 0.04 - py,
          Math.abs(px - x - size * 0.06) + (py - y) * 1.4 - size * 0.52,
          py - y - size * 0.1,
        ),
      palette.land[3],
    );
    // The reflection narrows with depth and wavers from side to side.
    shape(
      canvas,
      [x - size * 0.4, y + size * 0.1, x + size * 0.5, y + size * 0.7],
      (px, py) =>
        Math.abs(px - x - Math.sin(py / (u * 0.012)) * size * 0.04) -
        size * 0.3 * (1 - (py - y) / size / 0.75),
      colour,
      { alpha: 0.22 },
    );
  };
  // The small boat comes first: it is further off, and the large one may cover it.
  boat(width * (0.2 + random() * 0.12), water + u * 0.03, u * 0.11, mix(palette.light, palette.land[0], 0.2));
  boat(width * (0.5 + random() * 0.12), water + u * 0.14, u * 0.36, palette.light);
  // A last wave, not quite solid, over the lower part of the picture and what reflections reach
  // there.
  below(
    canvas,
    ridge(random, width, height * 0.9, u * 0.014, 0.5),
    [palette.land[2], palette.land[3]],
    height * 0.1,
    0.85,
  );
};

/**
 * Chosen by position, so a scene added or moved gives many paths a different picture.
 */
export const scenes: readonly Scene[] = [hills, sea, peaks, arcs, road, door, stones, leaves, orbits, sails];

/** A quiet picture to lay text on: nothing but a late sky and far hills. */
export const background: Scene = (canvas, palette, random, u) => {
  const { width, height } = canvas;
  const deep: Colour = [9, 18, 32];
  // Each sky colour is pulled towards the same dark blue, and the lowest is left out, which keeps
  // the ground calm under text.
  fill(canvas, [
    deep,
    mix(palette.sky[0], deep, 0.45),
    mix(palette.sky[1], deep, 0.35),
    mix(palette.sky[2], deep, 0.3),
  ]);
  stars(canvas, random, u, height * 0.45);
  glow(canvas, width * (0.3 + random() * 0.4), height * 0.7, u * 0.9, palette.light, 0.3);
  // The hills' upper colour darkens from 0.25 to 0.73 towards the front, while all fade to the
  // same share of 0.6 below.
  palette.land.forEach((colour, index) =>
    below(
      canvas,
      ridge(random, width, height * (0.68 + index * 0.085), u * 0.06),
      [mix(colour, deep, 0.25 + index * 0.16), mix(colour, deep, 0.6)],
      height * 0.25,
    ),
  );
};
