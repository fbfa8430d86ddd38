import { store } from '../store/store';

/** For small writes, which are tried again by the same press. */
export const sayRefused = () =>
  store.ui.showToastMessage({ toastMessage: "That didn't work. Please try again." });
