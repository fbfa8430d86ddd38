/*
 * Builds the artwork as SVG markup from the shapes and helpers of `drawings`. Small factories at
 * the top fix a size and a shape and leave the colour open, and `svgIcons` collects their results
 * under the names the rest of the kit uses. An entry is either a finished drawing, made once when
 * the module loads, or a function that makes one at each call and mostly has a default colour.
 * What the first argument colours differs between entries: a line, a ring, a disc or the start of
 * a gradient.
 */
import {
  disc,
  gradient,
  heartFilled,
  lines,
  placed,
  seal,
  solid,
  svg,
  thumbFilled,
  type Shape,
} from './drawings';

const DARK = '#292B32';
const MID_GREY = '#636878';
const GREY = '#A5A9B5';
const QUIET = '#898E9E';
const LIGHT_BLUE = '#D9E5FC';
const BLUE = '#1054DE';
const WHITE = '#ffffff';

/** An icon of lines in one colour. */
const lineIcon =
  (width: number, height: number, shape: Shape, fallback = DARK, weight?: number) =>
  (color = fallback) =>
    svg(width, height, placed(shape, width, height, color, undefined, weight));

/**
 * Takes path data instead of a named shape. The path is passed on as it is, so its coordinates
 * must fit the box: `arrowBack` runs from 1.5 to 15.5 in a height of 17.
 */
const drawn =
  (width: number, height: number, d: string, fallback = DARK, weight?: number) =>
  (color = fallback) =>
    svg(width, height, lines(d, color, weight));

/**
 * Calls the function from `lineIcon` at once, so the entry is a finished drawing and no longer
 * takes a colour.
 */
const fixed = (width: number, height: number, shape: Shape, color: string) =>
  lineIcon(width, height, shape)(color);

/** A mark on a rounded square, as settings have it. The square is seen on light and dark grounds. */
const tile = (shape: Shape, color: string) =>
  svg(
    28,
    28,
    `<rect width="28" height="28" rx="6" fill="${QUIET}" fill-opacity="0.22"/>${placed(shape, 28, 28, color, 18)}`,
  );

/** A mark on a dark, half-transparent disc, for use over pictures. */
const overPicture =
  (size: number, shape: Shape) =>
  (color = WHITE) =>
    svg(
      size,
      size,
      disc(size / 2, size / 2, size / 2, '#000000', 'fill-opacity="0.5"') +
        placed(shape, size, size, color, size * 0.56),
    );

/**
 * The figures stay white whatever colour the disc gets, so one string serves every call. SVG
 * paints later elements over earlier ones, which is why the disc has to come before them.
 */
const people = `${disc(20, 15.5, 3.5, 'white')}${solid('M13.5 27.5v-1.2c0-3.2 2.9-5.3 6.5-5.3s6.5 2.1 6.5 5.3v1.2z', 'white')}${disc(12, 17, 2.5, 'white')}${disc(28, 17, 2.5, 'white')}${solid('M7 26.2v-.9c0-2.5 2.1-4.2 5-4.2.7 0 1.3.1 1.9.3-1.4 1.2-2.3 2.8-2.3 4.8zM33 26.2v-.9c0-2.5-2.1-4.2-5-4.2-.7 0-1.3.1-1.9.3 1.4 1.2 2.3 2.8 2.3 4.8z', 'white')}`;
/** Three people on a disc. */
export const communityMark = (color = LIGHT_BLUE) => svg(40, 40, disc(20, 20, 20, color) + people);

/** Head and shoulders on a disc. */
const personMark = (disk = LIGHT_BLUE, figure = 'white') =>
  svg(
    40,
    40,
    disc(20, 20, 20, disk) + disc(20, 15.5, 5, figure) + solid('M10 30c0-5 4.5-8 10-8s10 3 10 8z', figure),
  );

/**
 * The ring is a stroke of 1.4 on a radius of 9.2, so it reaches 9.9 from the centre and just fits
 * the height of 20. The fill finds its gradient by `id`, so both must carry the same one.
 */
const reaction = (width: number, id: string, colors: [string, string], ring: string, mark: string) =>
  svg(
    width,
    20,
    gradient(id, ...colors) +
      disc(width / 2, 10, 9.2, `url(#${id})`, `stroke="${ring}" stroke-width="1.4"`) +
      mark,
  );
/**
 * The argument colours the ring alone; the blue gradient and the white thumb stay.
 */
const like = (ring: string) => reaction(20, 'like', ['#63A1FF', BLUE], ring, solid(thumbFilled, 'white'));

/**
 * Every part is placed from `y`, so a card moves as a whole. It is 44 high: cards at 6, 58 and 110
 * end at 50, 102 and 154, with gaps of 8, inside the 160 of `emptyFeedIcon`.
 */
const card = (y: number, opacity: number) =>
  `<g opacity="${opacity}"><rect x="16" y="${y}" width="129" height="44" rx="8" fill="#EBECEF"/>${disc(36, y + 16, 8, GREY)}<rect x="52" y="${y + 9}" width="46" height="6" rx="3" fill="${GREY}"/><rect x="52" y="${y + 20}" width="28" height="5" rx="2.5" fill="#C5C8D1"/><rect x="28" y="${y + 32}" width="98" height="5" rx="2.5" fill="#C5C8D1"/></g>`;

