export type TimeOfDay = { hour: number; minute: number };

/** Nothing when the member leaves without choosing. */
export type PickTime = (start: TimeOfDay) => Promise<TimeOfDay | undefined>;

export type DateChoice = { value: Date; earliest?: Date; latest?: Date };
export type PickDate = (choice: DateChoice) => Promise<Date | undefined>;

export type MediaChoice = {
  kinds: readonly ('image' | 'video')[];
  from?: 'library' | 'camera';
  /** The most files; one, when it is left out. */
  limit?: number;
};

export type PickedMedia = {
  uri: string;
  kind: 'image' | 'video';
  name: string;
  mimeType: string;
  size?: number;
  width?: number;
  height?: number;
  durationMs?: number;
};

/** An empty list when nothing was chosen. "denied": the camera or the library may not be used. */
export type PickMedia = (choice: MediaChoice) => Promise<PickedMedia[] | 'denied'>;
