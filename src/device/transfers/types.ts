/** `expected` is 0 while the size is unknown. */
export type TransferProgress = { written: number; expected: number };

/** The HTTP status, and what the answer calls itself ("audio/mpeg"); many servers don't say. */
export type TransferAnswer = { status: number; type?: string };

/** One download into a stored file, whose folder must exist. */
export type Transfer = {
  /**
   * Begins anew. Answers once the transfer has ended (only a 2xx status left a whole file),
   * or nothing when it was paused or cancelled meanwhile. Fails when the connection breaks.
   */
  start: () => Promise<TransferAnswer | undefined>;
  /** Goes on from what is stored; answers as `start` does. */
  resume: () => Promise<TransferAnswer | undefined>;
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
