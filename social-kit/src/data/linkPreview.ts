import { getLinkPreview } from 'social-client/getLinkPreview';
import { socialFileAddress } from 'social-client/socialFileAddress';

import { readPreview } from '@/device/linkPreview';
import { readOnce } from './readOnce';
import { useOne } from './useOne';

export type Preview = { link: string; title?: string; description?: string; image?: string };

/** The cloud knows some pages; others are asked themselves. */
const preview = readOnce(async (link: string): Promise<Preview> => {
  const known = await getLinkPreview(link).catch(() => undefined);
  if (known) {
    const { title, description, fileId } = known;
    return { link, title, description, image: socialFileAddress(fileId, 'medium') };
  }
  const page = await readPreview(link);
  if (!page) throw new Error('The page does not answer');
  return { link, ...page };
});

/** Undefined until the page has answered, and for good if it doesn't. */
export const useLinkPreview = (link?: string) => useOne(preview, link).data;
