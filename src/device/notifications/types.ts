/** "unknown": never asked. "doNotAsk": only the system's settings can change it now. */
export type PermissionStatus = 'granted' | 'denied' | 'doNotAsk' | 'unknown';

export type LocalNotification = {
  id: string;
  title: string;
  body: string;
  /** Milliseconds since the epoch. */
  at: number;
  /** Android's settings list notifications by channel. */
  channel: { id: string; name: string };
};

/** What came with a push: its own record of values, whatever the sender put into it. */
export type PushData = Record<string, unknown>;

export type Notifications = {
  permission: () => Promise<PermissionStatus>;
  askPermission: () => Promise<PermissionStatus>;
  /** The device's address for pushes. None without a permission, and none in a browser. */
  pushToken: () => Promise<string | undefined>;
  onPushToken: (listener: (token: string) => void) => () => void;
  /** Tapped notifications, the one that opened the application included. */
  onTapped: (listener: (data: PushData) => void) => () => void;
  /** Replaces one of the same id. In a browser it only comes while the page is open. Fails if it can't be set. */
  schedule: (notification: LocalNotification) => Promise<void>;
  cancel: (id: string) => Promise<void>;
};
