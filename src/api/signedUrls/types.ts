/** The signed media addresses of one lesson. An entry may hold neither address. */
export type SignedUrl = { audioURL?: string; videoURL?: string; expiresAt: number };

export type SignedUrls = Record<string, SignedUrl>;

/** What a data call hands the signed addresses of its answer to; `source` names the call. */
export type SignedUrlReceiver = (urls: SignedUrls, source?: string) => Promise<void> | void;

export type StreamPaths = { id: string; audioStreamPath?: string | null; videoStreamPath?: string | null };
