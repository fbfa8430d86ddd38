/*
 * Types the props of the journal and feed screens; the feed takes the fields of a
 * ReflectionsRequest directly, plus a way back.
 */
import type { PlaySessionByTitle, ReflectionsRequest } from '@/contexts/ShellContext';

export type JournalScreenProps = {
  onPlaySession: PlaySessionByTitle;
  onPressAvatar: () => void;
  onPressMonth: () => void;
  onPressMoreReflections: (request: ReflectionsRequest) => void;
};

export type ReflectionsFeedScreenProps = ReflectionsRequest & { onBack: () => void };
