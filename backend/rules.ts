/**
 * Who may read and write which document. Whatever is not named here is refused. Without a sign-in nothing is
 * open, except that a lesson may be scored by nobody in particular.
 */
import { profileFault } from './profileForm';
import type { Fields } from './store';

type Uid = string | undefined;

type Rule = {
  /** `names` are the parts of the path that the pattern leaves open. */
  get?: (uid: string, names: string[], data: Fields | undefined) => boolean;
  /** `required` are the members that the query asks to be equal to something. */
  list?: (uid: string, names: string[], required: Fields) => boolean;
  /** The reason to refuse, if there is one. Without `before` a document is made, without `after` it is deleted. */
  refuses?: (
    uid: Uid,
    names: string[],
    before: Fields | undefined,
    after: Fields | undefined,
  ) => string | false | undefined;
};

const everybody: Rule = { get: () => true, list: () => true };

const foreign = 'it belongs to somebody else';

const owner: Rule = {
  get: (uid, [member]) => member === uid,
  list: (uid, [member]) => member === uid,
  refuses: (uid, [member]) => member !== uid && foreign,
};

const belongs = (uid: Uid, member: string, ...versions: (Fields | undefined)[]) =>
  Boolean(uid) && versions.every((version) => !version || version[member] === uid);

const rules: Record<string, Rule> = {
  'lessons/*': everybody,
  'contentGroups/*': everybody,
  'authors/*': everybody,
  'goals/*': everybody,
  'pillars/*': everybody,
  'famousPeople/*': everybody,
  'keloHomeUserPaths/*': everybody,
  'networks/*': everybody,

  'profiles/*': {
    get: owner.get,
    refuses: (uid, [member], before, after) => {
      if (member !== uid) return foreign;
      // A profile can be deleted only together with the account.
      return after ? profileFault(before, after) : Boolean(before) && 'a profile is not deleted alone';
    },
  },
  'profiles/*/surveys/*': owner,
  'profiles/*/journaling/*': owner,
  'profiles/*/reflection/*': owner,
  'profiles/*/weeklyRepsHistory/*': owner,

  'notes/*': {
    get: (uid, _, note) => belongs(uid, 'profileId', note),
    list: (uid, _, required) => required.profileId === uid,
    refuses: (uid, _, before, after) => !belongs(uid, 'profileId', before, after) && foreign,
  },

  'lessonReactions/*': {
    // A missing reaction may be read too. Then only its id can tell whose it would be.
    get: (uid, [id], reaction) => id.endsWith(`_${uid}`) && belongs(uid, 'userId', reaction),
    refuses: (uid, [id], before, after) =>
      !(id.endsWith(`_${uid}`) && belongs(uid, 'userId', before, after)) && foreign,
  },

  'lessonScoring/*': {
    get: (uid, _, score) => belongs(uid, 'userId', score),
    list: (uid, _, required) => required.userId === uid,
    refuses: (uid, _, before, after) => {
      if (before) return 'scores stay as they are';
      return after && after.userId !== 'anonymous' && !belongs(uid, 'userId', after) && foreign;
    },
  },

  // Counted, but never shown to anybody.
  'dailySessionPlays/*': {
    refuses: (uid, [id], before, after) =>
      !(
        new RegExp(`_${escaped(uid)}_\\d{4}-\\d\\d-\\d\\d$`).test(id) && belongs(uid, 'userId', before, after)
      ) && foreign,
  },
};

const escaped = (text = '') => text.replace(/[^\w]/g, '\\$&');

const patterns = Object.entries(rules).map(([pattern, rule]) => ({
  rule,
  matches: new RegExp(`^${pattern.replaceAll('*', '([^/]+)')}$`),
}));

function ruleFor(path: string) {
  for (const { rule, matches } of patterns) {
    const found = matches.exec(path);
    if (found) return { rule, names: found.slice(1) };
  }
  return undefined;
}

export const accessRules = {
  mayGet(uid: Uid, path: string, data: Fields | undefined) {
    const found = ruleFor(path);
    return Boolean(uid && found?.rule.get?.(uid, found.names, data));
  },
  mayList(uid: Uid, collection: string, required: Fields) {
    const found = ruleFor(`${collection}/any`);
    return Boolean(uid && found?.rule.list?.(uid, found.names, required));
  },
  refuses(uid: Uid, path: string, before: Fields | undefined, after: Fields | undefined): string | undefined {
    const found = ruleFor(path);
    if (!found?.rule.refuses) return 'nobody may';
    return found.rule.refuses(uid, found.names, before, after) || undefined;
  },
};

export type Rules = typeof accessRules;
