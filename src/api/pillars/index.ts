/*
 * Reads the pillar documents, turns each raw record into the form the app uses and sorts the
 * result by sort index.
 */
import { parseContents } from '@/api/documents';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { reader } from '@/api/reader';
import { queryDocuments } from '@/services/documents';
import { bySortIndex, parseList, recordParser, sortIndexOf } from '@/utils/parsing';
import { schemaRules, type RecordSchema } from '@/utils/validation';

/** `value` is the pillar's key. */
export type Pillar = {
  id: string;
  name: string;
  value: string;
  imageUrl?: string;
  imageSelectedUrl?: string;
  sortIndex: number;
};

/**
 * Covers only these two members; `label`, `imagePathSelected` and `sortIndex` aren't named here.
 */
const PillarSchema: RecordSchema = {
  name: schemaRules.stringRequired,
  imagePath: schemaRules.stringOptionalNullable,
};

type RawPillar = {
  id: string;
  name: string;
  label?: string;
  imagePath?: string | null;
  imagePathSelected?: string | null;
  sortIndex?: unknown;
};

/**
 * An empty label falls back to the name, but `value` is taken from the name either way. With name
 * 'sleep' and label 'Rest', the pillar shows 'Rest' and keeps the key 'sleep', so a new label
 * leaves the key alone.
 */
const parsePillar = recordParser('parsePillar', 'pillar', PillarSchema, (raw: RawPillar): Pillar => ({
  id: raw.id,
  name: raw.label || raw.name,
  value: raw.name,
  imageUrl: parseImageUrlFromImagePath(raw.imagePath),
  imageSelectedUrl: parseImageUrlFromImagePath(raw.imagePathSelected),
  sortIndex: sortIndexOf(raw.sortIndex),
}));

export const getAllPillars = reader('[API] getAllPillars error', undefined, async () =>
  parseList(parseContents(await queryDocuments('pillars')), parsePillar).sort(bySortIndex),
);
