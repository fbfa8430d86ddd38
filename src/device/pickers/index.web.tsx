import { showDialog } from '@/device/dialogs';
import { DialogField } from './DialogField';
import type { PickDate, PickMedia, PickTime } from './types';

const two = (number: number) => String(number).padStart(2, '0');
const dayText = (date: Date) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

type Field = { type: 'date' | 'time'; value: string; min?: string; max?: string };

/** The browser's own field in our dialog. Gives its text, or nothing when it was left. Says why a text won't do. */
const filled = (title: string, { type, value, min, max }: Field, problem?: string) =>
  new Promise<string | undefined>((resolve) => {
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
            message = target.validationMessage;
          }}
        />
      ),
      buttons: [
        { text: 'Cancel', style: 'cancel', onPress: () => resolve(undefined) },
        {
          text: 'Done',
          onPress: () => resolve(message ? filled(title, { type, value, min, max }, message) : text),
        },
      ],
    });
  });

export const pickDate = (async ({ value, earliest, latest }) => {
  const day = await filled('Choose a day', {
    type: 'date',
    value: dayText(value),
    min: earliest && dayText(earliest),
    max: latest && dayText(latest),
  });
  if (!day) return undefined;
  const [year, month, date] = day.split('-').map(Number);
  const chosen = new Date(value);
  chosen.setFullYear(year, month - 1, date);
  return chosen;
}) satisfies PickDate;

export const pickTime = (async ({ hour, minute }) => {
  const time = await filled('Choose a time', { type: 'time', value: `${two(hour)}:${two(minute)}` });
  if (!time) return undefined;
  const [hours, minutes] = time.split(':').map(Number);
  return { hour: hours, minute: minutes };
}) satisfies PickTime;

export const pickMedia = ((choice) =>
  new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = choice.kinds.map((kind) => `${kind}/*`).join(',');
    input.multiple = (choice.limit ?? 1) > 1;
    // Phones' browsers open the camera; others show their files.
    if (choice.from === 'camera') input.setAttribute('capture', 'environment');
    input.oncancel = () => resolve([]);
    input.onchange = () =>
      resolve(
        [...(input.files ?? [])].slice(0, choice.limit ?? 1).map((file) => ({
          uri: URL.createObjectURL(file),
          kind: file.type.startsWith('video/') ? ('video' as const) : ('image' as const),
          name: file.name,
          mimeType: file.type,
          size: file.size,
        })),
      );
    input.click();
  })) satisfies PickMedia;
