import type { MessageLook, ModalSettings, ToastContextValue } from '@/contexts/ToastContext';
import { announce } from '@/device/announce';
import { createStore } from '@/utils/createStore';
import { log } from '@/utils/log';

export type Toast = { id: number; message: string };

const DEFAULT_DURATION_MS = 1000;
/** Time to read one character. A long message stays for longer. */
const MS_PER_CHARACTER = 60;

type ToastsState = {
  list: readonly Toast[];
  look?: MessageLook;
  /** So much of the lower edge is taken by bars and buttons. */
  foot: number;
};

/** Messages and the one dialog of the older interface, without their look. */
export function createToasts() {
  const toasts = createStore<ToastsState>({ list: [], foot: 0 });
  const modal = createStore<{ isVisible: boolean; settings: ModalSettings }>({
    isVisible: false,
    settings: { backdropDismiss: true, animationType: 'fade' },
  });
  const feet = new Map<number, number>();
  let lastId = 0;

  const findFoot = () => toasts.set({ foot: Math.max(0, ...feet.values()) });

  const value: ToastContextValue = {
    // An interface that has lent its own look shows one message at a time. Otherwise each has its own time, and a later
    // one lies over those that are still there.
    showToast: (message, duration) => {
      try {
        const id = ++lastId;
        const { look } = toasts.get();
        announce(message);
        toasts.set(({ list }) => ({ list: [...(look ? [] : list), { id, message }] }));
        setTimeout(
          () => toasts.set(({ list }) => ({ list: list.filter((toast) => toast.id !== id) })),
          Math.max(look?.shownMs ?? (duration || DEFAULT_DURATION_MS), message.length * MS_PER_CHARACTER),
        );
      } catch (error) {
        log('[TOAST]', `Failed to show toast with message ${message}`, error);
      }
    },
    showModal: (settings) =>
      modal.set((state) => ({ isVisible: true, settings: { ...state.settings, ...settings } })),
    hideModal: () => modal.set({ isVisible: false }),
    lendLook: (look) => {
      toasts.set({ look });
      return () => toasts.set((state) => (state.look === look ? { look: undefined } : {}));
    },
    clearToasts: () => toasts.set({ list: [] }),
    keepFree: (height) => {
      const id = ++lastId;
      feet.set(id, height);
      findFoot();
      return () => {
        feet.delete(id);
        findFoot();
      };
    },
  };
  return { toasts, modal, value };
}

export type Toasts = ReturnType<typeof createToasts>;
