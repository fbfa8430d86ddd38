/*
 * Answers calls about content: the groups in a bundle, plays, lessons to go on with, mentor
 * boards, bonus clips and search. Groups, lessons and authors are looked up through a catalogue
 * made from the context, while boards and clips are listed from the store and shaped here. For
 * lessons to go on with, the member's states are joined with the groups first, and the call then
 * only filters and cuts that list.
 */
import type { BoardRecord, ClipRecord } from '../records';
import { Refusal } from '../types';
import type { CloudFunction, FunctionContext } from '../types';
import type { Group, Selection } from '../world/catalogue';
import { playsOf } from '../world/plays';

import { catalogueOf, firstOf, isId, memberIn, texts } from './tools';

/**
 * Leads from the name of a filter in a request to the field of a group that it tests. A new key in
 * `Selection` won't compile until it is added here.
 */
const filterTypes = {
  pillars: 'pillarType',
  pillarExpertises: 'pillarExpertise',
  categories: 'category',
} as const satisfies Record<keyof Selection, keyof Group>;

/**
 * Keeps the known filters only; anything else in the request is dropped.
 */
function selectionOf(sent: unknown): Selection {
  const selected = (sent ?? {}) as Record<string, unknown>;
  return Object.fromEntries(Object.keys(filterTypes).map((type) => [type, texts(selected[type])]));
}

/**
 * Values of one filter are alternatives, but all filters must agree. With pillars [a, b] and
 * categories [c], a group of pillar b and category c fits, and one of category d doesn't. An empty
 * filter lets every group through.
 */
const fits = (group: Group, selection: Selection) =>
  (Object.keys(filterTypes) as (keyof Selection)[]).every((type) => {
    const wanted = selection[type] ?? [];
    return !wanted.length || wanted.includes(group[filterTypes[type]] ?? '');
  });

/** Groups that the member began, newest first, each with the lesson to go on with. */
function continueWatching(context: FunctionContext) {
  const catalogue = catalogueOf(context);
  const { states, finished } = memberIn(context);
  const collections = catalogue.allGroups().filter(({ type, subType }) => type === 'collection' && !subType);
  // A map keeps the order of insertion, and the first state of a group wins below. So "newest
  // first" depends on the order in which `memberIn` gives the states.
  const entries = new Map<string, { group: Group; lastId: string }>();
  for (const { linkedContentId, linkedGroupId } of states) {
    // Also applied when a state names its group: if that group no longer holds the content, the
    // state is passed over.
    const holds = ({ itemIds }: Group) => itemIds.includes(linkedContentId);
    const group = linkedGroupId
      ? collections.find(({ id }) => id === linkedGroupId)
      : collections.find((each) => holds(each));
    if (group && holds(group) && !entries.has(group.id))
      entries.set(group.id, { group, lastId: linkedContentId });
  }
  return [...entries.values()].flatMap(({ group, lastId }) => {
    const lessons = catalogue.lessons(group.itemIds);
    // Questions and answers count neither as lessons left nor towards completion, but they keep
    // their place in `lessons`.
    const main = lessons.filter((each) => !each.isQuestionAndAnswer);
    const open = main.filter(({ id }) => !finished.has(id));
    const place = lessons.findIndex(({ id }) => id === lastId);
    // The first unfinished lesson after the last one seen, or else the earliest one that was
    // skipped. With A, B, C, where A and B are finished and B was last, it is C; with B and C
    // finished and C last, it is A. An unfinished last lesson is kept instead.
    const next = open.find((each) => lessons.indexOf(each) > place) ?? open[0];
    const lastOrNext = finished.has(lastId) && next ? next : lessons[place];
    // After the last lesson the course begins anew.
    const lesson = open.length ? lastOrNext : (main[0] ?? lastOrNext);
    // The last content may be absent from `lessons`, which makes `place` -1. If no other lesson
    // takes over, the empty list drops the group.
    if (!lesson) return [];
    // The progress belongs to the lesson chosen, which may not be the last one seen. It is 0 if
    // that lesson has no state.
    const state = states.find(({ linkedContentId }) => linkedContentId === lesson.id);
    return {
      contentGroupId: group.id,
      lessonId: lesson.id,
      progress: state?.progress ?? 0,
      totalLength: lesson.totalLength,
      contentGroup: group,
      kinds: [group.authorId ? 'mentor' : 'path'],
      completed: main.length > 0 && !open.length,
      lessonsLeft: open.length,
      totalLessons: main.length,
    };
  });
}

