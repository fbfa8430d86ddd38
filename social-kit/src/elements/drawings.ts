/** The shapes that the network's icons are made of. Lines stand on a grid of 24 by 24. */
export const shapes = {
  arrowDown: 'M4.5 8.5 12 16l7.5-7.5',
  ban: 'M20 12a8 8 0 1 1-16 0 8 8 0 0 1 16 0ZM6.4 6.4l11.2 11.2',
  bubble: 'M20.5 4.5v12h-11l-6 4v-16Z',
  camera: 'M3.5 8h4l1.8-3h5.4l1.8 3h4v11.5h-17ZM15.5 13.5a3.5 3.5 0 1 1-7 0 3.5 3.5 0 0 1 7 0Z',
  check: 'm7.5 12.3 3.1 3.1 5.9-6.6',
  cross: 'm6 6 12 12M18 6 6 18',
  eye: 'M2.5 12c2.4-4 5.6-6 9.5-6s7.1 2 9.5 6c-2.4 4-5.6 6-9.5 6s-7.1-2-9.5-6ZM15 12a3 3 0 1 1-6 0 3 3 0 0 1 6 0Z',
  film: 'M3 6h12.5v12H3ZM15.5 10.5 21 7.5v9l-5.5-3',
  flag: 'M5.5 21V4M5.5 4.5c4-2 7 2 13 0v9c-6 2-9-2-13 0',
  flash: 'M13 3 5.5 13.5H12l-1 7.5 7.5-10.5H12Z',
  globe:
    'M20.5 12a8.5 8.5 0 1 1-17 0 8.5 8.5 0 0 1 17 0ZM3.5 12h17M12 3.5c2.6 2.5 3.7 5.3 3.7 8.5s-1.1 6-3.7 8.5c-2.6-2.5-3.7-5.3-3.7-8.5s1.1-6 3.7-8.5Z',
  info: 'M20.5 12a8.5 8.5 0 1 1-17 0 8.5 8.5 0 0 1 17 0ZM12 11.3v5M12 7.7v.1',
  link: 'M10 14a4 4 0 0 0 5.7 0l3.6-3.6a4 4 0 0 0-5.7-5.7l-1.3 1.3M14 10a4 4 0 0 0-5.7 0l-3.6 3.6a4 4 0 0 0 5.7 5.7l1.3-1.3',
  live: 'M14 12a2 2 0 1 1-4 0 2 2 0 0 1 4 0ZM7.8 16.2a6 6 0 0 1 0-8.4M16.2 7.8a6 6 0 0 1 0 8.4M5 19a10 10 0 0 1 0-14M19 5a10 10 0 0 1 0 14',
  lock: 'M5.5 10.5h13v9.5h-13ZM8.3 10.5V7.7a3.7 3.7 0 0 1 7.4 0v2.8',
  longArrow: 'M4 12h16M13.5 5.5 20 12l-6.5 6.5',
  longBackArrow: 'M20 12H4M10.5 5.5 4 12l6.5 6.5',
  page: 'M5 3.5h14v17H5ZM8.5 8.5h7M8.5 12h7M8.5 15.5h4',
  compose: 'M20 12.5V20H4V4h7.5M9 15l.8-3.4L17.9 3.5a1.5 1.5 0 0 1 2.1 0l.5.5a1.5 1.5 0 0 1 0 2.1L12.4 14.2Z',
  pencil: 'M4 20l.9-4.3L15.8 4.8a1.9 1.9 0 0 1 2.7 0l.7.7a1.9 1.9 0 0 1 0 2.7L8.3 19.1ZM13.8 6.8l3.4 3.4',
  people:
    'M12.5 8.2a3.2 3.2 0 1 1-6.4 0 3.2 3.2 0 0 1 6.4 0ZM3 19.3c0-3.4 2.7-5.7 6.3-5.7s6.3 2.3 6.3 5.7M15.7 5.3a3.2 3.2 0 0 1 0 5.8M18 14.2c1.9.8 3 2.6 3 5.1',
  person: 'M15.5 7.5a3.5 3.5 0 1 1-7 0 3.5 3.5 0 0 1 7 0ZM5 20c0-3.9 3-6.5 7-6.5s7 2.6 7 6.5',
  personLeft: 'M12.5 7.5a3.5 3.5 0 1 1-7 0 3.5 3.5 0 0 1 7 0ZM2.5 20c0-3.9 2.8-6.5 6.5-6.5s6.5 2.6 6.5 6.5',
  picture: 'M3.5 5h17v14h-17ZM3.5 16l4.8-4.8 3.7 3.7 3-3 5.5 5.5M16.5 9.2v.1',
  plus: 'M12 5v14M5 12h14',
  poll: 'M5 20v-8M12 20V4M19 20v-5',
  reply: 'M9.5 5.5 4 11l5.5 5.5M4.5 11h9c3.9 0 6.5 2.5 6.5 7.5',
  search: 'M17.5 10.5a7 7 0 1 1-14 0 7 7 0 0 1 14 0ZM15.6 15.6l4.9 4.9',
  sync: 'M19.5 10A8 8 0 0 0 5.6 7.2M4.5 4v4h4M4.5 14a8 8 0 0 0 13.9 2.8M19.5 20v-4h-4',
  thumb:
    'M8 10.5 11.5 3c1.6 0 2.6 1 2.6 2.6V9.5h4.6a2 2 0 0 1 2 2.3l-1.2 7a2 2 0 0 1-2 1.7H8ZM8 10.5H3.5v10H8',
  trash: 'M4 6.5h16M9 6.5V4h6v2.5M6 6.5 7 20.5h10l1-14M10 10.5v6M14 10.5v6',
} as const;

