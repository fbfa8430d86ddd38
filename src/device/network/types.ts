export type ConnectionKind = 'wifi' | 'cellular' | 'other' | 'none' | 'unknown';

export type Connection = {
  kind: ConnectionKind;
  /** How fast a cellular connection is, where the device tells. */
  generation?: '2g' | '3g' | '4g' | '5g';
};

export type Network = {
  /** The present connection. When it can't be read it is "unknown", which counts as being online. */
  getConnection: () => Promise<Connection>;
  /** Tells every change; returns a function that ends it. */
  watchConnection: (listener: (connection: Connection) => void) => () => void;
};
