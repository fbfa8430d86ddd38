/** Reports are known to the reporter alone, and what is reported stays. */
import { type Args, oneOf } from './args';
import { findablePerson, readableComment, readablePost } from './reading';
import { joined } from './tables';
import type { World } from './world';

/**
 * The target must be open to the reporter before an id is built. Ben's report of post p1 gets the
 * id ben:post:p1, so one member has one report per target.
 */
function readReport(world: World, me: string, args: Args) {
  const type = oneOf(args.type, ['post', 'comment', 'user'] as const);
  const reportedId =
    type === 'user'
      ? findablePerson(world, me, args.id)
      : (type === 'post' ? readablePost : readableComment)(world, me, args.id).id;
  return { id: joined(me, type, reportedId), report: { userId: me, type, reportedId } };
}

export const isReportedByMe = (world: World, me: string, args: Args) =>
  !!world.reports.get(readReport(world, me, args).id);

/**
 * A second report of the same target finds the id taken and writes nothing.
 */
export function createReport(world: World, me: string, args: Args) {
  const { id, report } = readReport(world, me, args);
  if (!world.reports.get(id)) world.reports.set(id, report);
}

/**
 * The id contains the caller, so nobody can take back another member's report.
 */
export const deleteReport = (world: World, me: string, args: Args) =>
  world.reports.delete(readReport(world, me, args).id);
