import { useKeyboardState } from 'react-native-keyboard-controller';

/** Screens put things away while the keyboard takes their room. */
export const useIsKeyboardOpen = () => useKeyboardState((state) => state.isVisible);
