import { createContext, type ComponentType } from 'react';

import { nothing } from './defaults';

/** Callers pass every field: what is left out keeps the value of the dialog before. */
export type ModalSettings = {
  title?: string;
  message?: string;
  buttonLabel?: string;
  buttonAction?: () => void;
  /** Whether a tap beside the dialog closes it. */
  backdropDismiss?: boolean;
  animationType?: 'none' | 'slide' | 'fade';
};

/** An interface's own way of showing messages: one at a time, each for the same time. */
export type MessageLook = { Message: ComponentType<{ text: string }>; shownMs: number };

export type ToastContextValue = {
  /** `duration` in milliseconds; a second without one. A long message stays until it can be read. */
  showToast: (message: string, duration?: number) => void;
  showModal: (settings: ModalSettings) => void;
  hideModal: () => void;
  /** Messages look like this until the release that it gives is called. */
  lendLook: (look: MessageLook) => () => void;
  /** Takes away the messages on the screen: call it when the screen that showed them is left. */
  clearToasts: () => void;
  /** Keeps messages off the lowest `height` of the screen. Returns a function that ends it. */
  keepFree: (height: number) => () => void;
};

export const toastDefaults: ToastContextValue = {
  showToast: nothing,
  showModal: nothing,
  hideModal: nothing,
  clearToasts: nothing,
  lendLook: () => nothing,
  keepFree: () => nothing,
};

export const ToastContext = createContext(toastDefaults);
