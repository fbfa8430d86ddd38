/** The moving pictures of the committed films. `part` runs from 0 to 1. */
import {
  below,
  disc,
  fill,
  glow,
  hex,
  mix,
  ring,
  shape,
  type Canvas,
  type Colour,
} from '../backend/pictures/canvas';
import { palettes } from '../backend/pictures/palettes';
import { createRandom } from '../backend/pictures/random';

const white: Colour = [255, 255, 255];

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

function stars(canvas: Canvas, part: number, until: number) {
  const random = createRandom('stars');
  for (let star = 0; star < 50; star++)
    disc(canvas, random() * canvas.width, random() * until, 0.6 + random() * 0.6, white, {
      alpha: 0.35 + 0.3 * Math.sin(star * 3.7 + part * 18),
      soft: 1.3,
    });
}

/** The sun over calm water swells and sinks, twice, in the time of a slow breath. */
function breath(canvas: Canvas, part: number) {
  const { width, height } = canvas;
  const [dawn] = palettes.emotional;
  const full = 0.5 - 0.5 * Math.cos(part * 4 * Math.PI);
  const horizon = height * 0.62;
  const x = width / 2;
  const y = horizon - height * (0.13 + full * 0.03);
  const radius = width * (0.13 + full * 0.09);
  fill(canvas, [...dawn.sky, dawn.sky[3]]);
  glow(canvas, x, y, radius * 4.5, dawn.light, 0.35 + full * 0.3);
  for (const step of [1, 2, 3])
    ring(canvas, x, y, radius * (1 + step * 0.42 * (0.35 + full * 0.65)), 1.6, dawn.light, {
      alpha: (0.5 - step * 0.12) * full,
      soft: 2.5,
    });
  disc(canvas, x, y, radius, dawn.light, { soft: 2 });
  below(canvas, () => horizon, [dawn.land[0], dawn.land[1], dawn.land[2], dawn.land[3]], height * 0.4);
  for (let row = 0; row < 16; row++) {
    const near = row / 16;
    const across = horizon + (height - horizon) * (0.03 + near * near * 0.85);
    const half = radius * (0.95 - near * 0.3) * (0.65 + 0.35 * Math.sin(row * 5.1));
    const middle = x + Math.sin(part * 4 * Math.PI + row * 1.9) * width * 0.012;
    const thick = 0.8 + near * 2.6;
    shape(
      canvas,
      [middle - half, across - thick, middle + half, across + thick],
      (px, py) => Math.hypot(Math.max(0, Math.abs(px - middle) - half + thick), py - across) - thick,
      dawn.light,
      { alpha: 0.7 - near * 0.45 },
    );
  }
}

/** A lighthouse turns its light over the evening sea. */
function lighthouse(canvas: Canvas, part: number) {
  const { width, height } = canvas;
  const [, , night] = palettes.financial;
  const warm = hex('#ffe2a0');
  const horizon = height * 0.66;
  const lampX = width * 0.67;
  const lampY = height * 0.335;
  fill(canvas, [...night.sky, night.sky[3]]);
  stars(canvas, part, height * 0.45);
  below(canvas, () => horizon, [night.land[0], night.land[1], night.land[2]], height * 0.3);

  // Two beams opposite each other; they pale as they turn towards us and away.
  const turn = part * 3 * Math.PI + 0.6;
  for (const side of [-1, 1]) {
    const end = side < 0 ? 0 : width;
    shape(
      canvas,
      [Math.min(lampX, end), lampY - width * 0.12, Math.max(lampX, end), lampY + width * 0.12],
      (px, py) => Math.abs(py - lampY - side * Math.sin(turn) * 6) - (Math.abs(px - lampX) * 0.1 + 2),
      warm,
      { alpha: 0.4 * Math.abs(Math.cos(turn)) ** 1.5, soft: 9 },
    );
  }
  glow(canvas, lampX, lampY, width * (0.16 + 0.3 * Math.max(0, Math.sin(turn) ** 8)), warm, 0.85);

  const tower = (top: number, bottom: number, colour: Colour) =>
    shape(
      canvas,
      [lampX - 24, height * top, lampX + 24, height * bottom],
      (px, py) =>
        Math.max(
          Math.abs(px - lampX) - (7 + ((py - lampY) / height) * 34),
          height * top - py,
          py - height * bottom,
        ),
      (px) => mix(colour, night.land[3], px > lampX ? 0.45 : 0.12),
    );
  for (let band = 0; band < 6; band++)
    tower(0.36 + band * 0.055, 0.36 + (band + 1) * 0.055, band % 2 ? hex('#d9654f') : hex('#f1ece0'));
  shape(
    canvas,
    [lampX - 12, lampY - 14, lampX + 12, lampY + 14],
    (px, py) => Math.max(Math.abs(px - lampX) - 8, Math.abs(py - lampY) - 11),
    warm,
  );
  shape(
    canvas,
    [lampX - 14, lampY - 26, lampX + 14, lampY - 10],
    (px, py) => Math.max(Math.abs(px - lampX) * 0.8 + (lampY - 24 - py), py - lampY + 11),
    night.land[3],
  );
  shape(
    canvas,
    [lampX - 16, lampY + 10, lampX + 16, lampY + 16],
    (px, py) => Math.max(Math.abs(px - lampX) - 13, Math.abs(py - lampY - 13) - 2),
    night.land[3],
  );
  below(
    canvas,
    (x) =>
      height * 0.715 -
      Math.max(0, 1 - ((x - lampX) / (width * 0.36)) ** 2) * height * 0.055 -
      wave(x / 60, 1, 3),
    [night.land[3], night.land[3]],
    height,
  );
  [0.76, 0.84, 0.92].forEach((base, row) =>
    below(
      canvas,
      (x) => height * base - wave((x / width) * 4, part * (12 - row * 22), height * 0.012),
      [mix(night.land[row], night.land[3], 0.35 + row * 0.2), night.land[3]],
      height * 0.22,
      0.92,
    ),
  );
}

