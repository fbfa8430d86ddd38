import type { TextStyle } from 'react-native';

/** Phones know no such style. */
export const WIDER_WORDS: TextStyle = {};
