import type { ContentLink, Note } from './types';

export const linkOf = ({
  linkedContentId,
  linkedContentType,
  linkedContentTitle,
}: ContentLink): ContentLink => ({
  linkedContentId,
  linkedContentType,
  linkedContentTitle,
});

/** What the refusal of a change has to know of its note. */
export const aboutNote = ({ profileId, createdAtDate, ...link }: Note) => ({
  ...linkOf(link),
  profileId,
  createdAt: createdAtDate.getTime(),
});
