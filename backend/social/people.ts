import { type Args, forbidden, limitOf, matcher, named, texts, written } from './args';
import { dropUnused, nextAvatar } from './files';
import type { List } from './lists';
import { canFindPerson, findablePerson } from './reading';
import type { PersonRecord } from './records';
import type { Row } from './tables';
import { userView } from './views';
import type { World } from './world';

export const getUser = (world: World, me: string, { userId }: Args) =>
  userView(world, findablePerson(world, me, userId));

export function getUsers(world: World, me: string, { displayName, limit }: Args): List<Row<PersonRecord>> {
  const matches = matcher(displayName);
  return {
    rows: world.people
      .all()
      .filter((person) => matches(person.displayName) && canFindPerson(world, me, person.id)),
    place: (person) => [person.displayName, person.id],
    view: ({ id }) => userView(world, id),
    limit: limitOf(limit, 20),
  };
}

/** One for each id, in that order; whom this member does not find comes with the id alone. */
export function getUserByIds(world: World, me: string, { userIds }: Args) {
  const nobody = { displayName: '', description: '', roles: [], isBrand: false };
  return (Array.isArray(userIds) ? userIds : texts(userIds)).map((userId) =>
    canFindPerson(world, me, String(userId)) ? userView(world, userId) : { userId, ...nobody },
  );
}

export function updateUser(world: World, me: string, args: Args) {
  const { displayName, description, avatarFileId } = args;
  const userId = findablePerson(world, me, args.userId);
  const person = world.people.get(userId);
  if (userId !== me || !person) throw forbidden('Only their own person changes a profile');
  const avatar = nextAvatar(world, me, avatarFileId, person.avatarFileId);
  world.people.patch(me, {
    displayName: displayName === undefined ? person.displayName : named(displayName, 100),
    description: description === undefined ? person.description : written(description, 100),
    avatarFileId: avatar,
    // An outside address serves only as long as there is no file.
    avatarCustomUrl: avatarFileId === undefined ? person.avatarCustomUrl : undefined,
  });
  dropUnused(world, [person.avatarFileId]);
  return userView(world, me);
}

/** The first login makes the person; later ones leave the name alone. */
export function welcome(world: World, userId: string, displayName: unknown) {
  if (world.people.get(userId)) return;
  let name = '';
  try {
    name = written(String(displayName ?? '').slice(0, 100), 100);
  } catch {
    // The name holds the blocked word: it is left out, but the person is let in.
  }
  world.people.set(userId, { displayName: name, description: '', roles: ['member'] });
}
