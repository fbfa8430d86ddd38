/*
 * Finds the recommended paths for a member in two steps: `resolveVersionKey` turns the onboarding
 * answers into a version, and `getKeloHomeUserPathsByVersion` loads the set of that version. The
 * caller has to handle an undefined version in between.
 */
import type { ProfileOnboarding } from '@/api/profile/types';
import { getDocument } from '@/services/documents';
import { warn } from '@/utils/log';
import { recordsReader, sortIndexOf } from '@/utils/parsing';
import { schemaRules } from '@/utils/validation';
import { FALLBACK_PATH_SETS, NET_WORTH_BAND_TO_VERSION, WEALTH_STAGE_TO_VERSION } from './constants';
import type { PathSetDocument, PathSetEntry, PathSetVersion } from './types';

/**
 * Looks at own keys only: an answer such as `constructor` would otherwise find something that
 * every object inherits.
 */
const rowOf = <T>(table: Record<string, T>, key: string) =>
  Object.hasOwn(table, key) ? table[key] : undefined;

/** Nothing for members who said nothing, or something that is not known here. */
export function resolveVersionKey(onboarding?: ProfileOnboarding | null): PathSetVersion | undefined {
  const { wealth_stage: stage, net_worth_band: band } = onboarding ?? {};
  // A stage settles it, even an unknown one: the band is read only when there is no stage.
  // `beyond_10m` gives v4 whatever the band says.
  if (stage) return rowOf(WEALTH_STAGE_TO_VERSION, stage);
  return band ? rowOf(NET_WORTH_BAND_TO_VERSION, band) : undefined;
}

const readEntries = recordsReader<PathSetEntry>(
  { collectionId: schemaRules.stringRequired },
  { title: schemaRules.text },
);
const parseEntries = (list: unknown) =>
  readEntries(list).map((entry) => ({ ...entry, order: sortIndexOf(entry.order) }));

/** The recommended paths of a version. The built-in table stands in, so this never fails. */
export async function getKeloHomeUserPathsByVersion(
  version: PathSetVersion,
): Promise<PathSetDocument | undefined> {
  const fallback = rowOf(FALLBACK_PATH_SETS, version);
  try {
    const document = await getDocument(`keloHomeUserPaths/${version}`, { keep: true });
    // Only the paths are checked and given a sort index; the other fields pass as they are stored.
    if (document) return { ...(document.data as PathSetDocument), paths: parseEntries(document.data.paths) };
    warn('[keloHomeUserPaths]', `"${version}" not found in Firestore — using fallback`);
  } catch (error) {
    warn('[keloHomeUserPaths]', 'Firestore error, using fallback for', version, error);
  }
  return fallback;
}
