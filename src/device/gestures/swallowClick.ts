/** Call it when a drag ends: in the browser letting go is a click as well, on whatever the drag began on. */
export const swallowClick = () => {};
