import { createContext } from 'react';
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

export type ToastContextValue = {
  /** `duration` in milliseconds; a second without one. */
  showToast: (message: string, duration?: number) => void;
  showModal: (settings: ModalSettings) => void;
  hideModal: () => void;
};

export const toastDefaults: ToastContextValue = {
  showToast: nothing,
  showModal: nothing,
  hideModal: nothing,
};

export const ToastContext = createContext(toastDefaults);
