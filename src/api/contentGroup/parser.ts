/*
 * Builds the groups that the application uses from those that the backend stores. A single group
 * is checked against ContentGroupSchema and then completed by processContentGroup; lists first
 * lose their unpublished entries. Featured collections are groups themselves, so the list parser
 * and processContentGroup call each other through the nesting.
 */
import { parseAuthorInfo } from '@/api/authors/parser';
import type { AuthorInfo } from '@/api/authors/types';
import { parseLessons } from '@/api/lessons/parser';
import { parseImageUrlFromImagePath, parseThumbImageUrl } from '@/api/pictures';
import { parseList, recordParser } from '@/utils/parsing';
import { isRecord, textsOf, withoutBroken } from '@/utils/validation';
import { ContentGroupExtrasSchema, ContentGroupSchema } from './schema';
import type { ContentGroup, RawContentGroup } from './types';

/**
 * The URL made from a path wins over a stored one here, the reverse of getAuthorInfosByIds.
 */
function processAuthorInfo(raw: AuthorInfo): AuthorInfo {
  const author = parseAuthorInfo(raw);
  return {
    ...author,
    imageUrl: parseImageUrlFromImagePath(author.imagePath) ?? author.imageUrl,
    customThumbnailImageUrl:
      parseImageUrlFromImagePath(author.customThumbnailImagePath) ?? author.customThumbnailImageUrl,
  };
}

export function processContentGroup(stored: RawContentGroup): ContentGroup {
  // These three are taken out so that the spread below can't carry their raw form into the result;
  // each comes back parsed, and only if it was there.
  const { authorInfo, featuredCollection, favoritesLessons, ...raw } = withoutBroken(
    ContentGroupExtrasSchema,
    stored,
  );
  // Derived members follow the spread, so they replace stored ones of the same name. A missing or
  // malformed data becomes an empty list, which callers can rely on.
  return {
    ...raw,
    data: Array.isArray(raw.data) ? parseLessons(raw.data) : [],
    ...(raw.bulletPoints && { bulletPoints: textsOf(raw.bulletPoints) }),
    ...(authorInfo && { authorInfo: processAuthorInfo(authorInfo) }),
    ...(featuredCollection && { featuredCollection: parseContentGroups(featuredCollection) }),
    ...(favoritesLessons && { favoritesLessons: parseLessons(favoritesLessons) }),
    createdAtDate: new Date(raw.createdAt),
    updatedAtDate: new Date(raw.updatedAt),
    publishedAtDate: new Date(raw.publishedAt),
    // Without a release time this is no valid date: every comparison is false, and the group counts as released.
    releaseAtDate: new Date(raw.releaseAt ?? NaN),
    imageUrl: parseImageUrlFromImagePath(raw.imagePath),
    thumbImageUrl: parseThumbImageUrl(raw.imagePath),
  };
}

export const parseContentGroup = recordParser(
  'parseContentGroup',
  'content group',
  ContentGroupSchema,
  processContentGroup,
);

/** Groups that are not published yet carry no time; they are left out silently. */
export function parseContentGroups(list: unknown): ContentGroup[] {
  if (!Array.isArray(list)) return [];
  // The loose comparison catches both null and undefined. A time of 0 stays in, and so does one of
  // the wrong type, which is left to the schema.
  const published = list.filter((group) => isRecord(group) && group.publishedAt != null);
  return parseList(published, parseContentGroup);
}
