import type { MentionPosition } from 'social-client/types';

import { isMention } from './mentionSpans';

export type Segment = { text: string; index: number; mention?: MentionPosition; link?: string };

/** An address in a text. What ends the sentence doesn't belong to it, nor a bracket that was opened before it. */
const LINK = /(?:https?:\/\/|www\.)(?:\([^\s()]*\)|[^\s()])*(?:\([^\s()]*\)|[^\s().,;:!?'"”’»>\]])/gi;

const withScheme = (address: string) => (/^www\./i.test(address) ? `https://${address}` : address);

const linksOf = (text: string): Segment[] =>
  [...text.matchAll(LINK)].map(({ 0: found, index }) => ({ text: found, index, link: withScheme(found) }));

/** A text in pieces: plain ones, mentions and links, in their order. */
export function textSegments(text: string, mentions: readonly MentionPosition[] = []): Segment[] {
  const named = mentions
    .filter((mention) => isMention(text, mention))
    .map((mention) => ({ text: `@${mention.displayName}`, index: mention.index, mention }));
  const marked: Segment[] = [...named, ...linksOf(text)].sort((one, other) => one.index - other.index);

  const segments: Segment[] = [];
  let end = 0;
  for (const segment of marked) {
    if (segment.index < end) continue;
    if (segment.index > end) segments.push({ text: text.slice(end, segment.index), index: end });
    segments.push(segment);
    end = segment.index + segment.text.length;
  }
  if (end < text.length) segments.push({ text: text.slice(end), index: end });
  return segments;
}

/** The first address that a text names, ready to be opened. */
export const firstLink = (text: string) => linksOf(text)[0]?.link;
