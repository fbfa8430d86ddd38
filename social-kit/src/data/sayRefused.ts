import { store } from '../store/store';

/** Tells that a small write has failed. The member tries again by the same button. */
export const sayRefused = (toastMessage = "That didn't work. Please try again.") =>
  store.ui.showToastMessage({ toastMessage });
