/*
 * Keeps the reminder's status and whether its time sheet is open, and gives the caller what it
 * needs to show both. `ask` opens the sheet; confirming closes it, schedules the reminder and
 * tells the member how that went.
 */
import { use, useState } from 'react';

import { ShellContext } from '@/contexts/ShellContext';
import { showAlert } from '@/device/dialogs';
import { hasSettings, openSettings } from '@/device/links';
import { getReminderStatus, scheduleDailyReminder } from '@/services/dailyReminder';

/** The member's reminder, and what is said when it is set. */
export function useDailyReminder() {
  const { say } = use(ShellContext);
  const [status, setStatus] = useState(getReminderStatus);
  const [isAsking, setAsking] = useState(false);

  // The sheet closes before the wait, so it isn't in the way while the reminder is being
  // scheduled. The status is read anew only after 'scheduled'; after the other outcomes the sheet
  // still starts at the hour and minute known before.
  async function confirm(hour: number, minute: number) {
    setAsking(false);
    const outcome = await scheduleDailyReminder(hour, minute);
    if (outcome === 'scheduled') {
      setStatus(getReminderStatus());
      say('Daily reminder set');
    } else if (outcome === 'denied') {
      say('Enable notifications in Settings to get reminders');
      showAlert(
        'Notifications are off',
        'Turn on notifications for KELO in Settings to get your daily reminder.',
        [
          { text: 'Not now', style: 'cancel' },
          ...(hasSettings ? [{ text: 'Open Settings', onPress: () => void openSettings() }] : []),
        ],
      );
    } else say('Could not set the reminder. Please try again.');
  }

  return {
    isSet: status.isSet,
    ask: () => setAsking(true),
    sheet: {
      visible: isAsking,
      initialHour: status.hour,
      initialMinute: status.minute,
      onConfirm: confirm,
      onCancel: () => setAsking(false),
    },
  };
}
