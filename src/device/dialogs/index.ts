/*
 * Leaves a question to the system's own alert, unless it has more buttons than that can show: then
 * it joins our queue.
 */
import { Alert, Platform } from 'react-native';

import { ask } from './queue';
import type { ShowAlert, ShowDialog } from './types';

/** Android's own dialog silently drops a fourth button. */
const mostButtons = Platform.OS === 'android' ? 3 : Infinity;

export const showAlert: ShowAlert = (title, text, buttons) => {
  // On Android 3 buttons still go to the system, 4 to the queue.
  if ((buttons?.length ?? 0) > mostButtons) ask({ title, text, buttons });
  else Alert.alert(title, text, buttons);
};

export const showDialog = ask satisfies ShowDialog;
