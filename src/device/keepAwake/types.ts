/** Keeps the display on while `active`, for as long as the calling screen is shown. */
export type UseKeepAwake = (active?: boolean) => void;
