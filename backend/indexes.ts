/**
 * The hosted database answers a query over several fields only where a composite index was made for it; here
 * every query is answered. This keeps the list of those that the hosted one would ask for.
 */
export type IndexField = { fieldPath: string; order?: 'ASCENDING' | 'DESCENDING'; arrayConfig?: 'CONTAINS' };
export type CompositeIndex = { collectionGroup: string; queryScope: 'COLLECTION'; fields: IndexField[] };

type Asked = {
  collection: string;
  filters: { field: string; op?: string }[];
  orders: { field: string; sign: number }[];
};

export function createIndexes() {
  const needed = new Map<string, CompositeIndex>();
  return {
    note({ collection, filters, orders }: Asked) {
      const ordered = orders.filter(({ field }) => field !== '__name__');
      const others = filters.filter(
        ({ field }) => field !== '__name__' && !ordered.some((each) => each.field === field),
      );
      // Such a query needs no composite index: the database uses the index that each field has anyway.
      if (!ordered.length || ordered.length + others.length < 2) return;
      const fields: IndexField[] = [
        ...others.map(({ field, op }): IndexField =>
          op?.startsWith('ARRAY')
            ? { fieldPath: field, arrayConfig: 'CONTAINS' }
            : { fieldPath: field, order: 'ASCENDING' },
        ),
        ...ordered.map(({ field, sign }): IndexField => ({
          fieldPath: field,
          order: sign < 0 ? 'DESCENDING' : 'ASCENDING',
        })),
      ];
      const index: CompositeIndex = { collectionGroup: collection, queryScope: 'COLLECTION', fields };
      needed.set(JSON.stringify(index), index);
    },
    /** As the hosted project's index file holds them. */
    list: () => [...needed.values()],
  };
}

export type Indexes = ReturnType<typeof createIndexes>;
