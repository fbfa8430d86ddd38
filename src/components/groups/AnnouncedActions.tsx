/*
 * Shows the countdown to a release beside a bell that sets or removes a reminder for the
 * collection. Whether the bell is set is read from `useUserReminders` on each render and not
 * copied into state here, so its label and colour follow the stored reminder.
 */
import { use } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { ToastContext } from '@/contexts/ToastContext';
import { COLORS } from '@/theme/colors';
import { BellIcon } from '@/theme/icons/ProfileIcons';
import { CardAction } from './CardAction';
import { CountdownFlipTimer } from './CountdownFlipTimer';
import { useUserReminders } from './useUserReminders';

type Props = { collection: ContentGroup; releaseDate: number };

/** What stands on the card of a mentor who is still to come: the time until then, and a bell. */
export function AnnouncedActions({ collection, releaseDate }: Props) {
  const { showToast } = use(ToastContext);
  const { getContentReminder, addProfileContentReminder, removeProfileContentReminder } = useUserReminders();
  const { id, title } = collection;
  const isSet = !!getContentReminder(id);

  // The press acts on `isSet` as it was in the render that was pressed. Each toast waits for its
  // call and appears only if that resolves to something truthy, so a call that resolves falsy
  // leaves the member without a message.
  async function ring() {
    if (isSet) {
      if (await removeProfileContentReminder(id)) showToast('Reminder removed');
    } else if (
      await addProfileContentReminder({
        contentId: id,
        contentTitle: title ?? '',
        contentType: 'contentGroup',
        reminderDate: releaseDate,
      })
    )
      showToast('Reminder set');
  }

  return (
    <>
      <CountdownFlipTimer targetDate={releaseDate} />
      <CardAction
        onPress={() => void ring()}
        label={isSet ? 'Remove reminder' : 'Remind me'}
        title={title}
        style={{ width: 34, backgroundColor: isSet ? COLORS.red : COLORS.blueGrey2 }}
      >
        <BellIcon size={20} color={COLORS.white} />
      </CardAction>
    </>
  );
}
