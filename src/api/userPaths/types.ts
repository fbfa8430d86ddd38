/** Which set of recommended paths a member gets, by the stage of wealth that they named. */
export type PathSetVersion = 'v1' | 'v2' | 'v3' | 'v4';

export type PathSetEntry = {
  order: number;
  /** Shown in place of the collection's own title. */
  title: string;
  collectionId: string;
};

export type PathSetDocument = { title: string; paths?: PathSetEntry[] };
