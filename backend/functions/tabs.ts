/*
 * Builds the tabs and sections that the application shows to one member. Section descriptions come
 * from the stored tabs or from the member's own list, and are filled with content from the world
 * that `worldOf` gathers once for each call. Except when single sections are refreshed, the
 * lessons found in the result then get signed media addresses. A section named in a request is
 * looked up again by its key, so its title, type and style come from the backend's description.
 */
import type { SectionSeed, TabRecord } from '../records';
import { Refusal } from '../types';
import type { CloudFunction, FunctionContext } from '../types';
import { lessonsIn, sectionInTab, sectionPage } from '../world/sections';
import type { SectionWorld } from '../world/sections';

import { journalOf } from './journal';
import { catalogueOf, memberIn, signedUrls } from './tools';

const worldOf = (context: FunctionContext): SectionWorld => ({
  store: context.store,
  uid: context.uid,
  catalogue: catalogueOf(context),
  member: memberIn(context),
  journal: journalOf(context),
  updateOffered: context.switches.on('update-offered'),
});

/**
 * The list is copied first because `sort` reorders an array in place.
 */
const tabsOf = ({ store }: FunctionContext) =>
  [...store.list<TabRecord>('tabs')].sort((a, b) => a.data.sortIndex - b.data.sortIndex);

/** The application sends the whole section that it holds, but only its key is used. */
function storedSection(context: FunctionContext, sent?: { key?: unknown }): SectionSeed | undefined {
  // The tabs are searched first, so a section there would win over one of `ownList` with the same
  // key. `ownList` stands further down, which works because it is read only when a handler runs.
  return [...tabsOf(context).flatMap(({ data }) => data.sections), ...ownList].find(
    ({ key }) => key === sent?.key,
  );
}

/** What the member keeps stands in no tab, but in a list of its own. */
const ownList: SectionSeed[] = [
  ['favorites', 'Favourite sessions'],
  ['savedContentGroups', 'Saved collections'],
].map(([type, title], index) => ({
  type,
  key: `favorites-${type}`,
  title,
  sortIndex: index + 1,
  style: { cellType: 'simpleCard' },
  seeAllConfig: { cellType: 'listCard' },
  sectionVisibleItems: 3,
}));

export const tabs: Record<string, CloudFunction> = {
  getAppDataSecondGen: (context) => {
    const world = worldOf(context);
    const configuration = tabsOf(context).map(({ id, data }) => ({
      tab: id,
      sections: data.sections.map((each) => sectionInTab(world, each)),
    }));
    // Lessons of all tabs are signed together into one record by lesson id, so a lesson that
    // stands in several sections has one entry.
    const lessons = lessonsIn(configuration.flatMap(({ sections }) => sections));
    return { configuration: { configuration }, preSignedUrls: signedUrls(context.sign, lessons) };
  },

  getFavoriteContentSecondGen: (context) => {
    const world = worldOf(context);
    const data = ownList.map((each) => sectionInTab(world, each));
    return { data, preSignedUrls: signedUrls(context.sign, lessonsIn(data)) };
  },

  getSectionsDataSecondGen: (context, { sections }) => {
    const world = worldOf(context);
    // Unknown sections are dropped without a refusal. The answer can be shorter than the request,
    // so its entries must be matched by key and not by position.
    const known = (Array.isArray(sections) ? sections : []).flatMap(
      (each) => storedSection(context, each) ?? [],
    );
    return { data: known.map((each) => sectionInTab(world, each)) };
  },

  getSeeAllDataSecondGen: (context, request) => {
    const found = storedSection(context, request.section);
    if (!found) throw new Refusal('generic', 'There is no such section');
    const { offset } = request.section.pagination ?? {};
    // An offset that is missing, negative or not a whole number starts at the beginning.
    const data = sectionPage(worldOf(context), found, Number.isInteger(offset) && offset > 0 ? offset : 0);
    return { data, preSignedUrls: signedUrls(context.sign, lessonsIn([data])) };
  },
};
