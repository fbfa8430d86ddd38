import type { PagePreview } from './types';

const entities: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ' };

const decode = (text: string) =>
  text
    .replace(/&(?:#(\d+)|#x([\da-f]+)|(\w+));/gi, (whole, decimal, hex, name) => {
      const code = decimal ? Number(decimal) : hex ? parseInt(hex, 16) : undefined;
      if (code !== undefined) return code <= 0x10ffff ? String.fromCodePoint(code) : '';
      return entities[name.toLowerCase()] ?? whole;
    })
    .replace(/\s+/g, ' ')
    .trim();

const attribute = (tag: string, name: string) => {
  const found = new RegExp(`\\b${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)')`, 'i').exec(tag);
  return found && decode(found[1] ?? found[2]);
};

function addressFrom(page: string, image?: string) {
  try {
    return image && new URL(image, page).href;
  } catch {
    return undefined;
  }
}

/** Title, description and picture that a page offers for previews, in its `<meta>` tags. */
export function pageWords(html: string, address: string): PagePreview {
  const said = new Map<string, string>();
  for (const [tag] of html.matchAll(/<meta\b[^>]*>/gi)) {
    const name = (attribute(tag, 'property') || attribute(tag, 'name'))?.toLowerCase();
    const content = attribute(tag, 'content');
    if (name && content && !said.has(name)) said.set(name, content);
  }
  const title = /<title\b[^>]*>([^<]*)/i.exec(html)?.[1];
  return {
    title: said.get('og:title') || (title && decode(title)) || undefined,
    description: said.get('og:description') || said.get('description'),
    image: addressFrom(address, said.get('og:image') || said.get('twitter:image')),
  };
}
