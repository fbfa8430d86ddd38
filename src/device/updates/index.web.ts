/** A page is always the newest version. */
export async function applyUpdateOnEmbeddedLaunch() {}
