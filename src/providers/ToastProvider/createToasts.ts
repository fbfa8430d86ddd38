import type { ModalSettings, ToastContextValue } from '@/contexts/ToastContext';
import { createStore } from '@/utils/createStore';
import { log } from '@/utils/log';

export type Toast = { id: number; message: string };

const DEFAULT_DURATION_MS = 1000;

/** Toasts and the one dialog of the older interface, without their look. */
export function createToasts() {
  const toasts = createStore<{ list: readonly Toast[] }>({ list: [] });
  const modal = createStore<{ isVisible: boolean; settings: ModalSettings }>({
    isVisible: false,
    settings: { backdropDismiss: true, animationType: 'fade' },
  });
  let lastId = 0;

  const value: ToastContextValue = {
    // Each has its own time; a later one lies over those that are still there.
    showToast: (message, duration) => {
      try {
        const id = ++lastId;
        toasts.set(({ list }) => ({ list: [...list, { id, message }] }));
        setTimeout(
          () => toasts.set(({ list }) => ({ list: list.filter((toast) => toast.id !== id) })),
          duration || DEFAULT_DURATION_MS,
        );
      } catch (error) {
        log('[TOAST]', `Failed to show toast with message ${message}`, error);
      }
    },
    showModal: (settings) =>
      modal.set((state) => ({ isVisible: true, settings: { ...state.settings, ...settings } })),
    hideModal: () => modal.set({ isVisible: false }),
  };
  return { toasts, modal, value };
}

export type Toasts = ReturnType<typeof createToasts>;
