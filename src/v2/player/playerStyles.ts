import { StyleSheet } from 'react-native';

/** Shared by the player's panel, pages and header. */
export const playerStyles = StyleSheet.create({
  /** In wide windows the player stays a column. */
  narrow: { width: '100%', maxWidth: 600, alignSelf: 'center' },
  fading: { transitionProperty: 'opacity', transitionDuration: 220 } as object,
  hidden: { opacity: 0 },
});
