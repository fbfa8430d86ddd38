import { ask } from './queue';
import type { ShowAlert, ShowDialog } from './types';

// `Alert` of react-native-web does nothing.
export const showAlert: ShowAlert = (title, text, buttons) => ask({ title, text, buttons });

export const showDialog = ask satisfies ShowDialog;
