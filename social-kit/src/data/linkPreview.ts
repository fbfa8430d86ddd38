import { getLinkPreview } from 'social-client/getLinkPreview';
import { socialFileAddress } from 'social-client/socialFileAddress';

import { readPreview } from '@/device/linkPreview';
import { readOnce } from './readOnce';
import { useOne } from './useOne';

export type Preview = { link: string; title?: string; description?: string; image?: string };

/** The cloud knows some pages; others are asked themselves. Nothing when a page doesn't answer. */
const preview = readOnce(async (link: string): Promise<Preview | undefined> => {
  const known = await getLinkPreview(link).catch(() => undefined);
  if (known) {
    const { title, description, fileId } = known;
    return { link, title, description, image: socialFileAddress(fileId, 'medium') };
  }
  const page = await readPreview(link);
  return page && { link, ...page };
});

/** Undefined until the page has answered, and for good if it doesn't. */
export const useLinkPreview = (link?: string) => useOne(preview, link).data;
