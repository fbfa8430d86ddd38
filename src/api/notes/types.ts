import type { ContentType } from '@/defines';

/** What a note is about. */
export type ContentLink = {
  linkedContentId: string;
  linkedContentType: ContentType;
  linkedContentTitle: string;
};

/** A member's text on a lesson, a collection or another note. */
export type Note = ContentLink & {
  /** Tells notes apart in mixed lists. */
  type: 'note';
  id: string;
  profileId: string;
  text: string;
  createdAtDate: Date;
  updatedAtDate: Date;
  /** The backend has refused this text so far. */
  isUnsaved?: boolean;
};
