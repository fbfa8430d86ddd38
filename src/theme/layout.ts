import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { measuresFor } from './measures';

/*
 * The older interface's measures. They are taken when the application starts and stay: it is drawn for one
 * orientation, and in a browser a reload fits it to a changed window.
 */

const { width, height } = Dimensions.get('window');
const insets = initialWindowMetrics?.insets;
const measures = measuresFor({
  width,
  height,
  top: StatusBar.currentHeight || insets?.top,
  bottom: insets?.bottom,
});

export { MAX_PHONE_SCREEN_WIDTH } from './measures';

export const STATUS_BAR_HEIGHT = measures.statusBarHeight;
export const DEVICE_HAS_NOTCH = STATUS_BAR_HEIGHT > 24;

/** The system's own bar at the bottom; unset where there is none. */
export const CHIN_HEIGHT = measures.chinHeight;
export const CHIN_HEIGHT_TRIMMED = CHIN_HEIGHT;
export const CHIN_HEIGHT_TRIMMED_STRICT = CHIN_HEIGHT;

/** The whole window, the system's bars included. */
export const SCREEN_HEIGHT = initialWindowMetrics?.frame.height ?? height;
/** The column in which the older screens are drawn; unset where they fill the window. */
export const LEGACY_PHONE_COLUMN_WIDTH = measures.columnWidth;
export const SCREEN_WIDTH = measures.screenWidth;
export const IS_ON_WIDE_SCREEN = measures.isWide;
export const IS_LARGER_SCREEN = measures.isLarger;

export const TOP_NAV_BAR_SIZE = 56;
export const TAB_BAR_ICON_SIZE = 28;

// A header button: its box, the space towards the nearer screen edge, towards the title, above and below.
export const NAV_BUTTON_SIZE = 30;
export const NAV_H_BIG_PADDING = 16;
export const NAV_H_SMALL_PADDING = 12;
export const NAV_V_PADDING = 13;
/** An empty place of this width keeps the title centred where a header has no button. */
export const NAV_BUTTON_FULL_WIDTH = NAV_H_BIG_PADDING + NAV_BUTTON_SIZE + NAV_H_SMALL_PADDING;

export const APP_TABS_ALIGNMENT_OFFSET = 12;
export const APP_TABS_TOP_PADDING = 40;
export const APP_TABS_SCROLL_PADDING_TOP =
  STATUS_BAR_HEIGHT - APP_TABS_ALIGNMENT_OFFSET + APP_TABS_TOP_PADDING;
export const APP_TABS_HEADER_PADDING_TOP = 39;

/** The empty area under the journal form's last answer: a tap on it goes on writing there. */
export const TOUCHABLE_HEIGHT = 0.7 * SCREEN_HEIGHT;
export const NOTE_KEYBOARD_VERTICAL_OFFSET = 106;
export const NOTE_KEYBOARD_VERTICAL_OFFSET_MODAL = 62;

export const RADIUS = {
  small: 4,
  medium: 6,
  default: 8,
  regular: 12,
  big: 16,
  veryBig: 24,
  /** Both ends of an element of this height become round. */
  forHeight: (elementHeight: number) => elementHeight / 2,
} as const;

export const BUTTON_SIZES = { small: 44, default: 48, big: 56 } as const;

/** Width divided by height. */
export const ASPECT_RATIO = {
  veryTall: 53 / 80,
  tall: 159 / 185,
  square: 1.06,
  perfectSquare: 1,
  small: 1.06,
  detailsPack: 1.25,
  wider: 1.296,
  yourPacks: 43 / 45,
  fullScreen: 343 / 132,
  lessonsInProgress: 168 / 55,
  dailyLesson: 25 / 14,
} as const;

export const CONTENT_CARD_HEIGHT = {
  veryBig: measures.veryBigCardHeight,
  big: 225,
  medium: 132,
  small: 94,
  smaller: 64,
  smallest: 20,
  line: 2,
} as const;

export const CAROUSEL_CARD_WIDTH = {
  carouselLessons: 160,
  twoOrThreeColumns: measures.gridCardWidth,
} as const;

/** Small controls take touches a little beyond their edges. */
export const HIT_SLOP = { default: { top: 10, bottom: 10, left: 10, right: 10 } } as const;
