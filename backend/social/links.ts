import type { LinkPreview } from '../../social-client/types';
import type { Args } from './args';
import type { World } from './world';

/** What the page behind a link says of itself. Only the demo's own links are known, and no other host is asked. */
export function getLinkPreview(world: World, _me: string, args: Args): LinkPreview | null {
  const link = world.links.all().find(({ address }) => address === args.address);
  if (!link) return null;
  const { id: _id, ...preview } = link;
  return preview;
}
