/** `expected` is 0 while the size is unknown. */
export type TransferProgress = { written: number; expected: number };

/** One download into a stored file, whose folder must exist. */
export type Transfer = {
  /**
   * Begins anew. Answers the HTTP status once the transfer has ended (only a 2xx one left a whole file),
   * or nothing when it was paused or cancelled meanwhile. Fails when the connection breaks.
   */
  start: () => Promise<{ status: number } | undefined>;
  /** Goes on from what is stored; answers as `start` does. */
  resume: () => Promise<{ status: number } | undefined>;
  /** Stops; `resume` goes on from here. */
  pause: () => Promise<void>;
  /** Stops and removes what was stored. */
  cancel: () => Promise<void>;
};

export type CreateTransfer = (
  url: string,
  path: string,
  onProgress?: (progress: TransferProgress) => void,
) => Transfer;
