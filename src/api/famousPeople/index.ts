/*
 * Reads the `famousPeople` documents, checks them and gives them as a list in the order of their
 * sort index. Stored image paths become URLs on the way, so the result carries no paths.
 */
import { parseContents } from '@/api/documents';
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { reader } from '@/api/reader';
import { queryDocuments } from '@/services/documents';
import { bySortIndex, parseList, recordParser, sortIndexOf } from '@/utils/parsing';
import { schemaRules, type RecordSchema } from '@/utils/validation';

export type FamousPerson = {
  id: string;
  name: string;
  value: string;
  imageUrl?: string;
  imageSelectedUrl?: string;
  sortIndex: number;
};

const FamousPeopleSchema: RecordSchema = {
  value: schemaRules.stringRequired,
  name: schemaRules.stringRequired,
  imagePath: schemaRules.stringOptionalNullable,
};

/**
 * `sortIndex` is unknown because the schema doesn't check it; `sortIndexOf` makes the number from
 * whatever is stored.
 */
type RawPerson = {
  id: string;
  name: string;
  value: string;
  imagePath?: string | null;
  imagePathSelected?: string | null;
  sortIndex?: unknown;
};

const parseFamousPerson = recordParser(
  'parseFamousPeople',
  'famous person',
  FamousPeopleSchema,
  ({ id, name, value, imagePath, imagePathSelected, sortIndex }: RawPerson): FamousPerson => ({
    id,
    name,
    value,
    imageUrl: parseImageUrlFromImagePath(imagePath),
    imageSelectedUrl: parseImageUrlFromImagePath(imagePathSelected),
    sortIndex: sortIndexOf(sortIndex),
  }),
);

/**
 * The sort has to follow the parsing, since it compares the numbers that `sortIndexOf` gave and
 * not the stored values.
 */
export const getAllFamousPeople = reader('[API] getAllFamousPeople error', undefined, async () =>
  parseList(parseContents(await queryDocuments('famousPeople')), parseFamousPerson).sort(bySortIndex),
);
