/** What a new member may want to reach. */
export type Goal = { id: string; pillar?: string; name: string; key: string; imageUrl?: string };

/** An outcome by which paths are grouped; made from the same documents. */
export type OutcomeGoal = {
  id: string;
  key: string;
  name: string;
  description?: string;
  imageUrl?: string;
  pillar?: string;
  featuredCollectionIds: string[];
  emoji?: string;
  color?: OutcomeColor;
  order?: number;
};

export const OUTCOME_COLORS = ['blue', 'green', 'pink', 'yellow', 'red'] as const;
export type OutcomeColor = (typeof OUTCOME_COLORS)[number];
