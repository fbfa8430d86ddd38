/*
 * Picks the onboarding video that fits a member's intent and reads the board of experts, both from
 * remote values holding JSON. The intent's text is turned into a key, and that key serves both the
 * check of the catalogue and the final pick.
 */
import type { SavedExpertVideo } from '@/api/profile/expertFavorites';
import { PUBLIC_BUCKET } from '@/defines';
import { remoteJson } from './remoteJson';

/** Pictures and video are paths under the public bucket. */
export type ExpertVideo = SavedExpertVideo;
export type BoardExpert = { id: number; image: string; label: string };

export const publicFile = (path: string) => `${PUBLIC_BUCKET}${path}`;

const FIRST = 'launching';
const INTENTS: Partial<Record<string, string>> = {
  'Launching my business': FIRST,
  'Scaling my business': 'scaling',
  'Making profitable investments': 'investing',
  'Reaching a Net Worth Milestone': 'networth',
};

/**
 * The text must match exactly: 'Scaling my business' gives 'scaling', while an absent or unknown
 * intent gives 'launching'.
 */
export const getVideoKeyFromIntent = (intent?: string) => INTENTS[intent ?? ''] ?? FIRST;

type Catalogue = Record<string, ExpertVideo>;
type Read = Parameters<typeof remoteJson>[0];

/** The video that answers the intent, or the first one. */
export function getExpertVideo(getValue: Read, intent?: string) {
  const key = getVideoKeyFromIntent(intent);
  // A remote catalogue that lacks both videos fails here, so remoteJson turns to the built-in one.
  const isUseful = (videos: Catalogue) => !!(videos[key] ?? videos[FIRST]);
  const videos = remoteJson<Catalogue>(getValue, 'new_onboarding_expert_videos', isUseful);
  return videos[key] ?? videos[FIRST];
}

export const getBoardOfExperts = (getValue: Read) =>
  remoteJson<BoardExpert[]>(getValue, 'new_onboarding_board_of_experts', Array.isArray);