/** A village goes to sleep: one window after the other gets dark while the moon comes up. */
function village(canvas: Canvas, part: number) {
  const { width, height } = canvas;
  const [, , night] = palettes.physical;
  const warm = hex('#ffcf7d');
  fill(canvas, [night.sky[0], night.sky[1], night.sky[2]]);
  stars(canvas, part, height * 0.5);
  const moonY = height * (0.42 - part * 0.2);
  glow(canvas, width * 0.3, moonY, width * 0.4, night.light, 0.4);
  disc(canvas, width * 0.3, moonY, width * 0.075, night.light, { soft: 1.5 });
  const hill = (base: number, row: number) => (x: number) =>
    height * base - wave((x / width) * 2.2 + row * 2.6, row * 2 + 0.8, height * 0.04);
  below(canvas, hill(0.56, 0), [night.land[0], night.land[1]], height * 0.25);

  const houses = [
    { x: 0.16, y: 0.69, size: 0.15, until: 0.35 },
    { x: 0.82, y: 0.68, size: 0.14, until: 0.55 },
    { x: 0.5, y: 0.73, size: 0.19, until: 0.95 },
    { x: 0.22, y: 0.86, size: 0.22, until: 0.75 },
    { x: 0.79, y: 0.87, size: 0.24, until: 0.18 },
  ];
  houses.forEach(({ x: left, y: top, size, until }, row) => {
    if (row === 0) below(canvas, hill(0.7, 1), [night.land[1], night.land[2]], height * 0.25);
    if (row === 3) below(canvas, hill(0.86, 2), [night.land[2], night.land[3]], height * 0.2);
    const half = (width * size) / 2;
    const x = width * left;
    const y = height * top;
    const wall = mix(night.land[2], night.land[3], 0.55 + row * 0.08);
    shape(
      canvas,
      [x - half, y - half, x + half, y + half * 1.2],
      (px, py) => Math.max(Math.abs(px - x) - half * 0.82, Math.abs(py - y - half * 0.2) - half),
      wall,
    );
    shape(
      canvas,
      [x - half * 1.1, y - half * 1.7, x + half * 1.1, y - half * 0.5],
      (px, py) => Math.max(Math.abs(px - x) * 0.95 + (y - half * 1.62 - py), py - y + half * 0.58),
      night.land[3],
    );
    const lit = Math.min(1, Math.max(0, (until - part) * 16));
    for (const window of [-0.38, 0.38]) {
      const wx = x + half * window;
      const wy = y + half * 0.05;
      if (lit) glow(canvas, wx, wy, half * 1.5, warm, 0.4 * lit);
      shape(
        canvas,
        [wx - half * 0.22, wy - half * 0.28, wx + half * 0.22, wy + half * 0.28],
        (px, py) => Math.max(Math.abs(px - wx) - half * 0.19, Math.abs(py - wy) - half * 0.25),
        mix(night.land[3], warm, lit),
      );
    }
  });
}

export const films = {
  'wide.mp4': { width: 640, height: 360, paint: river },
  'tall.mp4': { width: 360, height: 640, paint: lanterns },
  'breath.mp4': { width: 360, height: 640, paint: breath },
  'lighthouse.mp4': { width: 360, height: 640, paint: lighthouse },
  'village.mp4': { width: 360, height: 640, paint: village },
};