/**
 * Derived from the object's keys, so a new shape is accepted at once and a misspelt name does not
 * compile.
 */
export type Shape = keyof typeof shapes;

/**
 * Wraps a body in a whole SVG whose view box equals its size, so one unit of the body is one unit
 * of the icon. The body must be finished SVG markup. Paths without a fill of their own inherit
 * "none" from here.
 */
export const svg = (width: number, height: number, body: string) =>
  `<svg width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" fill="none" xmlns="http://www.w3.org/2000/svg">${body}</svg>`;

/**
 * Draws an outline. It sets no fill and relies on the "none" of the surrounding svg; without that,
 * SVG would fill the shape with black.
 */
export const lines = (d: string, color: string, weight = 1.8) =>
  `<path d="${d}" stroke="${color}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The counterpart of lines for closed shapes: a fill and no stroke.
 */
export const solid = (d: string, color: string) => `<path d="${d}" fill="${color}"/>`;

/**
 * What is passed as more goes into the tag as it is, so it must be written as SVG attributes.
 */
export const disc = (x: number, y: number, radius: number, color: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}" ${more}/>`;

/** A shape in the middle of an icon, `size` across. */
export function placed(
  shape: Shape,
  width: number,
  height: number,
  color: string,
  size?: number,
  weight = 1.8,
) {
  // Without a size the shape takes the shorter side: in an icon of 40 by 24 it is 24 across.
  const across = size ?? Math.min(width, height);
  // A size of 16 gives 0.667. Turning the rounded text back into a number drops spare zeros, so 24
  // gives 1 and not 1.000. The stroke is scaled too: a weight of 1.8 at size 12 comes out 0.9
  // thick.
  const scale = Number((across / 24).toFixed(3));
  // Half of the room left over, which centres the shape: 40 wide and 24 across gives 8. A size
  // beyond the icon's makes it negative, and the shape overhangs evenly.
  const x = Number(((width - across) / 2).toFixed(2));
  const y = Number(((height - across) / 2).toFixed(2));
  // The move stands before the scale, so it counts in the icon's units; the other way round it
  // would shrink along with the shape.
  return `<g transform="translate(${x} ${y}) scale(${scale})">${lines(shapes[shape], color, weight)}</g>`;
}

/**
 * Runs from top to bottom, as just y changes between its ends. A path uses it by naming the same
 * id in its fill.
 */
export const gradient = (id: string, from: string, to: string) =>
  `<defs><linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`;

/** A seal with twelve bows, 24 across. */
export const seal =
  'M12 1.5l2.4 1.9 3-.5 1.1 2.8 2.9 1.1-.5 3L22.5 12l-1.6 2.2.5 3-2.9 1.1-1.1 2.8-3-.5L12 22.5l-2.4-1.9-3 .5-1.1-2.8-2.9-1.1.5-3L1.5 12l1.6-2.2-.5-3 2.9-1.1 1.1-2.8 3 .5Z';

/**
 * Two closed pieces, the hand and the cuff, with a gap between 5.3 and 6.3. They are meant for a
 * fill, not for a stroke.
 */
export const thumbFilled =
  'M6.3 9.3 8.8 4.6c.9 0 1.5.7 1.5 1.6v2.3h3c.9 0 1.5.8 1.3 1.6l-.8 3.9c-.1.7-.7 1.1-1.3 1.1H6.3ZM5.3 9.3H3.8v5.8h1.5Z';

/**
 * Symmetrical about x = 10, so it sits in the middle of a field 20 wide and not on the grid of 24.
 */
export const heartFilled =
  'M10 15.3 5.4 10.8a3 3 0 0 1 0-4.3 3 3 0 0 1 4.2 0l.4.4.4-.4a3 3 0 0 1 4.2 0 3 3 0 0 1 0 4.3Z';
