/** A colour in the dark and in the light palette. */
export type Pair = readonly [dark: string, light: string];
/** The same for a gradient of two stops. */
export type GradientPair = readonly [dark: readonly [string, string], light: readonly [string, string]];

/** Elements of one role share their colours. */
export const family = {
  title: ['#EEF4FB', '#12202F'],
  strongTitle: ['#F5FAFE', '#0E1A28'],
  muted: ['#8EA4B8', '#8EA4B8'],
  secondary: ['#8EA4B8', '#5F7488'],
  supporting: ['#9FB4C7', '#5F7488'],
  meta: ['#7D94A6', '#5F7488'],
  kicker: ['#7D94A6', '#7D94A6'],
  tertiary: ['#5F7488', '#5F7488'],
  caption: ['#647D92', '#647D92'],
  /** Small text whose colour is free: readable on every page and surface. */
  quiet: ['#8EA4B8', '#566A7E'],
  faint: ['#7D94A6', '#566A7E'],
  body: ['#C8D6E4', '#33485C'],
  page: ['#0A1420', '#EEF2F8'],
  surface: ['#111F2F', '#FFFFFF'],
  topBar: ['rgba(10,20,32,0.86)', 'rgba(238,242,248,0.86)'],
  hairline: ['rgba(255,255,255,0.06)', 'rgba(14,26,40,0.07)'],
  line: ['rgba(255,255,255,0.07)', 'rgba(14,26,40,0.08)'],
  border: ['rgba(255,255,255,0.08)', 'rgba(14,26,40,0.08)'],
  rowBorder: ['rgba(255,255,255,0.08)', 'rgba(14,26,40,0.1)'],
  accent: ['#2EA6F0', '#2EA6F0'],
  onAccent: ['#FFFFFF', '#FFFFFF'],
  link: ['#5BBDF8', '#1774B0'],
  sky: ['#5BBDF8', '#5BBDF8'],
  emphasis: ['#5CB4F2', '#5CB4F2'],
  gold: ['#E0A85A', '#E0A85A'],
  backIcon: ['#D3E0EC', '#3D5A72'],
  fill: ['rgba(255,255,255,0.06)', 'rgba(14,26,40,0.05)'],
  track: ['rgba(255,255,255,0.1)', 'rgba(14,26,40,0.09)'],
  softAccent: ['rgba(46,166,240,0.14)', 'rgba(46,166,240,0.12)'],
  softGold: ['rgba(224,168,90,0.14)', 'rgba(224,168,90,0.16)'],
  scrim: ['rgba(4,10,18,0.62)', 'rgba(14,26,40,0.42)'],
  placeholder: ['#647D92', '#8EA4B8'],
  avatar: ['#1D2C3E', '#E6EBF1'],
} as const;
