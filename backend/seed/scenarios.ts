/*
 * Cuts the finished seed world down to what one scenario shows. worldFor picks the variant: one
 * drops whatever is tied to today's session, one keeps people and configuration, and the remaining
 * scenarios get the very same world object back, not a copy. Both cuts match path strings such as
 * 'socialPosts/post-today', so renaming a collection or a seed id elsewhere changes what they
 * catch.
 */
import type { Scenario, World } from '../types';

import type { Days } from './days';
import { goalDocuments } from './goals';
import { newcomers } from './members';
import { profile } from './profile';

type Records = World['documents'];

const only = (records: Records, keeps: (path: string) => boolean): Records =>
  Object.fromEntries(Object.entries(records).filter(([path]) => keeps(path)));

/** Nothing that names one of these stays. */
function withoutToday(world: World): World {
  // The lesson and note patterns end with $ and match whole paths. The social one is open at the
  // end, so replies such as 'comment-today-1-reply-2' and child posts such as 'post-today-1' go
  // with their parents.
  const gone = (path: string) =>
    /^(lessons|plays)\/lesson-small-steps$|^notes\/note-today$|^social(Posts|Comments|Reactions)\/(post|comment)-today/.test(
      path,
    );
  const rest = (records: Records) => only(records, (path) => !gone(path));
  return {
    ...world,
    documents: rest(world.documents),
    records: rest(world.records),
    social: rest(world.social),
  };
}

/** People and configuration: what an application meets that nobody has filled yet. */
function empty(world: World, days: Days): World {
  const { documents, records, social } = world;
  // Documents without a networkId add nothing, because flatMap flattens the empty array away.
  const networks = Object.values(documents).flatMap(({ networkId }) => networkId ?? []) as string[];
  // Splitting at slash and colon puts the community id second in both shapes:
  // 'socialCommunities/community-mind' and 'socialMembers/community-mind:user-01' both give
  // 'community-mind'.
  const isDefault = (path: string) => networks.some((id) => path.split(/[/:]/)[1] === id);
  // Sections keep their other fields and lose the ids of their content. They are copied first, so
  // the world passed in stays as it was.
  const tabs = Object.entries(only(records, (path) => path.startsWith('tabs/'))).map(([path, tab]) => {
    const sections = tab.sections as Records[string][];
    return [
      path,
      { ...tab, sections: sections.map((one) => ({ ...one, groupIds: undefined, lessonIds: undefined })) },
    ];
  });
  return {
    ...world,
    documents: {
      ...only(goalDocuments(), (path) => /^(pillars|famousPeople)\//.test(path)),
      ...only(documents, (path) => path.startsWith('networks/')),
      ...newcomers(days),
      'profiles/member-established': profile(days, 'Nora Ellenby', -412, {
        onboarding: {
          onboardingVersion: '4.0',
          onboardingCompleted: true,
          wealth_stage: 'just_getting_started',
        },
      }),
      'profiles/member-paths': profile(days, 'Felix Amberdon', -760, {
        onboarding: {
          onboardingVersion: '4.0',
          onboardingCompleted: true,
          wealth_stage: 'building_toward_1m',
        },
      }),
    },
    records: {
      ...only(records, (path) =>
        /^(missions|surveys|handoffTokens)\/|^questions\/journal-|^settings\/diagnosticBase/.test(path),
      ),
      ...Object.fromEntries(tabs),
    },
    social: only(
      social,
      (path) =>
        /^social(Users|Roles|Categories|Files)\//.test(path) ||
        (/^social(Communities|Members)\//.test(path) && isDefault(path)),
    ),
  };
}

/** Most scenarios are the whole world, seen by another member. */
export function worldFor(scenario: Scenario, world: World, days: Days): World {
  if (scenario === 'no-session-today') return withoutToday(world);
  return scenario === 'empty' ? empty(world, days) : world;
}
