import type { ExpertMediaRequest } from '@/contexts/DeepLinksContext';
import { ProjectConfig } from '@/projectConfig';

/** An expert's name as links carry it: "The Mentor #1" is "thementor1". */
export const slugifyExpertName = (name: string) => name.toLowerCase().replace(/[^a-z0-9]/g, '');

const ADDRESS = /^https?:\/\/([^/?#]+)\/([^/?#]+)(?:\/([^/?#]+))?\/?(?:[?#]|$)/i;

/** Reads `https://<link domain>/The-Mentor/<media id>`; nothing for every other address. */
export function parseExpertMediaUrl(text?: string): ExpertMediaRequest | undefined {
  const [, host, name, media] = ADDRESS.exec(text ?? '') ?? [];
  const { firstLink, alternateLink } = ProjectConfig.branch;
  const isOurs = [firstLink, alternateLink].some(
    (domain) => domain && domain.toLowerCase() === host?.toLowerCase(),
  );
  if (!isOurs) return undefined;
  try {
    const slug = slugifyExpertName(decodeURIComponent(name));
    return slug ? { slug, ...(media && { mediaId: decodeURIComponent(media) }) } : undefined;
  } catch {
    return undefined;
  }
}
