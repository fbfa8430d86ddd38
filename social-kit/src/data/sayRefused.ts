import { store } from '../store/store';

/** For small writes, which are tried again by the same press. */
export const sayRefused = (toastMessage = "That didn't work. Please try again.") =>
  store.ui.showToastMessage({ toastMessage });
