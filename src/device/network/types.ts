export type ConnectionKind = 'wifi' | 'cellular' | 'other' | 'none' | 'unknown';

export type Connection = {
  kind: ConnectionKind;
  /** How fast a cellular connection is, where the device tells. */
  generation?: '2g' | '3g' | '4g' | '5g';
};

export type Network = {
  /** A fresh reading. One that fails is "unknown", which holds nobody back as if offline. */
  getConnection: () => Promise<Connection>;
  /** Tells every change; gives the release. */
  watchConnection: (listener: (connection: Connection) => void) => () => void;
};
