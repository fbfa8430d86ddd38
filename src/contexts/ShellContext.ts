import { createContext } from 'react';

import type { PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';

import { nothing } from './defaults';

export type MentorCardModel = {
  /** The picture: a web address, or a video id in seed entries. */
  yt: string;
  name: string;
  caption: string;
  cat: string;
  badge?: string;
  /** The plays as text, "—" when they are not counted. */
  views: string;
  authorId?: string;
  /** The main course. Null for a mentor without lessons, nothing while it is not known. */
  courseId?: string | null;
  courseTitle?: string;
  /** What the course opens on, where that is known. */
  coursePicture?: string;
  categoryId?: string;
  totalPlays?: number;
};

/** Where the profile opens: without one, at the member's own page. */
export type ProfileTarget = 'activity' | 'downloads' | 'note' | 'list';

export type DrawerMode = 'growth' | 'streak' | 'kelo';

export type ReflectionsRequest = { leadKey?: string; date?: Date };

export type OnToast = (text: string) => void;

export type PlaySessionByTitle = (
  title: string,
  color?: string,
  lesson?: Lesson,
  context?: PlayContext,
) => void;

/** What opens over the tabs of the redesigned interface. */
export type Place =
  | { at: 'profile'; target?: ProfileTarget }
  | { at: 'course'; mentor: MentorCardModel; initialMediaId?: string }
  | { at: 'reflections'; request: ReflectionsRequest }
  | { at: 'survey' }
  | { at: 'report' }
  | { at: 'drawer'; mode: DrawerMode }
  /** An expert's video in a window of its own. */
  | { at: 'video'; youtubeId: string };

/** Its value never changes: whatever stands in the shell reads it without being redrawn. */
export type ShellContextValue = {
  /** Shows a message. */
  say: (message: string) => void;
};

export const shellDefaults: ShellContextValue = { say: nothing };

export const ShellContext = createContext(shellDefaults);
