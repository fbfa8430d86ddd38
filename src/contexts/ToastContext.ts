import { createContext } from 'react';
import { nothing } from '@/contexts/defaults';

/** Callers pass every field: what is left out keeps the value of the dialog before. */
export type ModalSettings = {
  title?: string;
  description?: string;
  buttonText?: string;
  onButtonPress?: () => void;
  [key: string]: unknown;
};

export type ToastContextValue = {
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
