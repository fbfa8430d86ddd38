/*
 * Builds link previews and their picture files from a small list of pages. The addresses are the
 * ones that the seeded posts mention in their texts, so both places have to change together.
 */
import type { FileRecord, LinkRecord } from '../../social/records';

const pages = [
  {
    address: 'https://example.org/morning-pages',
    title: 'Morning pages: three pages before the day begins',
    description: 'Write by hand, write badly, and close the notebook.',
    picture: 'wide/morning-pages.png',
  },
  {
    address: 'https://example.org/slow-runs',
    title: 'Why slow runs make fast legs',
    description: 'Eight weeks for people who would rather not.',
    picture: 'wide/slow-runs.png',
  },
];

/** What the pages behind the links of the demo's posts say of themselves. */
export function socialLinks() {
  const links: Record<string, LinkRecord> = {};
  const files: Record<string, FileRecord> = {};
  // Ids follow the position: the first page gives 'link-1' and 'file-link-1'. The picture path is
  // taken out of the page and replaced by fileId; its second segment, 'morning-pages.png', is the
  // file's name.
  pages.forEach(({ picture, ...page }, index) => {
    const fileId = `file-link-${index + 1}`;
    links[`link-${index + 1}`] = { ...page, fileId };
    files[fileId] = {
      userId: 'user-brand',
      kind: 'image',
      name: picture.split('/')[1],
      mime: 'image/png',
      picturePath: picture,
    };
  });
  return { links, files };
}
