import { useKeyboardState } from 'react-native-keyboard-controller';

/** 0 while it is closed. */
export const useKeyboardHeight = () => useKeyboardState(({ isVisible, height }) => (isVisible ? height : 0));
