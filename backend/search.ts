/** The library's text search, in the words of the hosted engine's multi-search. */
import { wireRecords } from './values';
import type { Catalogue, Group } from './world/catalogue';

type Query = { indexUid?: string; q?: string; page?: number; hitsPerPage?: number };

/**
 * Splits at whatever is neither letter nor digit in any script: "Sleep first, then" gives sleep,
 * first, then. The filter drops empty pieces at the ends.
 */
const words = (text: string) =>
  text
    .toLowerCase()
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

function fits({ title = '', description = '' }: Group, wanted: string[]) {
  const there = words(`${title} ${description}`);
  // Each wanted word must begin some word of the group, in any order: "fir sle" finds "Sleep
  // first". With no wanted words every group fits, so an empty query lists them all.
  return wanted.every((start) => there.some((word) => word.startsWith(start)));
}

/** Gives only what is published, whatever the request's filter says. */
export function multiSearch(catalogue: Catalogue, { queries }: { queries?: unknown }) {
  return {
    results: (wireRecords(queries) as Query[]).map(({ indexUid, q, page = 1, hitsPerPage = 20 }) => {
      const wanted = words(String(q ?? ''));
      // Groups whose title alone holds all the words sort first; the sort is stable, so the rest
      // of the order stays.
      const inTitle = (group: Group) => (fits({ ...group, description: '' }, wanted) ? 0 : 1);
      const found =
        indexUid === 'collections'
          ? catalogue
              .allGroups()
              .filter((group) => fits(group, wanted))
              .sort((a, b) => inTitle(a) - inTitle(b))
          : [];
      // Pages count from 1, and lower numbers are read as 1. Page 3 of 20 starts at 40.
      const start = (Math.max(1, page) - 1) * hitsPerPage;
      return {
        indexUid,
        query: q,
        hits: found.slice(start, start + hitsPerPage),
        page,
        hitsPerPage,
        totalPages: Math.ceil(found.length / hitsPerPage),
        totalHits: found.length,
        processingTimeMs: 0,
      };
    }),
  };
}
