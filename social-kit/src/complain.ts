/** For whoever builds with the kit: a released application says nothing. */
export function complain(...parts: unknown[]) {
  if (typeof __DEV__ !== 'undefined' && __DEV__) console.warn(...parts);
}
