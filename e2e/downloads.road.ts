import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { reloadOffline, road } from './harness';

/**
 * Runs a text inside the page, where `inside('downloadLesson')` gives the record with that function, out of all that
 * components were handed: the way to operations that no screen offers yet.
 */
const insideApp = (page: Page, body: string) =>
  page.evaluate(`(async () => {
    const inside = (name) => {
      const root = document.getElementById('root');
      const key = Object.keys(root).find((each) => each.startsWith('__reactContainer$'));
      const fibers = [root[key].stateNode.current];
      while (fibers.length) {
        const { child, sibling, memoizedProps } = fibers.pop();
        const found = [memoizedProps?.value, memoizedProps].find((each) => typeof each?.[name] === 'function');
        if (found) return found;
        fibers.push(...[sibling, child].filter(Boolean));
      }
    };
    const downloads = inside('downloadLesson');
    ${body}
  })()`);

road(
  'a downloaded path is found, listed and played without a connection, after a restart',
  { keepsFiles: true },
  async ({ page, signIn }) => {
    await signIn('Nora Ellenby');
    await insideApp(
      page,
      `downloads.downloadLesson('path-reset', 'lesson-reset-1');
       downloads.downloadLesson('path-reset', 'lesson-reset-2');
       while (downloads.getDownloadedLessonIdsFromCollection('path-reset').length < 2)
         await new Promise((resolve) => setTimeout(resolve, 50));`,
    );

    await reloadOffline(page);
    await page.getByRole('button', { name: 'Play Now' }).first().waitFor();
    const listed = await insideApp(
      page,
      // The files are looked through after the start.
      `while (!downloads.getCollectionIdsWithDownloadedContent().length)
         await new Promise((resolve) => setTimeout(resolve, 50));
       const [path, ...others] = await downloads.getCollectionsWithDownloadedContent();
       const lessons = await downloads.getDownloadedLessonsFromCollection(path.id);
       return [path.title, others.length, ...lessons.map(({ title }) => title)];`,
    );
    assert.deepEqual(listed, ['One Small Reset', 0, 'Feet on the Floor', 'One Long Breath']);

    await insideApp(
      page,
      `const [lesson] = await downloads.getDownloadedLessonsFromCollection('path-reset');
       inside('onPlayExpertLesson').onPlayExpertLesson(lesson);`,
    );
    await page.getByRole('heading', { name: 'Feet on the Floor' }).waitFor();
    await page.getByText('00:02').waitFor();
  },
);

road(
  'a session kept in the player plays offline, until it is removed',
  { keepsFiles: true },
  async (walk) => {
    const { page } = walk;
    const button = (name: string) => page.getByRole('button', { name, exact: true }).first();
    await walk.signIn('Nora Ellenby');
    await button('Play Now').click();
    await button('Download').click();
    await page.getByText('Downloaded for offline').waitFor();

    await reloadOffline(page);
    await button('Play Now').click();
    // It goes on where it was, so the time alone says nothing.
    const seek = page.getByRole('slider', { name: 'Seek' });
    const start = await seek.getAttribute('aria-valuenow');
    await seek.and(page.locator(`:not([aria-valuenow="${start}"])`)).waitFor();
    await button('Remove download').click();
    await page.getByText('Download removed').waitFor();
    await button('Download').click();
    await page.getByText("You're offline. Connect to the internet to download.").waitFor();
  },
);
