export type LevelRequirement = {
  key: string;
  /** What the member has to do, shown as it is. */
  label: string;
  done: boolean;
  /** Shown beside it: "1 / 3", "0 / 60 min", "Done" or any other short text. */
  prog: string;
  /** A button in place of the progress while the requirement is not done. */
  cta?: string;
};

/** The member's level, as the backend decides it. */
export type LevelState = {
  /** From 1. */
  level: number;
  requirements: LevelRequirement[];
  /** The whole ladder. */
  levels?: { level: number; requirements: Pick<LevelRequirement, 'key'>[] }[];
  /** Absent at the top. */
  nextLevel?: { level: number } | null;
  /** What the next level opens. */
  unlocks?: string;
};
