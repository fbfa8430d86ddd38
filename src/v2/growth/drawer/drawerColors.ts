/*
 * Holds the drawer's colours: two constants that are the same in both schemes, and a function that
 * picks one of two palettes with the same keys. A scheme other than 'dark' gets the light one.
 */
import type { ColorScheme } from '@/theme/colorScheme';

export const BLUE = '#2EA6F0';
/**
 * The dark palette writes in this gold, the light one in a darker tone. Both `goldBox` values are
 * this colour with an alpha, 224, 168, 90 being E0, A8, 5A, so they have to change with it.
 */
export const GOLD = '#E0A85A';

/** The drawer lies on a ground of its own, so its lines and texts are its own too. */
export const drawerColors = (scheme: ColorScheme) =>
  scheme === 'dark'
    ? {
        title: '#EEF4FB',
        text: '#C8D6E4',
        muted: '#8EA4B8',
        line: 'rgba(255,255,255,0.08)',
        track: 'rgba(255,255,255,0.12)',
        box: 'rgba(255,255,255,0.05)',
        edge: 'rgba(255,255,255,0.07)',
        topLine: 'rgba(255,255,255,0.24)',
        dot: 'rgba(255,255,255,0.2)',
        gold: GOLD,
        goldBox: 'rgba(224,168,90,0.1)',
        goldEdge: 'rgba(224,168,90,0.28)',
      }
    : {
        title: '#12202F',
        text: '#33485C',
        muted: '#5F7488',
        line: 'rgba(14,26,40,0.1)',
        track: 'rgba(14,26,40,0.1)',
        box: 'rgba(14,26,40,0.04)',
        edge: 'rgba(14,26,40,0.08)',
        topLine: 'rgba(14,26,40,0.16)',
        dot: 'rgba(14,26,40,0.16)',
        gold: '#A8761F',
        goldBox: 'rgba(224,168,90,0.14)',
        goldEdge: 'rgba(181,130,47,0.35)',
      };
