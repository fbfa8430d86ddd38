import { log } from './log';

/** A typed event that any part of the application may send and hear. It lives beside its sender. */
export type DeviceEvent<T> = {
  emit: (payload: T) => void;
  /** Returns a function that ends it. */
  listen: (listener: (payload: T) => void) => () => void;
};

export function deviceEvent<T = void>(name: string): DeviceEvent<T> {
  const listeners = new Set<(payload: T) => void>();
  return {
    emit: (payload) => {
      for (const listener of [...listeners]) {
        try {
          listener(payload);
        } catch (error) {
          log('[EVENTS]', `A listener of "${name}" failed`, error);
        }
      }
    },
    listen: (listener) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}
