/*
 * Gathers the ready-made styles of the older interface in two records: general building blocks,
 * and finished styles for particular places such as toasts and the journal's calendars. Sizes come
 * from the layout, text styles from `createFontCSS` and colours from the palette. Apart from the
 * few entries that are functions, everything is worked out once on loading, so widths taken from
 * `SCREEN_WIDTH` don't follow a window that changes later. The records are shared, so spread an
 * entry to vary it instead of changing it in place.
 */
import type { ViewStyle } from 'react-native';

import { COLORS } from './colors';
import { APP_FONTS } from './fonts';
import { BUTTON_SIZES, RADIUS, SCREEN_WIDTH } from './layout';
import { createFontCSS, font } from './text';

/**
 * Both flags are upper limits, so a screen that passes the narrower one passes this one too: 390
 * sets both, 414 only this one, and the 430 wide column neither.
 */
export const IS_PLUS_SCREEN = SCREEN_WIDTH <= 428;
export const IS_NORMAL_SCREEN = SCREEN_WIDTH <= 396;

/**
 * The radius is passed separately from the height, so a button's corners don't follow when only
 * its height is changed. `as const` keeps 'center' a literal, as the style types demand.
 */
const button = (height: number, borderRadius: number) =>
  ({ height, borderRadius, alignItems: 'center', justifyContent: 'center' }) as const;

/** The older interface's shared pieces of style. */
export const AppStylesCSS = {
  font,
  radius: {
    small: { borderRadius: RADIUS.small },
    medium: { borderRadius: RADIUS.medium },
    default: { borderRadius: RADIUS.default },
    regular: { borderRadius: RADIUS.regular },
    big: { borderRadius: RADIUS.big },
    veryBig: { borderRadius: RADIUS.veryBig },
    topRoundedBig: { borderTopLeftRadius: RADIUS.big, borderTopRightRadius: RADIUS.big },
    topVeryBig: { borderTopLeftRadius: RADIUS.veryBig, borderTopRightRadius: RADIUS.veryBig },
    circular: { borderRadius: 9999 },
    // Gives only the radius, 20 for a height of 40; the caller still has to set the height itself.
    forHeight: (height: number) => ({ borderRadius: RADIUS.forHeight(height) }),
  },
  button: {
    small: button(BUTTON_SIZES.small, RADIUS.forHeight(BUTTON_SIZES.default)),
    default: button(BUTTON_SIZES.default, RADIUS.forHeight(BUTTON_SIZES.default)),
    big: button(BUTTON_SIZES.big, RADIUS.forHeight(BUTTON_SIZES.big)),
  },
  // With 0 the element covers its parent, and with 8 it stays 8 points inside on all four sides.
  positionAbsolute: (inset = 0) =>
    ({ position: 'absolute', top: inset, right: inset, bottom: inset, left: inset }) as const,
  imageBackground: { backgroundColor: COLORS.black },
  // With the offsets alone this is a hard black shadow on iOS: full opacity and no blur. Android
  // draws its shadow from `elevation`, which is 0 unless given, so pass that too where the shadow
  // should show there.
  shadow: (
    offsetX: number,
    offsetY: number,
    color = '#000',
    opacity = 1,
    radius = 0,
    elevation = 0,
  ): ViewStyle => ({
    shadowColor: color,
    shadowOffset: { width: offsetX, height: offsetY },
    shadowOpacity: opacity,
    shadowRadius: radius,
    elevation,
  }),
} as const;

/**
 * The calendars' day numbers differ only in colour, so a number keeps its place when its day
 * changes state. The 0.45 is in points, as the percent flag isn't passed.
 */
const dayNumber = (color: string) => ({ ...createFontCSS(15, APP_FONTS.medium, 22, 0.45), color });
const dayName = { ...createFontCSS(12, APP_FONTS.bold, 15, 0.12), color: COLORS.greyV2, marginBottom: 16 };
/**
 * The cell of days with an entry spreads this one and replaces only the background, so a new size
 * or radius here reaches both.
 */
const dayCell = {
  width: 40,
  height: 40,
  marginBottom: 0,
  borderRadius: RADIUS.small,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: COLORS.blues.veryDark,
} as const;
const longText = { ...createFontCSS(15, APP_FONTS.regular, 22), color: COLORS.white };

/**
 * Widths are the screen's less a fixed margin: on a 390 wide screen a toast grows to at most 326,
 * and the week strip is 362. `createFontCSS` takes no font weight, which is why the month's theme
 * adds its own next to the face.
 */
export const AppStyles = {
  toastContainerStyle: {
    backgroundColor: COLORS.blues.veryDarkTransparentToast,
    borderRadius: RADIUS.default,
    maxWidth: SCREEN_WIDTH - 64,
    paddingVertical: 6,
    paddingHorizontal: 12,
  },
  toastTextStyle: { ...createFontCSS(15, APP_FONTS.medium, 22), color: COLORS.white },
  seeMoreButtonStyle: createFontCSS(12, APP_FONTS.bold),
  packDescriptionStyle: longText,
  influencerBioStyle: { ...longText, flex: 1 },
  calendar: {
    /** The journal's week strip. */
    stripJournal: {
      height: 80,
      width: SCREEN_WIDTH - 28,
      dayHeight: 80,
      dayRadius: 0,
      color: COLORS.blues.veryDark,
      dateNameStyle: dayName,
      highlightDateNameStyle: dayName,
      highlightDateNumberStyle: dayNumber(COLORS.white),
    },
    /** The journal's month. */
    fullJournal: {
      theme: {
        backgroundColor: COLORS.blues.veryDark,
        monthTitle: { ...createFontCSS(20, APP_FONTS.medium), fontWeight: '500', color: COLORS.white },
        weekdayHeader: { ...createFontCSS(12, APP_FONTS.bold), fontWeight: '700', color: COLORS.greyV2 },
        dayNumber: { ...createFontCSS(15, APP_FONTS.medium), fontWeight: '500', color: COLORS.white },
        arrowColor: COLORS.white,
      },
    },
    /**
     * A day of either calendar: today, days that can't be chosen and all others differ in their number, days with
     * an entry in their cell, and the chosen day has a border on top of that.
     */
    extraConfig: {
      dateNumberStyle: dayNumber(COLORS.white),
      todayDateNumberStyle: dayNumber(COLORS.golds.dark),
      disabledDateNumberStyle: dayNumber(COLORS.greyV2),
      dateNumberContainerStyle: dayCell,
      specialDateNumberContainerStyle: { ...dayCell, backgroundColor: COLORS.veryDarkPurple },
      highlightDateNumberContainerStyle: {
        borderWidth: 2,
        borderStyle: 'solid',
        borderColor: COLORS.golds.dark,
      },
    },
  },
} as const;