/**
 * All the artwork of the network. `KitIcon` draws it by name. Icons of one colour are functions of it; the others
 * are drawn as they are.
 */
export const svgIcons = {
  arrowBack: drawn(10, 17, 'M8.5 1.5l-7 7 7 7', DARK, 2),
  arrowDown: drawn(16, 10, 'M1.5 1.5 8 8l6.5-6.5', DARK, 2),
  arrowForward: drawn(5, 8, 'M1 1l3 3-3 3', MID_GREY, 1.2),
  arrowOutlined: drawn(10, 17, 'M1.5 1.5l7 7-7 7', DARK, 1.8),
  arrowXml: svg(8, 7, lines('M1 1v2a1.5 1.5 0 0 0 1.5 1.5H7M5 2.5l2 2-2 2', MID_GREY, 1)),
  // `tile` wants the shape first and has no default colour; the wrapper makes the colour the only
  // argument and falls back to `DARK`.
  blockOrUnblock: (color = DARK) => tile('ban', color),
  cameraIcon: lineIcon(24, 24, 'camera'),
  // The figure is placed in a square of 20, while the box is 21 wide; the cross lies at its right,
  // from 15.5 to 19.5.
  cancelFollowRequest: (color = DARK) =>
    svg(21, 20, placed('personLeft', 20, 20, color) + lines('M15.5 6l4 4M19.5 6l-4 4', color, 1.5)),
  categoryIcon: svg(
    40,
    40,
    disc(20, 20, 20, LIGHT_BLUE) +
      '<path d="M12 12h7v7h-7zM21 12h7v7h-7zM12 21h7v7h-7zM21 21h7v7h-7z" fill="white"/>',
  ),
  circleCloseIcon: svg(
    20,
    20,
    lines('M18 10a8 8 0 1 1-16 0 8 8 0 0 1 16 0ZM7.3 7.3l5.4 5.4M12.7 7.3l-5.4 5.4', GREY, 1.5),
  ),
  closeIcon: drawn(12, 12, 'M1.5 1.5l9 9M10.5 1.5l-9 9', DARK, 1.8),
  commentXml: fixed(17, 16, 'bubble', QUIET),
  communityIcon: communityMark(),
  communitySettingMemberIcon: (color = DARK) => tile('people', color),
  deleteIcon: lineIcon(20, 20, 'trash', '#FA4D30'),
  editIcon: lineIcon(21, 20, 'pencil'),
  editThumbnailIcon: lineIcon(24, 24, 'picture', WHITE),
  // Takes no colour. The middle card is opaque and its neighbours are at half strength.
  emptyFeedIcon: () => svg(161, 160, card(6, 0.5) + card(58, 1) + card(110, 0.5)),
  exclamationIcon: (color = DARK) => tile('info', color),
  expandIcon: svg(16, 16, lines('M2.5 3v4.5a2 2 0 0 0 2 2H13M10 6.5l3 3-3 3', MID_GREY, 1.5)),
  fileSearch: lineIcon(41, 37, 'search', GREY, 1.3),
  flashOff: overPicture(32, 'ban'),
  flashOn: overPicture(32, 'flash'),
  galleryIcon: lineIcon(25, 24, 'picture'),
  leftLongArrow: overPicture(32, 'longBackArrow'),
  likeCircle: like('white'),
  likeReaction: (ring = '#fff') => like(ring),
  likeXml: fixed(15, 16, 'thumb', QUIET),
  // Transforms apply from right to left: the thumb grows by 1.12 and is then shifted, so the point
  // 10,10 lands on 8.7,8.2. Swapping the two would scale the shift as well.
  likedXml: (color = BLUE) =>
    svg(16, 16, `<g transform="translate(-2.5 -3) scale(1.12)">${solid(thumbFilled, color)}</g>`),
  livestreamIcon: lineIcon(24, 24, 'live'),
  // Here the argument colours the heart and the ring stays white, the reverse of `likeReaction`.
  // In a box 21 wide the disc's centre is at 10.5 instead of 10, and the shift of 0.5 takes the
  // heart along.
  loveReaction: (mark = '#fff') =>
    reaction(
      21,
      'love',
      ['#FF7EB3', '#F0323C'],
      'white',
      `<g transform="translate(.5 0)">${solid(heartFilled, mark)}</g>`,
    ),
  // The colour fills the seal; its outline and the check stay white.
  officialIcon: (color = BLUE) =>
    svg(
      24,
      24,
      `<path d="${seal}" fill="${color}" stroke="white"/>${placed('check', 24, 24, 'white', 24, 2)}`,
    ),
  personXml: svg(
    15,
    16,
    disc(7.5, 4, 3.5, 'white') + solid('M.5 15.5c0-4 3-6.3 7-6.3s7 2.3 7 6.3z', 'white'),
  ),
  photo: lineIcon(48, 48, 'picture', GREY, 1.2),
  playBtn: svg(
    40,
    40,
    disc(20, 20, 19, '#000000', 'fill-opacity="0.3" stroke="white" stroke-width="2"') +
      solid('M16 12.5 28 20l-12 7.5z', 'white'),
  ),
  // The tag is written out here with a viewBox but no width or height, so whoever shows it has to
  // give the size. `stopIcon` is made the same way.
  playIcon: (color = '#FFFFFF') =>
    `<svg viewBox="0 0 1024 1024" fill="none" xmlns="http://www.w3.org/2000/svg">${solid('M300 180 820 512 300 844z', color)}</svg>`,
  playVideoIcon: lineIcon(25, 24, 'film'),
  plusIcon: lineIcon(24, 24, 'plus'),
  pollIcon: lineIcon(22, 19, 'poll'),
  postIcon: lineIcon(29, 29, 'compose'),
  postIconOutlined: lineIcon(22, 19, 'page'),
  primaryDot: (color = BLUE) => svg(6, 6, disc(3, 3, 3, color)),
  privateIcon: lineIcon(16, 16, 'lock', DARK, 2),
  privateUserProfile: lineIcon(40, 40, 'lock', GREY, 1.3),
  publicIcon: lineIcon(18, 18, 'globe'),
  radioOff: (color = GREY) => svg(24, 24, disc(12, 12, 8.5, 'none', `stroke="${color}" stroke-width="1.5"`)),
  // The outer edge of the ring is at 8 + 0.75 = 8.75 from the centre, inside the 9 that the box
  // allows.
  radioOn: (color = BLUE) =>
    svg(18, 18, disc(9, 9, 8, 'none', `stroke="${color}" stroke-width="1.5"`) + disc(9, 9, 4.5, color)),
  replyIcon: fixed(19, 18, 'reply', QUIET),
  report: lineIcon(16, 17, 'flag'),
  reportOutLine: (color: string) => lineIcon(19, 19, 'flag')(color),
  rightLongArrow: lineIcon(20, 20, 'longArrow'),
  searchIcon: lineIcon(24, 24, 'search'),
  seenIcon: lineIcon(20, 20, 'eye', GREY),
  stopIcon: (color = '#FFFFFF') =>
    `<svg viewBox="0 0 100 100" fill="none" xmlns="http://www.w3.org/2000/svg"><rect width="100" height="100" rx="14" fill="${color}"/></svg>`,
  // The argument colours the outline and the plus, while the disc stays `BLUE`.
  storyCircleCreatePlusIcon: (color = WHITE) =>
    svg(
      16,
      16,
      disc(8, 8, 7, BLUE, `stroke="${color}" stroke-width="1.5"`) + lines('M8 5v6M5 8h6', color, 1.5),
    ),
  storyCommentIcon: lineIcon(20, 20, 'bubble', GREY),
  storyGallery: overPicture(40, 'picture'),
  storyHyperLinkIcon: lineIcon(20, 20, 'link', WHITE),
  storyLikeIcon: fixed(19, 20, 'thumb', GREY),
  storyLikedIcon: svg(
    24,
    24,
    gradient('liked', '#63A1FF', BLUE) +
      disc(12, 12, 12, 'url(#liked)') +
      `<g transform="translate(2 2)">${solid(thumbFilled, 'white')}</g>`,
  ),
  // The two arguments are the ends of the gradient, so a single colour changes only its start.
  // With a radius of 31 and half the stroke, the ring reaches exactly 32 and touches the edge
  // without being cut.
  storyRing: (from = '#339AF9', to = '#78FA58') =>
    svg(
      64,
      64,
      gradient('ring', from, to) + disc(32, 32, 31, 'none', 'stroke="url(#ring)" stroke-width="2"'),
    ),
  // Joining with nothing keeps the commas of an array out of the markup.
  storyThreedotsMenu: (color = WHITE) => svg(24, 24, [5, 12, 19].map((x) => disc(x, 12, 2, color)).join('')),
  switchCamera: overPicture(40, 'sync'),
  syncIcon: lineIcon(18, 18, 'sync', WHITE),
  // The outer dots span 0.3 to 15.7 in a width of 16, so a larger radius would soon be cut off.
  threeDots: (color = DARK) => svg(16, 4, [2, 8, 14].map((x) => disc(x, 2, 1.7, color)).join('')),
  toastIcon: lineIcon(24, 24, 'info', WHITE),
  toastSuccess: (color = '#fff') =>
    svg(18, 18, lines('M17 9A8 8 0 1 1 1 9a8 8 0 0 1 16 0ZM5.7 9.3l2.2 2.2 4.4-4.8', color, 1.6)),
  // The figure gets a square of 16 and the dash runs from 15 to 20 beside it.
  unfollow: (color = DARK) => svg(21, 16, placed('personLeft', 16, 16, color) + lines('M15 7h5', color, 1.5)),
  // The wrapper drops any argument. Storing `personMark` itself would let a caller's colour
  // repaint the disc.
  userIcon: () => personMark(),
  video: lineIcon(54, 48, 'film', GREY, 1.2),
} as const;

/**
 * Follows the keys above: a new entry is a valid name at once, and removing one breaks its typed
 * users at compile time.
 */
export type IconName = keyof typeof svgIcons;
