/**
 * Has a screen reader say a text where `aria-live` does nothing, on iPhones. Elsewhere what is drawn in a live area is
 * heard by itself: a message needs both, and `LiveText` of `device/text` has them.
 */
export type Announce = (text: string) => void;
