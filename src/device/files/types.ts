export type FileInfo = { exists: boolean; isFolder: boolean; /** In bytes; 0 for a folder. */ size: number };

/** An address that a player or picture can open, until it is released. */
export type OpenFile = { url: string; release: () => void };

/** The application's own files. Paths are texts under `documentsFolder`; a folder's path may end in "/". */
export type FileStore = {
  /** Ends in "/". Every stored file's path begins with it, and with "file://". */
  documentsFolder: string;
  info: (path: string) => Promise<FileInfo>;
  /** Makes missing parents too; an existing folder is fine. What it holds can be had again, so it isn't backed up. */
  makeFolder: (path: string) => Promise<void>;
  /** The names in a folder. Fails for a missing one. */
  list: (path: string) => Promise<string[]>;
  /** Fails when the file or the target's folder is missing; replaces a file of that name. */
  move: (from: string, to: string) => Promise<void>;
  /** With everything inside; a missing path is fine. */
  delete: (path: string) => Promise<void>;
  /** Its first bytes, a character each. Fails for a missing file. */
  beginning: (path: string, length: number) => Promise<string>;
  freeSpace: () => Promise<number>;
  totalSpace: () => Promise<number>;
};

/** Takes a stored file's path or any web address. Players do this themselves: hand them the path. */
export type OpenStored = (urlOrPath: string) => Promise<OpenFile>;
