/** Small texts that outlive a launch. Failures are logged and read as "not set", so callers need no handling. */
export type ProjectStore = {
  getItem: (key: string) => Promise<string | undefined>;
  /** Without a value the key is removed. */
  setItem: (key: string, value?: string | null) => Promise<void>;
  getObject: <T>(key: string, convert?: (text: string) => T) => Promise<T | undefined>;
  /** A value without a JSON form leaves the entry as it was. */
  setObject: (key: string, value?: unknown) => Promise<void>;
};

/** What `createProjectStore` stands on: the platform's own storage, whose calls may fail. */
export type TextArea = {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
  removeItem: (key: string) => Promise<void>;
};

/** A named store that answers at once. Two callers of one name share it and hear each other. */
export type FastStore = {
  getString: (key: string) => string | undefined;
  getNumber: (key: string) => number | undefined;
  getBoolean: (key: string) => boolean | undefined;
  set: (key: string, value: string | number | boolean) => void;
  /** False: the browser refused to keep it (blocked or full storage), and only this page holds it. */
  isKept: (key: string) => boolean;
  delete: (key: string) => void;
  clear: () => void;
  keys: () => string[];
  /**
   * The listener is told which key changed, and whether another tab of the browser did it. Returns a function that ends
   * it.
   */
  subscribe: (listener: (key: string, byOtherPage?: boolean) => void) => () => void;
};

export type OpenFastStore = (name: string) => FastStore;
