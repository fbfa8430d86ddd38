/**
 * Shown in the notes tab when loading has ended without notes.
 */
export const NO_NOTES =
  'Your notes for this course appear here. Jot a takeaway while you watch — they sync to your Journal.';
