// Before the roads: a browser, and the newest build.
import { previewBuild } from '../scripts/builds.mjs';
import { browser } from '../scripts/tools.mjs';

export default async function prepare({ projects: [{ use }] }) {
  process.env.CHROMIUM = await browser({ hasWindow: use.headless === false });
  process.env.KELO_PREVIEW = process.env.KELO_BUILD ?? process.env.KELO_RELEASE ?? (await previewBuild());
}
