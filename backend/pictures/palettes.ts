/*
 * Holds the colours that pictures are painted with, three palettes to a pillar, the third a night.
 * `palette` builds each from strings of hex colours. The painters choose a palette by position and
 * read its colours by index, so order matters at both levels.
 */
import { hex, type Colour } from './canvas';

/** One light of the day: the sky from top to bottom, land from far to near, and the sun or moon. */
export type Palette = { sky: Colour[]; land: Colour[]; light: Colour; night?: boolean };

/**
 * Scenes reach for `sky[3]` and `land[3]`, so both strings need four colours. They are split at
 * single spaces: a second space would add an empty text, which `hex` turns into black.
 */
const palette = (sky: string, land: string, light: string, night = false): Palette => ({
  sky: sky.split(' ').map(hex),
  land: land.split(' ').map(hex),
  light: hex(light),
  night,
});

/** By pillar, so that a card and its picture belong together. */
export const palettes: Record<string, Palette[]> = {
  financial: [
    palette('#0f3b63 #2f7fb5 #9ad2ea #fbe6c8', '#7fb6d1 #3f86ad #1f5d86 #123a5a', '#fff3d6'),
    palette('#1a2a56 #3f61a8 #8fb4e3 #f6cfc0', '#7f9fd0 #4a6bab #2b457f #182a52', '#ffd9b0'),
    palette('#071a33 #12365c #23608c #4f9bbd', '#2f7398 #1d5275 #123857 #0a223a', '#f2f6ff', true),
  ],
  emotional: [
    palette('#5b2340 #b04a5a #f08a6c #ffd9a8', '#c9646a #97404f #642a43 #3c1a32', '#fff0cf'),
    palette('#7a3b54 #d8737a #f7b59b #fdeadb', '#dc8a88 #b05c67 #7a3b54 #4c2640', '#fffaf0'),
    palette('#23122f #4d2247 #8c3c55 #d97862', '#8a3f55 #602b4a #3f1d3c #26122b', '#ffe2c2', true),
  ],
  intellectual: [
    palette('#6c4a1f #c98f35 #f3c970 #fdf0cc', '#d39f4b #a3742c #6f4d24 #43301f', '#fffbe8'),
    palette('#28304f #6d6a80 #d9a565 #fbe0a6', '#a58465 #76604f #4a4247 #2b2b3b', '#fff0c4'),
    palette('#1b1d33 #38365a #7b5f62 #d29a5a', '#6a5560 #474058 #2e2c46 #1b1b2f', '#ffeec9', true),
  ],
  physical: [
    palette('#1c5a52 #4fa088 #a9d8b4 #f7f0cf', '#7dbb96 #46896f #286352 #163f38', '#fffbe0'),
    palette('#2b6a78 #6fb5b0 #c3e3c6 #fdeccb', '#8fc2a4 #569379 #33695a #1d453f', '#fff6d8'),
    palette('#0a2a2f #14494a #2a7566 #7fb58a', '#2c6f62 #1d534c #123b39 #0a2628', '#eefbe9', true),
  ],
  relationship: [
    palette('#6b3a63 #c06f93 #f2a9b0 #ffe6d3', '#d2879f #a25a7e #6f3b60 #432642', '#fff4e4'),
    palette('#4a4478 #9a7fb5 #e3aec4 #fde3d8', '#b18fb8 #805f96 #543f72 #32284e', '#fff1ea'),
    palette('#22173a #45295a #8a4a78 #dd8a8f', '#7c4472 #563059 #382145 #21142e', '#ffe6ec', true),
  ],
};

/**
 * Fifteen palettes in the order above. A random number picks by position, so adding or moving one
 * changes the colours of pictures that draw from this list.
 */
export const allPalettes = Object.values(palettes).flat();
