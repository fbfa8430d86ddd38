import type { KeyboardBar as Phone } from './KeyboardBar';

// A browser neither tells of its keyboard nor lets anything ride on it; phones' browsers bring a bar of their own.
export const KeyboardBar = (() => null) satisfies typeof Phone;
