import { useEffect, useEffectEvent } from 'react';

import { pickTime } from '@/device/pickers';

type Props = {
  visible: boolean;
  initialHour: number;
  initialMinute: number;
  onConfirm: (hour: number, minute: number) => void;
  onCancel: () => void;
};

/** Opens the platform's time picker each time it becomes visible, and draws nothing of its own. */
export function ReminderTimeSheet({ visible, initialHour, initialMinute, onConfirm, onCancel }: Props) {
  const ask = useEffectEvent(async () => {
    const time = await pickTime({ hour: initialHour, minute: initialMinute });
    if (time) onConfirm(time.hour, time.minute);
    else onCancel();
  });
  useEffect(() => {
    if (visible) void ask();
  }, [visible]);
  return null;
}
