/*
 * Assembles the seeds of all areas into one world and lets the scenario shape the result. Each
 * area returns records by key or by full path; `into` adds the collection's name where only keys
 * are given. The parts are then spread into `documents` and `records`, where a later part would
 * replace an earlier one at the same path.
 */
import type { Fields } from '../store';
import type { BuildWorld } from '../types';

import { authorDocuments } from './authors';
import { groupSeeds } from './contentGroups';
import { createDays } from './days';
import { goalDocuments } from './goals';
import { lessonSeeds } from './lessons';
import { memberSeeds } from './members';
import { boardRecords, clipRecords } from './mentors';
import { peopleFor } from './people';
import { worldFor } from './scenarios';
import { networkDocuments } from './social/communities';
import { socialWorld } from './social/socialWorld';
import { questionRecords } from './questions';
import { commonRecords } from './statistics';
import { surveys } from './surveys';
import { tabRecords } from './tabs';

/** Puts records into a collection. */
const into = (collection: string, records: Record<string, Fields>) =>
  Object.fromEntries(Object.entries(records).map(([key, record]) => [`${collection}/${key}`, record]));

/** The demo world as it stands at a moment: whole records by their path. */
export const buildWorld: BuildWorld = ({ now, scenario }) => {
  // One calendar serves all seeds, so their dates agree with each other.
  const days = createDays(now);
  // Lessons come first because both the members and the social world are built from them.
  const { lessons, plays } = lessonSeeds(days);
  const members = memberSeeds(days, lessons);
  const world = {
    people: peopleFor(scenario),
    documents: {
      ...into('lessons', lessons),
      ...into('contentGroups', groupSeeds(days)),
      ...authorDocuments(days),
      ...goalDocuments(),
      ...networkDocuments(),
      ...members.documents,
    },
    records: {
      ...into('plays', plays),
      ...into('questions', questionRecords(days)),
      ...into('surveys', surveys as unknown as Record<string, Fields>),
      ...boardRecords(),
      ...clipRecords(),
      ...tabRecords(),
      ...commonRecords(days),
      ...members.records,
    },
    social: socialWorld(days, lessons),
  };
  // Comes last, since `worldFor` takes the complete world as its input.
  return worldFor(scenario, world, days);
};
