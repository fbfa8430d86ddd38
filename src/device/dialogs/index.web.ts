import { ask } from './queue';
import type { ShowAlert, ShowDialog } from './types';

// The toolkit's alert does nothing in the browser.
export const showAlert: ShowAlert = (title, text, buttons) => ask({ title, text, buttons });

export const showDialog = ask satisfies ShowDialog;
