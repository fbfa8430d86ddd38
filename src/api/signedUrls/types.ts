/** The signed media addresses of one lesson. An entry may hold neither address. */
export type SignedUrl = { id: string; videoUrl?: string; audioUrl?: string; expiresAtDate: Date };

/** By lesson id. */
export type SignedUrls = Record<string, SignedUrl>;

/** What a data call hands the signed addresses of its answer to; `source` names the call. */
export type SignedUrlReceiver = (urls: SignedUrls, source?: string) => void;

export type StreamPaths = { id: string; audioStreamPath?: string | null; videoStreamPath?: string | null };

/** What a data call hands the media paths of its lessons to, so that their addresses are there when it answers. */
export type MediaPathReceiver = (items: StreamPaths[]) => Promise<void>;

/** In bytes; a lesson has one of the two. */
export type FileSize = { id: string; videoSize?: number; audioSize?: number };
