import { createStore } from '@/utils/createStore';
import type { Dialog, DialogButton } from './types';

const OK: DialogButton = { text: 'OK' };

export type Question = Dialog & { id: number; buttons: DialogButton[] };

/** Dialogs that we draw ourselves, the shown one first. Those asked meanwhile wait their turn. */
export const questions = createStore<{ list: readonly Question[] }>({ list: [] });

let lastId = 0;

export function ask(dialog: Dialog) {
  const buttons = dialog.buttons?.length ? dialog.buttons : [OK];
  const id = ++lastId;
  questions.set(({ list }) => ({ list: [...list, { ...dialog, buttons, id }] }));
  return () => answer(id);
}

/** Takes a question away, then runs what was chosen. A second press on the same question does nothing. */
export function answer(id: number, button?: DialogButton) {
  const { list } = questions.get();
  if (!list.some((question) => question.id === id)) return;
  questions.set({ list: list.filter((question) => question.id !== id) });
  button?.onPress?.();
}

/**
 * What Escape and the back button press: the cancelling button, the only one, or one that does nothing.
 * A question without any of these has to be answered.
 */
export function wayOut(buttons: readonly DialogButton[]) {
  if (buttons.length === 1) return buttons[0];
  return buttons.find(({ style }) => style === 'cancel') ?? buttons.find(({ onPress }) => !onPress);
}
