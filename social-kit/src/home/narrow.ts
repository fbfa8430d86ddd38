/** Windows up to this width have less room at their sides. */
export const NARROW = 380;
