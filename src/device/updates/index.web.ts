/** Nothing to do: a page that was loaded is the newest version. */
export async function applyUpdateOnEmbeddedLaunch() {}
