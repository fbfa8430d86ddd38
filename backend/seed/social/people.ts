/*
 * Defines everybody who appears in the social part of the demo and turns them into user and avatar
 * file records. The table is the single source for ids and display names: userIds and nameOf read
 * from it directly, while socialPeople fills in defaults and works out picture paths. Display
 * names therefore do more than label people, since avatar files are found through them.
 */
import { createCanvas } from '../../pictures/canvas';
import { encodePng } from '../../pictures/png';
import { portrait } from '../../pictures/portraits';
import { createRandom } from '../../pictures/random';
import type { FileRecord, PersonRecord, RoleRecord } from '../../social/records';

/**
 * `picture` is only an instruction for socialPeople, which removes it before the record is
 * written.
 */
type Person = Partial<PersonRecord> & { picture?: boolean };

const person = (displayName: string, description: string, more: Person = {}): Person => ({
  displayName,
  description,
  ...more,
});
const pictured = { picture: true };

/** An address from elsewhere that needs no connection: the picture itself. */
function customPicture(name: string) {
  // Drawn while the module loads, with the name as input for both the random source and the
  // portrait. The result is a data URL, so no file record belongs to it and avatarFileId stays
  // undefined.
  const canvas = createCanvas(96, 96);
  portrait(canvas, createRandom(name), name);
  return `data:image/png;base64,${encodePng(canvas).toString('base64')}`;
}

/** Everybody in the members' network. The first five also sign in, under the same keys. */
const people: Record<string, Person> = {
  'member-established': person('Nora Ellenby', 'Choirs, paperwork, long walks. Learning to leave at five.', {
    ...pictured,
    approvesFollowers: true,
  }),
  'member-new': person('Iris Tavenor', ''),
  'member-paths': person('Felix Amberdon', 'Father of Ella, friend of spreadsheets.', pictured),
  'member-checklist': person('Lena Orvendal', 'Night owl on probation.'),
  'member-halfway': person('Theo Marsdale', ''),
  'author-maya': person('Maya Lindenvik', 'I teach calm to people who cannot leave the room.', {
    ...pictured,
    roles: ['mentor'],
  }),
  'user-jonas': person('Jonas Wetterby', 'Up before the birds. Looks after Morning Momentum.', pictured),
  'user-ana': person('Ana Ruvelle', 'Bookshop by day, budget by night.', pictured),
  'user-aiko': person('Aiko Tanabira', 'I read everything and post once a season.', {
    approvesFollowers: true,
  }),
  'user-brand': person('Kelo Team', 'News, sessions, and the occasional biscuit recipe.', {
    ...pictured,
    isBrand: true,
  }),
  'user-blocked': person('Pavel Dromund', 'Just asking questions.'),
  'user-flagged': person('Vera Quillane', 'Lists, leads, lists.'),
  'user-long': person('Maximiliana Oakhurn', 'The name is long, the posts are short.', {
    avatarCustomUrl: customPicture('maximiliana'),
  }),
  'user-nameless': person('', ''),
  'user-01': person('Runa Feldstrom', 'Builds boats that mostly float.', pictured),
  'user-02': person('Idris Calbourne', 'Two children, one desk, no plan B.', pictured),
  'user-03': person('Tessaly Brandt', 'Physiotherapist. Yes, sit up.', pictured),
  'user-04': person('Emil Varnholt', 'Baker. My morning is your night.', pictured),
  'user-05': person('Oona Mirfield', 'Learning the cello at forty-one.'),
  'user-06': person('Kofi Lanterby', 'Runs slowly, arrives anyway.', pictured),
  'user-07': person('Saskia Drewe', 'Gardener, grower, grumbler.', pictured),
  'user-08': person('Tomas Arkwell', 'Retired twice so far.'),
  'user-09': person('Leonie Farrowdale', 'Teacher of the loudest class in town.', pictured),
  'user-10': person('Ruben Castellow', 'Coffee, code, cold water.'),
  'user-11': person('Yara Winslade', 'Writes lists about lists.', pictured),
  'user-12': person('Milo Hartwen', 'Second career, first love.', pictured),
  'user-13': person('Beatrix Omsted', 'Knits during meetings.'),
  'user-14': person('Arlo Penhale', 'Carpenter. Measure twice, breathe once.', pictured),
  'user-15': person('Dilara Sonne', 'Night nurse, day dreamer.', pictured),
  'user-16': person('Gwen Tarrowby', 'Three shops, one nap a day.'),
  'user-17': person('Hanno Lisk', 'Here for the quiet ones.', pictured),
  'user-18': person('Priya Mandeval', 'Numbers by trade, poems by accident.', pictured),
};

/**
 * Follows the order in which the table is written.
 */
export const userIds = Object.keys(people);

/**
 * Gives an empty string for somebody without a name, such as 'user-nameless', but throws for an id
 * that is not in the table.
 */
export const nameOf = (userId: string) => people[userId].displayName ?? '';

/**
 * The key is what a person lists under roles.
 */
export const roles: Record<string, RoleRecord> = { mentor: { displayName: 'Mentor' } };

export function socialPeople() {
  const users: Record<string, PersonRecord> = {};
  const files: Record<string, FileRecord> = {};
  // The inner `person` is the record's own fields and hides the helper of the same name inside the
  // loop.
  for (const [userId, { picture, ...person }] of Object.entries(people)) {
    const avatarFileId = picture ? `file-avatar-${userId}` : undefined;
    // Order decides here: the defaults come first, so a person's own roles replace ['member']
    // instead of joining it, and avatarFileId comes last.
    users[userId] = { displayName: '', description: '', roles: ['member'], ...person, avatarFileId };
    if (!avatarFileId) continue;
    // Lower case, with hyphens for spaces. Renaming a pictured person asks for a picture under the
    // new name, and two pictured people of the same name would share one.
    const name = `${nameOf(userId).toLowerCase().replaceAll(' ', '-')}.png`;
    // The brand account has a cover instead of a portrait, so its path is written out.
    const picturePath = userId === 'user-brand' ? 'covers-financial/kelo-team.png' : `portraits/${name}`;
    files[avatarFileId] = { userId, kind: 'image', name, mime: 'image/png', picturePath };
  }
  return { users, files };
}
