/*
 * Defines the five pillars and the form in which the app holds their scores, and converts to and
 * from the backend's form. The two forms differ only in the name of one pillar, and the
 * conversions undo each other. The key type is derived from the scores, so both stay in step.
 */
import type { RealDiagnosticScores } from '@/api/diagnostic/types';
import type { PillarType } from '@/defines';

/** Each from 0 to 1. */
export type DiagnosticScores = {
  financial: number;
  intellectual: number;
  emotional: number;
  physical: number;
  relationships: number;
};
export type DiagPillarKey = keyof DiagnosticScores;
/**
 * The key reads the pillar's value out of DiagnosticScores.
 */
export type DiagPillar = { key: DiagPillarKey; label: string; c: string };

/** In the order in which every diagnostic screen shows them. `c` marks the pillar there. */
export const DIAG_PILLARS: readonly DiagPillar[] = [
  { key: 'financial', label: 'Financial', c: '#1FA2F0' },
  { key: 'intellectual', label: 'Intellectual', c: '#F5C518' },
  { key: 'emotional', label: 'Emotional', c: '#EF5350' },
  { key: 'physical', label: 'Physical', c: '#1FAE6A' },
  { key: 'relationships', label: 'Relationships', c: '#EC4899' },
];

// The backend says "relationship".

export const realPillarType = (key: DiagPillarKey): PillarType =>
  key === 'relationships' ? 'relationship' : key;

/**
 * Only names change; the values stay between 0 and 1. A new pillar has to be added here and in
 * toDiagnosticScores.
 */
export const toRealScores = ({
  financial,
  emotional,
  intellectual,
  physical,
  relationships,
}: DiagnosticScores): RealDiagnosticScores => ({
  financial,
  emotional,
  intellectual,
  physical,
  relationship: relationships,
});

export const toDiagnosticScores = ({
  financial,
  intellectual,
  emotional,
  physical,
  relationship,
}: RealDiagnosticScores): DiagnosticScores => ({
  financial,
  intellectual,
  emotional,
  physical,
  relationships: relationship,
});
