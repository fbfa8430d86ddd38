import type { LateScreenComponent } from './types';

// Phones hold all code from the start.
export const LateScreen: LateScreenComponent = ({ children }) => children;
