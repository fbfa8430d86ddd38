/*
 * Lets the member choose a day, a time or files in a browser. Days and times come as text from a
 * field in a dialog and are turned back into values here; files come from an input that is never
 * added to the page. Each chosen file has an address for showing it untouched, and gets a second
 * one, of what `drawAnew` returns, when `prepare` is called. Those drawings share one queue.
 */
import { showAlert, showDialog } from '@/device/dialogs';
import { getLocalDayKey } from '@/utils/dateFormat';
import { log } from '@/utils/log';
import { DialogField } from './DialogField';
import { drawAnew } from './drawAnew';
import type { MediaChoice, PickDate, PickedMedia, PickMedia, PickTime } from './types';

/**
 * A time field accepts only two digits for each number: 7 has to be "07".
 */
const two = (number: number) => String(number).padStart(2, '0');

type Field = { type: 'date' | 'time'; value: string; min?: string; max?: string };

/**
 * Shows the browser's own field in one of our dialogs, and gives the text that was entered, or nothing after "Cancel".
 * When the browser refuses the text, the dialog opens again with its reason.
 */
const filled = (title: string, { type, value, min, max }: Field, problem?: string) =>
  new Promise<string | undefined>((resolve) => {
    // Both live outside the dialog's body, so the buttons read what was entered last. Untouched,
    // they stand for the starting value without a problem.
    let text = value;
    let message = '';
    showDialog({
      title,
      text: problem,
      body: () => (
        <DialogField
          type={type}
          aria-label={title}
          defaultValue={value}
          min={min}
          max={max}
          required
          onChange={({ target }) => {
            text = target.value;
            // The browser gives an empty message for a valid entry, so correcting the text also
            // clears the earlier problem.
            message = target.validationMessage;
          }}
        />
      ),
      buttons: [
        { text: 'Cancel', style: 'cancel', onPress: () => resolve(undefined) },
        {
          text: 'Done',
          // Resolving with another promise makes the first caller wait for the reopened dialog,
          // however often that happens. The new dialog starts from the original value, not from
          // the refused text.
          onPress: () => resolve(message ? filled(title, { type, value, min, max }, message) : text),
        },
      ],
    });
  });

export const pickDate = (async ({ value, earliest, latest }) => {
  const day = await filled('Choose a day', {
    type: 'date',
    value: getLocalDayKey(value),
    min: earliest && getLocalDayKey(earliest),
    max: latest && getLocalDayKey(latest),
  });
  if (!day) return undefined;
  const [year, month, date] = day.split('-').map(Number);
  // The copy leaves the caller's date untouched and keeps its time of day. Months count from 0, so
  // "2024-03-09" sets 2024, 2 and 9. They are set in one call, because going from the 31st to a
  // shorter month step by step would run over into the next.
  const chosen = new Date(value);
  chosen.setFullYear(year, month - 1, date);
  return chosen;
}) satisfies PickDate;

export const pickTime = (async ({ hour, minute }) => {
  const time = await filled('Choose a time', { type: 'time', value: `${two(hour)}:${two(minute)}` });
  if (!time) return undefined;
  // "07:05" becomes 7 and 5.
  const [hours, minutes] = time.split(':').map(Number);
  return { hour: hours, minute: minutes };
}) satisfies PickTime;

const chosenFiles = ({ kinds, from, limit = 1 }: MediaChoice) =>
  new Promise<File[]>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = kinds.map((kind) => `${kind}/*`).join(',');
    input.multiple = limit > 1;
    // Browsers on phones open the camera then; others ignore this and show the files.
    if (from === 'camera') input.setAttribute('capture', 'environment');
    // Closing the file window brings no change event, so without this the promise would stay open.
    input.oncancel = () => resolve([]);
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.click();
  });

/**
 * The end of the queue. It holds a promise whose drawing error was already caught, so one bad
 * picture doesn't stop those behind it.
 */
let last: Promise<unknown> = Promise.resolve();
const unreadable: string[] = [];

/** Photos are drawn one after the other, because each needs much memory. */
function drawInTurn(file: File) {
  // Two promises come from one drawing: this one keeps its error for the caller, while `mine`
  // catches it for the queue.
  const drawing = last.then(() => drawAnew(file));
  const mine = drawing
    .catch((error) => {
      log('[DEVICE]', 'A picture cannot be drawn', error);
      unreadable.push(file.name);
    })
    .then(() => {
      // Only the last drawing in the queue alerts. If two of three pictures fail, one alert names
      // both, and `splice(0)` empties the list for the next round.
      if (last === mine && unreadable.length)
        showAlert("This browser can't read the picture", unreadable.splice(0).join('\n'));
    });
  last = mine;
  return drawing.then(URL.createObjectURL);
}

export const pickMedia = (async (choice) =>
  (await chosenFiles(choice)).map((file): PickedMedia => {
    let prepared: Promise<string> | undefined;
    return {
      uri: URL.createObjectURL(file),
      kind: file.type.startsWith('video/') ? 'video' : 'image',
      name: file.name,
      // Repeated calls share one promise, so a file is drawn once. A failure is kept as well:
      // calling again rejects again without a new try.
      prepare: () => (prepared ??= drawInTurn(file)),
    };
  })) satisfies PickMedia;
