/** A member's text on a lesson, a collection or another note. */
export type Note = {
  id: string;
  profileId: string;
  linkedContentId: string;
  linkedContentType: string;
  linkedContentTitle: string;
  text: string;
  createdAt: number;
  updatedAt: number;
  createdAtDate: Date;
  updatedAtDate: Date;
};
