import { useState, type ReactElement } from 'react';

import type { ContentGroup } from '@/api/contentGroup/types';
import { useSystemBack } from '@/device/back';
import { LateScreen } from '@/device/waiting/LateScreen';
import { useWhileHere } from '@/hooks/useWhileHere';
import { EditAccountScreen } from '@/v2/profile/account/EditAccountScreen';
import { ProfileScreen } from '@/v2/profile/home/ProfileScreen';
import { SettingsScreen } from '@/v2/profile/settings/SettingsScreen';
import type { MyListItem } from './myList';
import { ActivityScreen, DownloadsScreen, MyListScreen, RecentlyPlayedScreen } from './profileScreens';
import type { ActivityFilter } from './tables';
import type { ProfileFlowProps } from './types';

const listScreens = { downloads: 'downloads', list: 'myList', recent: 'recentlyPlayed' } as const;

/** The screens of the profile, and where "Back" leads from each: from the first one out of the profile. */
const screens = {
  profile: undefined,
  settings: 'profile',
  editAccount: 'settings',
  activity: 'profile',
  downloads: 'profile',
  myList: 'profile',
  recentlyPlayed: 'profile',
} as const;

type Place = { screen: keyof typeof screens; filter: ActivityFilter };

const activityFilter = (target: string): ActivityFilter =>
  target === 'session' || target === 'note' || target === 'reflection' ? target : 'all';

/** A list has a screen of its own; everything else is a view of the member's activity. */
const placeOf = (target: string): Place =>
  target in listScreens
    ? { screen: listScreens[target as keyof typeof listScreens], filter: 'all' }
    : { screen: 'activity', filter: activityFilter(target) };

/** The member's own area: one screen at a time. Opened at one of its lists, it closes from there. */
export default function ProfileFlow({ initialTarget, onClose, findSavedGroup, ...props }: ProfileFlowProps) {
  const [{ screen, filter }, setPlace] = useState<Place>(() =>
    initialTarget ? placeOf(initialTarget) : { screen: 'profile', filter: 'all' },
  );
  const show = (next: Place['screen']) => setPlace({ screen: next, filter });

  function back() {
    const before = screens[screen];
    if (initialTarget || !before) return onClose();
    // A slow save calls this once more when it is through. By then the member may be on another screen, and stays there.
    setPlace((held) => (held.screen === screen ? { ...held, screen: before } : held));
  }
  useSystemBack(back, !initialTarget && screen !== 'profile');

  const whileHere = useWhileHere(screen);
  const openSavedGroup = (group: ContentGroup) => void whileHere(findSavedGroup(group), (go) => go());

  async function removeItem({ contentGroupId, lessonId }: Pick<MyListItem, 'contentGroupId' | 'lessonId'>) {
    if (contentGroupId) return props.onRemoveRealMyListItem(contentGroupId);
    // This shows a message of its own. False, so that the list doesn't show another one.
    if (lessonId) props.onRemoveSessionFavorite(lessonId);
    return false;
  }

  function draw(): ReactElement {
    switch (screen) {
      case 'settings':
        return <SettingsScreen onBack={back} onPressEditAccount={() => show('editAccount')} />;
      case 'editAccount':
        return <EditAccountScreen onBack={back} />;
      case 'activity':
        return <ActivityScreen onBack={back} initialFilter={filter} onPlaySession={props.onPlaySession} />;
      case 'downloads':
        return <DownloadsScreen onBack={back} onPlaySession={props.onPlaySession} onToast={props.onToast} />;
      case 'myList':
        return (
          <MyListScreen
            onBack={back}
            items={props.myList}
            load={props.myListLoad}
            onPressItem={props.onPlaySession}
            onPressGroup={openSavedGroup}
            onRemoveItem={removeItem}
            onToast={props.onToast}
          />
        );
      case 'recentlyPlayed':
        return <RecentlyPlayedScreen onBack={back} onPlay={props.onPlaySession} />;
      case 'profile':
        return (
          <ProfileScreen
            {...props}
            onBack={onClose}
            onOpenSavedGroup={openSavedGroup}
            onPressGear={() => show('settings')}
            onPressAll={(key) => setPlace(placeOf(key))}
          />
        );
    }
  }
  return (
    <LateScreen key={screen} onBack={back}>
      {draw()}
    </LateScreen>
  );
}
