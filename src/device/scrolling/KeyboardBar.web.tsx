import type { KeyboardBar as Phone } from './KeyboardBar';

// Browsers don't tell where their keyboard is, so nothing can ride on it. On phones they show a bar of their own.
export const KeyboardBar = (() => null) satisfies typeof Phone;
