/** The streak drawer closes in this time, and the header above it blends in with it for as long. */
export const DRAWER_CLOSE_DURATION = 220;
