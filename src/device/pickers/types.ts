export type TimeOfDay = { hour: number; minute: number };

/** Nothing when the member leaves without choosing. */
export type PickTime = (start: TimeOfDay) => Promise<TimeOfDay | undefined>;

export type DateChoice = { value: Date; earliest?: Date; latest?: Date };
export type PickDate = (choice: DateChoice) => Promise<Date | undefined>;

export type MediaChoice = {
  kinds: readonly ('image' | 'video')[];
  from?: 'library' | 'camera';
  /** The most files, 1 if left out. Browsers only tell one from many, so more may come. */
  limit?: number;
};

export type PickedMedia = {
  /** To be shown at once, on this device alone: what the camera noted beside the picture is still in it. */
  uri: string;
  kind: 'image' | 'video';
  name: string;
  /** The address of what may be sent. Rejects, after the member has learned of it, when the picture can't be read. */
  prepare: () => Promise<string>;
};

/** An empty list when nothing was chosen. "denied": the camera or the library may not be used. */
export type PickMedia = (choice: MediaChoice) => Promise<PickedMedia[] | 'denied'>;
