import { Keyboard } from 'react-native';

import { pickDate } from '@/device/pickers';
import { clock } from '@/utils/clock';
import { format, formatDateStringWithFormat, parseEverythingToDate } from '@/utils/dateFormat';

/**
 * The day on which the application was started. A day that was offered once can be chosen until the application ends,
 * also after midnight.
 */
const EARLIEST = clock.date();

/** A day from today on, as it is shown and stored: "Oct 9, 2027". Nothing when none was picked. */
export async function chooseDeadline(current: string) {
  Keyboard.dismiss();
  const value = parseEverythingToDate<Date>(current, format.shortMonthDayYear) ?? EARLIEST;
  const date = await pickDate({ value, earliest: EARLIEST });
  return date && formatDateStringWithFormat(date, format.shortMonthDayYear);
}
