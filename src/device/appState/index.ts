import { AppState } from 'react-native';

/** A browser tab that is hidden is in the background too. */
export type AppPresence = 'active' | 'background';

// iOS reports "inactive" while a call or the task switcher covers the application: it has not been left yet.
const presenceOf = (state: string): AppPresence => (state === 'background' ? 'background' : 'active');

export const appPresence = () => presenceOf(AppState.currentState);

/** Tells every change; returns a function that ends it. */
export function watchAppPresence(listener: (presence: AppPresence) => void) {
  let last = appPresence();
  const subscription = AppState.addEventListener('change', (state) => {
    const next = presenceOf(state);
    if (next === last) return;
    last = next;
    listener(next);
  });
  return () => subscription.remove();
}
