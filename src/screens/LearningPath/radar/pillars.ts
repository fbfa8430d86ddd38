import type { LearningPath, RawLearningPath } from '@/api/learningPath/types';
import { COLORS } from '@/theme/colors';

const { financial, relationship, physical, emotional, intellect } = COLORS.pillar;

/** The five axes, counter-clockwise from the top. */
const axes = [
  { key: 'financial', x: 'FIN', name: 'Financial', color: financial },
  { key: 'relationship', x: 'REL', name: 'Relationship', color: relationship },
  { key: 'physical', x: 'PHY', name: 'Physical', color: physical },
  { key: 'emotional', x: 'EMO', name: 'Emotional', color: emotional },
  { key: 'intellectual', x: 'INT', name: 'Intellectual', color: intellect },
] as const;

export type PillarValue = { x: string; name: string; color: string; y: number };

/** How far a path has led in each pillar, from 0 to 100. */
export const pillarValues = (path?: LearningPath | RawLearningPath): PillarValue[] =>
  axes.map(({ key, ...axis }) => ({ ...axis, y: Math.min(100, Math.round(path?.[`xp-${key}`] ?? 0)) }));
