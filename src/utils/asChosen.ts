/**
 * For buttons of which one or several stay chosen: `<Pressable role="button" {...asChosen(isOn)} />`. Browsers pass over
 * "selected" on a button and know "pressed"; with phones it is the other way round. Undefined for one that chooses
 * nothing.
 */
export const asChosen = (isChosen?: boolean) => ({
  'aria-pressed': isChosen,
  accessibilityState: { selected: isChosen },
});

/** The same for the one that the member is working on. */
export const asCurrent = (isCurrent: boolean) => ({
  'aria-current': isCurrent,
  accessibilityState: { selected: isCurrent },
});
