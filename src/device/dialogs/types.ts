import type { ReactNode } from 'react';

export type DialogButton = {
  text: string;
  /** Runs once the dialog is gone, so it may open the next one. */
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
};

export type Dialog = {
  title: string;
  text?: string;
  /** Up to four. Without any the dialog has one, "OK". */
  buttons?: DialogButton[];
  /** Stands between the text and the buttons; `close` takes the dialog away without pressing a button. */
  body?: (close: () => void) => ReactNode;
};

/** A question from anywhere: no screen is needed, and a navigation reset doesn't take it away. */
export type ShowAlert = (title: string, text?: string, buttons?: DialogButton[]) => void;

/**
 * A dialog of our own drawing on every platform, for questions that need more than buttons. Gives what takes it away
 * once there is nothing to ask any more.
 */
export type ShowDialog = (dialog: Dialog) => () => void;