export const catalogue: Record<string, CloudFunction> = {
  getContentGroupDataSecondGen: (context, { contentGroup }) => {
    const groups = catalogueOf(context);
    const bundle = isId(contentGroup?.id) ? groups.group(contentGroup.id) : undefined;
    if (!bundle) throw new Refusal('generic', 'There is no such bundle');
    const list = groups.groups(bundle.itemIds);
    // A bundle without filters is answered with its list alone, and any selection sent along is
    // ignored.
    if (!bundle.filters) return { list };
    const selectedFilters = selectionOf(contentGroup.filters?.selectedFilters);
    const { defaultFilters = {}, allFilters = {} } = bundle.filters;
    return {
      list: list.filter((group) => fits(group, selectedFilters)),
      filters: { defaultFilters, allFilters, selectedFilters },
    };
  },

  getContentGroupTotalPlaysSecondGen: ({ store }, { lessonIds, includeMemberCount }) => {
    // The other counts are split off so that they are sent only on request; spreading a false
    // value adds nothing.
    const { totalPlays, ...members } = playsOf(store, texts(lessonIds));
    return { data: { totalPlays, ...(includeMemberCount && members) } };
  },

  getContinueWatchingSecondGen: (context, { kind, limit, includeCompleted }) => {
    // The limit comes after both filters, so entries that are left out don't use up places.
    const entries = continueWatching(context)
      .filter(({ kinds }) => !kind || kinds.includes(kind))
      .filter(({ completed }) => includeCompleted || !completed);
    return { data: firstOf(entries, limit, 10) };
  },

  getMentorBoardsSecondGen: (context) => {
    const groups = catalogueOf(context);
    const visible = new Map(groups.visibleAuthors().map((author) => [author.id, author]));
    // Copied first, because `sort` would reorder the store's own list if that is what it hands
    // out.
    const boards = [...context.store.list<BoardRecord>('boards')].sort(
      (a, b) => a.data.sortIndex - b.data.sortIndex,
    );
    return {
      data: boards.map(({ id, data: { title, subtitle, description, members } }) => ({
        id,
        title,
        subtitle,
        description,
        members: members.flatMap((member) => {
          const author = visible.get(member.authorId);
          const course = groups.group(member.courseId);
          // A member needs a visible author and an existing course. One without them is left out,
          // while the board stays, even with no members.
          if (!author || !course) return [];
          // Questions and answers don't count as lessons of the course.
          const items = groups.lessons(course.itemIds).filter((each) => !each.isQuestionAndAnswer);
          return {
            authorId: author.id,
            title: member.title,
            name: author.name,
            imagePath: author.imagePath,
            customThumbnailImagePath: author.customThumbnailImagePath,
            courseContentGroupId: course.id,
            courseTitle: course.title,
            courseDescription: course.description,
            courseImagePath: course.imagePath,
            courseItemCount: items.length,
            courseItemIds: items.map((each) => each.id),
            learnFromMentor: member.learnFromMentor,
            coursePillarType: course.pillarType,
          };
        }),
      })),
    };
  },

  // The stored path of the video is taken out of the answer, and a signed address goes in its
  // place. Nothing is signed for a clip without a video.
  getMentorBonusClipsThirdGen: ({ store, sign }, { authorId }) => ({
    data: store
      .list<ClipRecord>('clips')
      .filter(({ data }) => data.authorId === authorId)
      .sort((a, b) => a.data.order - b.data.order)
      .map(({ id, data: { videoPath, ...clip } }) => ({
        id,
        ...clip,
        videoUrl: videoPath && sign(videoPath).url,
      })),
  }),

  searchMentorContentThirdGen: (context, { query }) => {
    const groups = catalogueOf(context);
    const words = String(query ?? '')
      .toLowerCase()
      .split(/\s+/)
      .filter(Boolean);
    const matches = (...parts: (string | undefined)[]) => {
      const text = parts.join(' ').toLowerCase();
      // Each word has to occur somewhere in the joined parts, in any order: "sleep anna" finds the
      // title "Better Sleep" by Anna. The length is tested because `every` is true for an empty
      // list, and a blank query would match everything.
      return words.length > 0 && words.every((word) => text.includes(word));
    };
    // Only visible authors are taken, and the mentors, courses and lessons found below all start
    // from this list. So a hidden author's content doesn't turn up in any of them.
    const mentors = groups
      .visibleAuthors()
      .map((author) => ({ author, courses: groups.groupsBy(author.id) }));
    const about = ({ title, description, bulletPoints = [] }: Group) => [title, description, ...bulletPoints];
    // The same texts as in the application's own directory, which shows its matches first.
    const found = mentors
      .filter(({ author, courses }) =>
        matches(author.name, author.bio, ...courses.slice(0, 1).flatMap(about)),
      )
      .sort((a, b) => Number(matches(b.author.name)) - Number(matches(a.author.name)));
    const courses = mentors.flatMap((each) =>
      each.courses.map((course) => ({ course, author: each.author })),
    );
    // A lesson matches by its title and its author's name. The title of its course is sent along
    // but not searched.
    const lessons = courses.flatMap(({ course, author }) =>
      groups
        .lessons(course.itemIds)
        .filter(({ title }) => matches(title, author.name))
        .map(({ id, title, isQuestionAndAnswer = false }) => ({
          id,
          title,
          authorId: author.id,
          courseId: course.id,
          courseTitle: course.title,
          isQuestionAndAnswer,
        })),
    );
    // A lesson that is in several courses is listed once, with the first course that holds it.
    return {
      data: {
        mentors: found.map(({ author }) => ({ authorId: author.id })),
        courses: courses
          .filter(({ course, author }) => matches(author.name, ...about(course)))
          .map(({ course: { id, authorId, title, imagePath } }) => ({ id, authorId, title, imagePath })),
        lessons: lessons.filter(({ id }, place) => lessons.findIndex((each) => each.id === id) === place),
      },
    };
  },
};
